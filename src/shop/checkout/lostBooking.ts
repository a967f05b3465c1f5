import { ERROR_CODES } from '@/api/api.constants';
import { recordsOfRefusal } from '@/api/transforms/errors';
import type { ActionError } from '@/core/actionKit';
import { MILLIS_IN } from '@/core/util/time';
import { delay, timeout } from '@/core/util/timing';
import { loadOrder } from '@/shop/cart/cart.orderBuilder';

/*
 * What became of a booking whose response was lost. A cart that is still open says little: the service goes on booking
 * when the connection breaks or a gateway gives up.
 */

/** Whether a cart is booked by now. Rejects while the service cannot be reached or is in trouble: then nobody knows. */
export const wasBooked = (cartId: string | undefined): Promise<boolean> =>
  loadOrder(cartId).then(
    () => false,
    (failure: ActionError) => {
      const records = recordsOfRefusal(failure);
      if (!records || records.every(({ code }) => ofTheService.includes(code))) throw failure;
      return records.some(({ code }) => code === ERROR_CODES.CART_ALREADY_BOOKED);
    },
  );

/** Trouble of the service itself says nothing of the cart. */
const ofTheService: readonly unknown[] = [ERROR_CODES.ORDER_SERVICE, ERROR_CODES.GENERAL_APP, ERROR_CODES.SYSTEM];

/** Asks for as long as a slow booking may take, some 20 seconds. The last answer counts. */
export const waitForBooking = async (cartId: string | undefined): Promise<boolean> => {
  for (const pause of pauses) {
    const hasTurnedUp = await timeout(wasBooked(cartId), longestQuestion).catch(() => false);
    if (hasTurnedUp) return true;
    await delay(pause);
  }
  return wasBooked(cartId);
};

const pauses = [1, 2, 3, 4, 5, 5].map((seconds) => seconds * MILLIS_IN.s);
const longestQuestion = 5 * MILLIS_IN.s;
