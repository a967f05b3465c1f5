import type { StoreApi } from '@/core/actionKit';
import { hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { relockSeats, updateCartToMatchStore } from '@/shop/cart/cart.write';
import { runAlone } from '@/shop/cart/oneAtATime';
import { canChangeCart } from '@/shop/cart/unconfirmedBooking';

/**
 * Has the seats of a line held for longer, unless they may be paid for already. When that is refused, the cart stays as it
 * is, with the error to be told.
 */
export const addTime = (itemId: string | undefined) => (api: StoreApi) =>
  runAlone(async () => {
    if (!(await canChangeCart(api))) return;
    const relocked = await api.dispatch(relockSeats({ itemId }));
    if (!hasCartStepFailed(api.getState(), relocked)) await api.dispatch(updateCartToMatchStore());
  });
