import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import type { Guest, Id, OrderItem } from '@/retail-travel/apis/types';
import { sortCartItemsForDisplay } from '@/retail-travel/requestSearchResults/search.sorts';

const noItems: readonly OrderItem[] = Object.freeze([]);

/** The cart's items in the order in which they are shown. An item's place names it in the travelers' form. */
export const cartItemsSelector = createSelector(
  [(state: AppState) => state.cart.OrderItems?.OrderItem ?? noItems],
  (items) => sortCartItemsForDisplay(items),
);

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
