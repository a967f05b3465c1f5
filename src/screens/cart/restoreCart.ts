import { ERROR_CODES } from '@/api/api.constants';
import { errorText } from '@/api/records/messages';
import type { StoreApi } from '@/core/actionKit';
import { ensureCartLoaded, updateCartStatus } from '@/shop/cart/cart.load';
import { STATE_PENDING } from '@/shop/cart/cart.states';
import { Snackbar } from '@/ui';

/**
 * Loads the lines of the cart that the phone has kept, and tells when that cart has been booked meanwhile. A failure is not
 * told: they are loaded again when they are needed.
 */
export const restoreCart =
  () =>
  async ({ dispatch }: StoreApi) => {
    const { errors = [], failure } = await dispatch(ensureCartLoaded());
    if (failure) dispatch(updateCartStatus(STATE_PENDING));
    const alreadyBooked = errors.find(({ code }) => code === ERROR_CODES.CART_ALREADY_BOOKED);
    if (alreadyBooked) Snackbar.show(errorText(alreadyBooked), { backgroundColor: Snackbar.ERROR, duration: 7000 });
  };
