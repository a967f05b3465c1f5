import { isBookedAlready, recordsOfRefusal } from '@/api/transforms/errors';
import type { ActionError } from '@/core/actionKit';
import { MILLIS_IN } from '@/core/util/time';
import { delay, timeout } from '@/core/util/timing';
import { loadOrder } from '@/shop/cart/cart.orderBuilder';

/*
 * What became of a booking whose response was lost. A cart that is still open says little: the service goes on booking
 * when the connection breaks or a gateway gives up.
 */

/** Whether the service knows by now that a cart is booked. Rejects while it does not respond. */
export const wasBooked = (cartId: string | undefined): Promise<boolean> =>
  loadOrder(cartId).then(
    () => false,
    (failure: ActionError) => {
      const records = recordsOfRefusal(failure);
      if (!records) throw failure;
      return isBookedAlready(records);
    },
  );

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
