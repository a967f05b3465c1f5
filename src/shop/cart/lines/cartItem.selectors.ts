import { assignedSeatsForOrderItem } from '@/api/records/orderItem.helpers';
import { RATE_CHARACTERISTICS } from '@/api/records/product.constants';
import type { EventSeat, Guest } from '@/api/types/bookings';
import type { OrderItem, OrderItemType, Promotion } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import {
  diffDays,
  diffSeconds,
  endOnPhoneClock,
  getPacificOrbelDate,
  type OrbelDate,
  orbelDateFromServerString,
} from '@/core/dates';
import { EMPTY_LIST } from '@/core/util/empty';
import { subtract } from '@/core/util/money';
import { FULFILLMENT_TYPE } from './fulfillmentType';

/*
 * What a line of the cart tells by itself. They are plain functions of the line, which selectors of the cart share.
 */

const productTypes: { readonly [Type in OrderItemType | '']?: ProductType } = {
  AttractionOrderItem: PRODUCT_TYPE.ATTRACTION,
  ClubOrderItem: PRODUCT_TYPE.CLUB,
  HotelOrderItem: PRODUCT_TYPE.HOTEL,
  PackageOrderItem: PRODUCT_TYPE.AIR,
  RestaurantOrderItem: PRODUCT_TYPE.RESTAURANT,
  ShowOrderItem: PRODUCT_TYPE.SHOW,
  TourOrderItem: PRODUCT_TYPE.TOUR,
  TransportationOrderItem: PRODUCT_TYPE.TRANSPORTATION,
  TripInsuranceOrderItem: PRODUCT_TYPE.TRIP_INSURANCE,
};

export const productTypeForCartItem = (item: OrderItem | undefined): ProductType | undefined =>
  item?.['@ProductTypeCode'] || productTypes[item?.['@xsi.type'] ?? ''];

export const isTripInsuranceItem = (item: OrderItem): boolean =>
  productTypeForCartItem(item) === PRODUCT_TYPE.TRIP_INSURANCE;

export const isHotelItem = (item: OrderItem): boolean => productTypeForCartItem(item) === PRODUCT_TYPE.HOTEL;

export const itemHasRateCharacteristic = (
  item: OrderItem | undefined,
  code: string,
  characteristicsOf = itemRateCharacteristics,
): boolean => characteristicsOf(item).some((characteristic) => characteristic['@Code'] === code);

export const itemRateCharacteristics = (item?: OrderItem): readonly { '@Code'?: string }[] =>
  item?.RateCharacteristics?.Characteristic ?? EMPTY_LIST;

/** A hotel whose name is told after the booking. */
export const itemHasOpaqueRateCharacteristic = (item?: OrderItem): boolean =>
  itemHasRateCharacteristic(item, RATE_CHARACTERISTICS.OPAQUE);

export const hasInstantDelivery = ({ cartItem }: { cartItem?: OrderItem } = {}): boolean =>
  cartItem?.BookingDetails?.FulfillmentDetails?.SelectedFulfillment === FULFILLMENT_TYPE.PRINT_AT_HOME;

/** What all tickets for the same show, or other product, at the same time have in common. */
export const performanceOf = ({ '@ProductId': productId, StartDate }: OrderItem): string =>
  `${productId} ${StartDate && orbelDateFromServerString(StartDate).getTime()}`;

// Quantity and prices

export const quantityForCartItem = (item: OrderItem): number | undefined => item.Availability?.[0]?.Quantity;

export const singlePriceForCartItem = (item: OrderItem): number | undefined => item.Availability?.[0]?.Price;

export const cartItemPromotionsSelector = (item: OrderItem): readonly Promotion[] =>
  item.Promotions?.Promotion ?? EMPTY_LIST;

/** In whole dollars. */
export const cartItemHotelCrossOutPrice = (item: OrderItem): number => Math.round(item.CrossOutPricing?.Price ?? 0);

/** The hotel of a package carries the price of the whole package, the charges for its flight included. */
export const getTotalWithoutAdditionalCharges = ({
  Total,
  packageItem,
}: OrderItem & { packageItem?: OrderItem }): number | undefined =>
  packageItem?.AdditionalCharges ? subtract(Total, packageItem.AdditionalCharges) : Total;

// Travelers

export interface GuestGroup {
  /** Only of hotel rooms. */
  roomId?: Id;
  adultGuests?: Guest[];
}

/** Who travels: a group for each room of a hotel item, one for any other item. */
export const itemGuestsSelector = (item: OrderItem): GuestGroup[] => {
  const { Rooms, Guests } = item.BookingDetails ?? {};
  if (item['@xsi.type'] !== 'HotelOrderItem') return [{ adultGuests: Guests?.AdultGuest }];
  return (Rooms?.Room ?? []).map((room) => ({ roomId: room['@Id'], adultGuests: room.Guests?.AdultGuest }));
};

export const numTicketsSelector = ({ BookingDetails }: OrderItem): number => {
  const { AdultGuest = [], ChildGuest = [] } = BookingDetails?.Guests ?? {};
  return AdultGuest.length + ChildGuest.length;
};

// Seats

export const assignedSeatsForCartItem = assignedSeatsForOrderItem;

export const ticketsSelector = ({ BookingDetails }: OrderItem): EventSeat[] | undefined =>
  BookingDetails?.SeatAssignments?.EventSeat;

/** Until when the service holds all seats of an item, by its own clock. */
export const firstLockEnd = (item: OrderItem): string | undefined =>
  (ticketsSelector(item) ?? []).flatMap((seat) => seat['@LockExpires'] || []).sort()[0];

/**
 * How long the seats of an item are still held, below zero once that is over; nothing for an item without seats. `now` is
 * the city's time, as `getPacificOrbelDate` gives it.
 */
export const secondsToSkuExpiration = (now: OrbelDate | Date, item: OrderItem): number | undefined => {
  const end = firstLockEnd(item);
  return end === undefined ? undefined : diffSeconds(now, endOnPhoneClock(end));
};

/** Once their time has run out, seats are no longer held, and after a restart they are gone from the item, too. */
export const hasLostSeats = (now: OrbelDate | Date, item: OrderItem): boolean =>
  Boolean(item['@SupportsAssignedSeats']) && (secondsToSkuExpiration(now, item) ?? 0) <= 0;

/** Whether the day has passed for which an item is, or the first one of a stay: the service sells it no more. */
export const isOver = ({ StartDate }: OrderItem): boolean =>
  StartDate !== undefined && diffDays(getPacificOrbelDate(), orbelDateFromServerString(StartDate)) < 0;
