import { isBookedAlready } from '@/api/transforms/errors';
import type { AppState } from '@/core/store/state';
import {
  cartErrorsSelector,
  cartIdSelector,
  cartItemByItemIdSelector,
  isProcessingCart,
} from '@/shop/cart/cart.selectors';
import { STATE_CREATED, STATE_ERROR, STATE_MODIFIED, STATE_PENDING } from '@/shop/cart/cart.states';

/** How often the time of an item's seats has been prolonged. */
export const getRelockCount = (state: AppState, { itemId }: { itemId?: string }): number | undefined =>
  cartItemByItemIdSelector(state)(itemId)?.BookingDetails?.SeatAssignments?.EventSeat?.[0]?.['@RelockCount'];

/** There is no cart, or something is known of it since the app has started. */
export const isCartInitialized = (state: AppState): boolean =>
  !cartIdSelector(state) || state.cart.status !== STATE_PENDING;

export const isCartReadySelector = (state: AppState): boolean => isCartInitialized(state) && !isProcessingCart(state);

/** The last change of the cart has gone through. */
export const isModifiedCartReadySelector = ({ cart: { status } }: AppState): boolean =>
  status === STATE_CREATED || status === STATE_MODIFIED;

/** An error that the shopper has not seen yet. */
export const hasCartErrorSelector = (state: AppState): boolean =>
  state.cart.status === STATE_ERROR && cartErrorsSelector(state).length > 0;

export const hasCartAlreadyBookedErrorSelector = (state: AppState): boolean =>
  state.cart.status === STATE_ERROR && isBookedAlready(cartErrorsSelector(state));
