import type { OrderItem } from '@/api/types/orderItems';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createSelector } from '@/core/selectors';
import { cartItemsSelector } from './cart.selectors';

const isHotel = (item: OrderItem) => item['@ProductTypeCode'] === PRODUCT_TYPE.HOTEL;

const areAtOnce = (stays: readonly OrderItem[]): boolean => {
  const latestStart =
    stays
      .map(({ StartDate = '' }) => StartDate)
      .sort()
      .at(-1) ?? '';
  const [earliestEnd = ''] = stays.map(({ EndDate = '' }) => EndDate).sort();
  return stays.length > 1 && latestStart <= earliestEnd;
};

/** Whether there is a time at which all hotels of the cart are booked. */
export const hotelBookingDatesOverlap = createSelector([cartItemsSelector], (items) =>
  areAtOnce(items.filter(isHotel)),
);

/** Whether the cart is for one traveler alone, whose name then may stand on every ticket. */
export const isSingleGuest = createSelector(
  [cartItemsSelector, hotelBookingDatesOverlap],
  (items, hasStaysAtOnce) => !hasStaysAtOnce && !items.some(isForSeveral),
);

const isForSeveral = (item: OrderItem): boolean => {
  const { Guests, Rooms } = item.BookingDetails ?? {};
  const rooms = Rooms?.Room ?? [];
  if (item['@xsi.type'] === 'PackageOrderItem' || (isHotel(item) && rooms.length !== 1)) return true;
  return [Guests, ...rooms.map((room) => room.Guests)].some((guests) => {
    const adults = guests?.AdultGuest ?? [];
    return Boolean(guests?.ChildGuest?.length) || (adults.length > 1 && adults.every((guest) => 'FirstName' in guest));
  });
};
