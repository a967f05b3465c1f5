import type { StoreApi } from '@/core/actionKit';
import { hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { relockSeats, updateCartToMatchStore } from '@/shop/cart/cart.write';
import { runAlone } from '@/shop/cart/oneAtATime';

/** Has the seats of a line held for longer. When that is refused, the cart stays as it is, with the error to be told. */
export const addTime =
  (itemId: string | undefined) =>
  ({ dispatch, getState }: StoreApi) =>
    runAlone(async () => {
      const relocked = await dispatch(relockSeats({ itemId }));
      if (!hasCartStepFailed(getState(), relocked)) await dispatch(updateCartToMatchStore());
    });
