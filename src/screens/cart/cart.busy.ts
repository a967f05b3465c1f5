import type { AppState } from '@/core/store/state';
import { cartStatusSelector } from '@/shop/cart/cart.selectors';
import { STATE_PENDING, STATE_PROCESSING } from '@/shop/cart/cart.states';

/** What the cart holds is about to change, or not known yet. */
export const isFetching = (state: AppState): boolean => {
  const status = cartStatusSelector(state);
  return status === STATE_PROCESSING || status === STATE_PENDING;
};
