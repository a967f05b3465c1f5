import { ERROR_CODES } from '@/api/api.constants';
import { errorWithCode, errorWithText, isBookedAlready, recordsOfRefusal } from '@/api/transforms/errors';
import { type ActionError, createAction, type StoreApi } from '@/core/actionKit';
import { MILLIS_IN } from '@/core/util/time';
import { delay, timeout } from '@/core/util/timing';
import { CONSTANTS } from './cart.constants';
import { ensureCartLoaded, resetCart, updateCartStatus } from './cart.load';
import { loadOrder } from './cart.orderBuilder';
import { mayBeBooked } from './cart.selectors';
import type { UnconfirmedBooking } from './cart.types';

/*
 * What became of a booking whose response was lost. A cart that is still open says little: the service goes on booking
 * when the connection breaks or a gateway gives up.
 */

/** Comes before the request, so that the phone can know of it first. */
export const bookingBegun = createAction(CONSTANTS.BEGIN_BOOKING, () => Date.now());

/** The shopper sees the confirmation. */
export const bookingSettled = createAction(CONSTANTS.SETTLE_BOOKING);

/** The service does not know of a booking whose response was lost. It can still turn up. */
export const bookingDoubted = createAction(CONSTANTS.DOUBT_BOOKING);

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

/**
 * Asks for as long as a slow booking may take, some 20 seconds. The last answer counts. Of a booking that must have ended
 * long ago the first one does.
 */
const waitForBooking = async ({ cartId, begunAt }: UnconfirmedBooking): Promise<boolean> => {
  const hasEnded = Date.now() > begunAt + longestBooking;
  for (const pause of hasEnded ? [] : pauses) {
    const hasTurnedUp = await timeout(wasBooked(cartId), longestQuestion).catch(() => false);
    if (hasTurnedUp) return true;
    await delay(pause);
  }
  return wasBooked(cartId);
};

const pauses = [1, 2, 3, 4, 5, 5].map((seconds) => seconds * MILLIS_IN.s);
const longestQuestion = 5 * MILLIS_IN.s;
const longestBooking = 3 * MILLIS_IN.m;

/** Ends the doubt about a booking that has turned up, and gives what to tell of it: a cart that was begun since remains. */
const bookingFound = ({ dispatch, getState }: StoreApi): ActionError => {
  const found = mayBeBooked(getState()) ? alreadyBooked() : earlierBooked();
  dispatch(bookingSettled());
  return found;
};

const alreadyBooked = () => errorWithCode(ERROR_CODES.CART_ALREADY_BOOKED);

const earlierBooked = () =>
  errorWithText(
    'earlier-order-booked',
    'Your earlier order has gone through. This would be a second one: check it before you pay.',
  );

const bookingNotFound = () =>
  errorWithText('order-not-found', "We can't find your order yet. Check your e-mail before you pay again.");

/** Finds out about a booking of which the shopper has not heard yet, and gives what to tell. Rejects without a response. */
export const outcomeOf = async (booking: UnconfirmedBooking, api: StoreApi): Promise<ActionError> => {
  if (await waitForBooking(booking)) return bookingFound(api);
  api.dispatch(bookingDoubted());
  return bookingNotFound();
};

/** Asks again for whoever pays after that warning, having looked for the first order. Gives what to tell, if anything. */
export const newsOfDoubted = async (booking: UnconfirmedBooking, api: StoreApi): Promise<ActionError | undefined> => {
  // The service books no cart twice, but would book the same tickets in another one.
  const isBooked = await (mayBeBooked(api.getState()) ? wasBooked(booking.cartId) : waitForBooking(booking));
  return isBooked ? bookingFound(api) : undefined;
};

/**
 * Loads the cart for whoever means to change it, and gives what stands against that. One that may still be being booked, as
 * after a restart, would change under the payment: the shopper first hears what became of it.
 */
export const findCartObstacle = async (api: StoreApi): Promise<ActionError | undefined> => {
  const { failure } = await api.dispatch(ensureCartLoaded());
  const { unconfirmedBooking } = api.getState().cart;
  if (failure || !unconfirmedBooking || unconfirmedBooking.isInDoubt) return failure;
  const outcome = await outcomeOf(unconfirmedBooking, api).catch((unanswered: ActionError) => unanswered);
  if (isBookedAlready(recordsOfRefusal(outcome))) api.dispatch(resetCart());
  return outcome;
};

/** The same for a flow of several steps. What stands against it is left in the cart as its error. */
export const canChangeCart = async (api: StoreApi): Promise<boolean> => {
  const obstacle = await findCartObstacle(api);
  // A cart that turns out to be paid is given up, and its errors with it.
  if (obstacle) api.dispatch(updateCartStatus(obstacle));
  return !obstacle;
};
