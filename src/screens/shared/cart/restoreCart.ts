import { ERROR_CODES } from '@/api/api.constants';
import { errorText } from '@/api/records/messages';
import type { StoreApi } from '@/core/actionKit';
import { ensureCartLoaded } from '@/shop/cart/cart.load';
import { showCartError } from './showCartError';

/**
 * Loads the lines of the cart that the phone has kept, and tells when that cart has been booked meanwhile. Other failures
 * stay in the cart: `useCartErrors` tells them where the cart is looked at.
 */
export const restoreCart =
  () =>
  async ({ dispatch }: StoreApi) => {
    const { errors = [] } = await dispatch(ensureCartLoaded());
    const alreadyBooked = errors.find(({ code }) => code === ERROR_CODES.CART_ALREADY_BOOKED);
    if (alreadyBooked) showCartError(errorText(alreadyBooked));
  };
