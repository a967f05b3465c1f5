import type { StoreApi } from '@/core/actionKit';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { relockSeats, updateCartToMatchStore } from '@/shop/cart/cart.write';
import { runAlone } from '@/shop/cart/oneAtATime';
import { ensureCartChangeable } from '@/shop/cart/unconfirmedBooking';

/**
 * Has the seats of a line held for longer, unless they may be paid for already. When that is refused, the cart stays as it
 * is, with the error to be told.
 */
export const addTime =
  (itemId: string | undefined) =>
  ({ dispatch, getState }: StoreApi) =>
    runAlone(async () => {
      const { failure } = await dispatch(ensureCartChangeable());
      if (failure) return void dispatch(updateCartStatus(failure));
      const relocked = await dispatch(relockSeats({ itemId }));
      if (!hasCartStepFailed(getState(), relocked)) await dispatch(updateCartToMatchStore());
    });
