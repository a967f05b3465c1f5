import type { OrderItemType } from '@/api/types/orderItems';

/** The "@xsi.type" of an order's lines. Flights, rides and the pieces of a package have types of their own. */
export const ORDER_ITEM_TYPE = {
  ATTRACTION: 'AttractionOrderItem',
  CLUB: 'ClubOrderItem',
  HOTEL: 'HotelOrderItem',
  PACKAGE: 'PackageOrderItem',
  RESTAURANT: 'RestaurantOrderItem',
  SHOW: 'ShowOrderItem',
  TOUR: 'TourOrderItem',
  TRIP_INSURANCE: 'TripInsuranceOrderItem',
} as const satisfies Record<string, OrderItemType>;
