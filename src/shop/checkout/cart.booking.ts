import { ERROR_CODES, PAYMENT_TYPES, PRICE_CHANGE_ERROR_CODES } from '@/api/api.constants';
import type { ValidationOptions } from '@/api/dromethApi';
import { errorWithCode, recordsOfRefusal, refusesToken } from '@/api/transforms/errors';
import type { Action, ActionError, StoreApi, Thunk } from '@/core/actionKit';
import { clearFormErrors, commitForm, resetForm, updateFormStatus } from '@/core/forms/forms.actions';
import { STATUS } from '@/core/forms/forms.constants';
import { billingForm, fieldText, guestInfoForm, travelInsuranceForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { navigateAfterStateSaved } from '@/core/webPage/externalNav.actions';
import { replace } from '@/core/webPage/routerActions';
import { registerProfileAtCheckout } from '@/shop/account/myAccount.flows';
import { renewRefusedLogin } from '@/shop/account/myAccount.nativeActions';
import { accessToken, myAccount } from '@/shop/account/myAccount.selectors';
import { guestNamesHaveDuplicates } from '@/shop/account/travelers.selectors';
import { failCart, loadCart, updateCartStatus } from '@/shop/cart/cart.load';
import type { NoncePayload } from '@/shop/cart/cart.orderBuilder';
import { cartBooked, findSpentGiftCard, payPalStatusSet, payPalTokenRequested } from '@/shop/cart/cart.payments';
import { cartItemsSelector, hasCartStepFailed, isCartBookedSelector, linesAsText } from '@/shop/cart/cart.selectors';
import {
  type CartStatus,
  STATE_CREATED,
  STATE_ERROR,
  STATE_ERROR_SEEN,
  STATE_LOADED,
  STATE_MODIFIED,
  STATE_PROCESSING_PAYMENT,
  STATE_VALIDATED,
} from '@/shop/cart/cart.states';
import type { CartState } from '@/shop/cart/cart.types';
import { updateCartToMatchStore } from '@/shop/cart/cart.write';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { getDeclinedOffersForBooking } from '@/shop/cart/insuranceOffer.selectors';
import { linesWithOtherSeats } from '@/shop/cart/lines/lineChanges';
import { PAYPAL_STATUS } from '@/shop/cart/paypalStatus';
import { isSingleGuest } from '@/shop/cart/singleGuest.selectors';
import { bookingBegun } from '@/shop/cart/unconfirmedBooking';
import { guestInfoInvalid, markRepeatedNames, updateBillingNamesFromGuestInfo, validateCart } from './cart.checkout';

/*
 * The one request that takes money, with all that has to be in order before it. A press that comes while another one is
 * under way, or while the cart is in any other state than these, books nothing.
 */

const bookable: readonly CartStatus[] = [STATE_CREATED, STATE_LOADED, STATE_MODIFIED, STATE_ERROR_SEEN];

const isBookable = ({ cart }: AppState): boolean => bookable.includes(cart.status);

const forms = [guestInfoForm, billingForm, travelInsuranceForm];

/** What is dispatched in the place of a step. */
type NextStep = Action | Thunk<Action | Promise<Action>> | void;

export interface Booking {
  /** Where the confirmation is, or what shows it. */
  confUrl?: string | (() => Action | void);
  /** What a payment sheet of the phone has given. */
  noncePayload?: NoncePayload;
  /** Where to go back to when nothing is booked. */
  billingPageRouteNameOrUrl?: string;
  shouldValidateOrderResponse?: boolean;
}

/**
 * Checks the forms, has the service check the cart, and books it. What the cart's status is afterwards tells how it went,
 * not that of the forms. When it has failed without a word of the service, `unconfirmedBooking` finds out what became of it.
 */
export const bookCart =
  (booking: Booking = {}) =>
  async (api: StoreApi): Promise<NextStep> => {
    const { dispatch, getState } = api;
    const shown = sumsOf(getState());
    if (isBilledToNobody(getState())) updateBillingNamesFromGuestInfo(getState, dispatch);
    for (const form of forms) dispatch(clearFormErrors(form));
    if (getState().cart.status === STATE_ERROR) dispatch(updateCartStatus(STATE_ERROR_SEEN));
    for (const form of forms) await dispatch(commitForm(form));

    const state = getState();
    const repeatedNames = isSingleGuest(state) ? [] : guestNamesHaveDuplicates(state);
    const hasBeenWarned = Object.keys(guestInfoForm(state).errorsSeen).length > 0;
    if (repeatedNames.length > 0 && !hasBeenWarned) return markRepeatedNames(repeatedNames);
    const statuses = forms.map((form) => form(state).meta.status);
    if (statuses.includes(STATUS.ERROR)) return guestInfoInvalid();

    const areCommitted = statuses.every((status) => status === STATUS.COMMITTED);
    const next = areCommitted && (await payOnce(booking, shown, api));
    if (next) return next;
    const failed = updateFormStatus(billingForm(getState()), STATUS.ERROR);
    const { billingPageRouteNameOrUrl: billingPage } = booking;
    if (!billingPage) return failed;
    await dispatch(failed);
    return replace(billingPage);
  };

/** The form does not ask for a name when there is nothing to pay. */
const isBilledToNobody = (state: AppState): boolean => {
  const { values } = billingForm(state);
  return state.cart.BalanceDue === 0 && !(fieldText(values, 'ccFirstName') && fieldText(values, 'ccLastName'));
};

/** What the shopper agrees to by the press. Gift cards can pay for all, and the order still get dearer. */
const sumsOf = (state: AppState) => ({ total: state.cart.Total ?? 0, balance: balanceDue(state) });

type Sums = ReturnType<typeof sumsOf>;

const isDearerThan = (shown: Sums, state: AppState): boolean => {
  const { total, balance } = sumsOf(state);
  return total > shown.total || balance > shown.balance;
};

const paying = new WeakSet<StoreApi>();

/** The cart's status does not tell whether a booking is under way: another request can fail and change it meanwhile. */
const payOnce = async (booking: Booking, shown: Sums, api: StoreApi): Promise<NextStep> => {
  if (paying.has(api)) return undefined;
  paying.add(api);
  try {
    return await validateAndPay(booking, shown, api);
  } finally {
    paying.delete(api);
  }
};

const validateAndPay = async (
  { confUrl, noncePayload, shouldValidateOrderResponse = true }: Booking,
  shown: Sums,
  api: StoreApi,
): Promise<NextStep> => {
  const { dispatch, getState } = api;
  if (!isBookable(getState()) || !(await isAsSeen(api))) return undefined;
  if (!(await isValid({ shouldValidateOrderResponse }, shown, api))) return undefined;
  await dispatch(registerProfileAtCheckout(guestInfoForm, billingForm));

  const { cart } = getState();
  if (cart.status !== STATE_VALIDATED) return undefined;
  if (isDearerThan(shown, getState())) {
    // A promo code can have ended meanwhile, of which the service says nothing.
    dispatch(priceChanged());
    return undefined;
  }
  const balance = balanceDue(getState());
  // A snippet can have set any.
  if (balance > 0 && !Object.values(PAYMENT_TYPES).includes(cart.paymentType)) return undefined;
  if (balance > 0 && cart.paymentType === PAYMENT_TYPES.PAYPAL) {
    if (_needsPaypalTokenAndAuth(cart)) return getPayPalTokenAndRedirect(confUrl);
    if (cart.PayPal?.status !== PAYPAL_STATUS.CONTINUE) return undefined;
  }
  return bookAndConfirm(confUrl, noncePayload, api);
};

/**
 * Whether the cart is what the shopper has seen. After a change without a response it is sent again: of other seats, or of
 * lines that have left, they have only just been told then.
 */
const isAsSeen = async ({ dispatch, getState }: StoreApi): Promise<boolean> => {
  const before = getState();
  if (!before.cart.isUnconfirmed) return true;
  await dispatch(updateCartToMatchStore());
  const after = getState();
  const hasOtherSeats = linesWithOtherSeats(cartItemsSelector(before), cartItemsSelector(after)).length > 0;
  return isBookable(after) && !hasOtherSeats && linesAsText(after) === linesAsText(before);
};

/** Whether the service would book the cart. What is wrong with it is left there as its error. */
const isValid = async (options: ValidationOptions, shown: Sums, { dispatch, getState }: StoreApi): Promise<boolean> => {
  const state = getState();
  const validated = await dispatch(validateCart(guestInfoForm(state), travelInsuranceForm(state), options));
  const update = validated.error && updateAfter(validated.payload, state);
  const updated = update && (await dispatch(update));
  // The service may also have lost a line, and say nothing of it. The others come with the names that were sent for them.
  const isOther = updated
    ? linesAsText(getState()) !== linesAsText(state)
    : cartItemsSelector(getState()).length < cartItemsSelector(state).length;
  if (isOther) dispatch(cartChanged());
  else if (updated && isDearerThan(shown, getState())) dispatch(priceChanged());
  else if (validated.error && updated && !updated.error) dispatch(updateCartStatus(validated.payload));
  return !hasCartStepFailed(getState(), validated);
};

/** What brings a cart that the service has refused to check up to date, so that the next press can pay for it. */
const updateAfter = (failure: ActionError, { cart }: AppState) => {
  const codes = recordsOfRefusal(failure)?.map(({ code }) => code);
  // A change without a response can have come through late: the service then refuses lines that it no longer holds.
  if (codes?.includes(ERROR_CODES.INVALID_DATA)) return loadCart(cart['@CartId']);
  // It may have forgotten the cart, and then begins another.
  return codes?.includes(ERROR_CODES.SYSTEM) ? updateCartToMatchStore() : undefined;
};

const priceChanged = () => updateCartStatus(errorWithCode(PRICE_CHANGE_ERROR_CODES.TOTAL_CHANGE));

const cartChanged = () =>
  failCart('cart-changed', 'Your cart has changed meanwhile. Please check it, and the names, before you pay.');

const bookAndConfirm = async (
  confUrl: Booking['confUrl'],
  noncePayload: NoncePayload | undefined,
  api: StoreApi,
): Promise<NextStep> => {
  const { dispatch, getState, saveNow } = api;
  const declinedOffers = getDeclinedOffersForBooking(getState());
  const book = async () => {
    // An app that ends from now on has to ask for this booking at its next start.
    dispatch(bookingBegun());
    await saveNow();
    const state = getState();
    return dispatch(cartBooked(billingForm(state), state.cart, myAccount(state), noncePayload, declinedOffers));
  };

  const token = accessToken(getState());
  const first = await book();
  // For a refused login nothing is booked, and the shopper has agreed to the order.
  const isLoginOver = first.error && refusesToken(first.payload) && !refusesPayment(first.payload);
  const isRenewed = isLoginOver && (await renewRefusedLogin(token, api));
  const booked = isRenewed ? await book() : first;

  if (booked.error && refusesPayment(booked.payload)) {
    const spent = await findSpentGiftCard(api);
    dispatch(spent ? giftCardSpent(spent) : updateCartStatus(booked.payload));
  }
  if (!confUrl || !isCartBookedSelector(getState()) || !getState().cart['@ConfirmationNumber']) return undefined;
  dispatch(resetForm(guestInfoForm));
  dispatch(resetForm(billingForm));
  return typeof confUrl === 'string' ? replace(confUrl) : confUrl();
};

const refusesPayment = (error: ActionError): boolean =>
  recordsOfRefusal(error)?.some(({ code }) => code === ERROR_CODES.TRANSACTION) === true;

const giftCardSpent = (number: string) =>
  failCart(
    'gift-card-spent',
    `Your gift card ending in ${number.slice(-4)} has less left than before, and your order was not placed. Please check what is left to pay.`,
  );

// PayPal's own pages

export const _needsPaypalTokenAndAuth = ({ PayPal }: Pick<CartState, 'PayPal'>): boolean =>
  !PayPal?.PaymentToken || PayPal.status === PAYPAL_STATUS.CANCELLED || PayPal.status === PAYPAL_STATUS.NEEDS_USER_AUTH;

const getPayPalTokenAndRedirect =
  (confUrl: Booking['confUrl']) =>
  async ({ dispatch, getState }: StoreApi) => {
    dispatch(updateCartStatus(STATE_PROCESSING_PAYMENT));
    const state = getState();
    const finalConfUrl = typeof confUrl === 'string' ? confUrl : undefined;
    const requested = await dispatch(payPalTokenRequested(billingForm(state), state.cart, finalConfUrl));
    const { PaymentToken, PayPalUrl } = requested.error ? {} : requested.payload;
    if (PaymentToken && PayPalUrl) {
      dispatch(payPalStatusSet(PAYPAL_STATUS.NEEDS_USER_AUTH));
      return navigateAfterStateSaved(PayPalUrl);
    }
    dispatch(updateCartStatus(STATE_ERROR));
    await dispatch(updateFormStatus(billingForm(getState()), STATUS.ERROR));
    return payPalStatusSet(PAYPAL_STATUS.CANCELLED);
  };
