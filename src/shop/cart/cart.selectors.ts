import type { Guest } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { sortCartItemsForDisplay } from '@/shop/search/requestSearchResults/search.sorts';
import { STATE_CREATED, STATE_ERROR, STATE_MODIFIED } from './cart.states';

/** The cart's items in the order in which they are shown. An item's place names it in the travelers' form. */
export const cartItemsSelector = createSelector(
  [(state: AppState): readonly OrderItem[] => state.cart.OrderItems?.OrderItem ?? EMPTY_LIST],
  sortCartItemsForDisplay,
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

/** An error that the shopper has not seen yet. */
export const hasCartErrorSelector = ({ cart }: AppState): boolean =>
  cart.status === STATE_ERROR && Boolean(cart.errors?.length);

/** The last change of the cart has gone through. */
export const isModifiedCartReadySelector = ({ cart }: AppState): boolean =>
  cart.status === STATE_CREATED || cart.status === STATE_MODIFIED;
