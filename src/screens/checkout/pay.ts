import { ERROR_CODES, PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import { errorWithRecords, transformErrors } from '@/api/transforms/errors';
import type { StoreApi } from '@/core/actionKit';
import { alert } from '@/platform/alert';
import { checkForTokenUpdate } from '@/shop/account/myAccount.nativeActions';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { bookingSettled } from '@/shop/cart/cart.payments';
import { STATE_MODIFIED } from '@/shop/cart/cart.states';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { runAlone } from '@/shop/cart/oneAtATime';
import { bookCart, wasBooked } from '@/shop/checkout/cart.booking';
import { showError, Snackbar } from '@/ui';
import { openApplePayModal, openGooglePayModal, openPaypalModal } from './wallets/wallet.modals';

/**
 * Pays for the cart and books it, once. Money moves with the booking alone: until then every step can fail or be cancelled
 * without harm. What goes wrong afterwards stands in the cart, where `useCartErrors` finds it. Call it in `runAlone`.
 */
export const pay =
  (complete: () => void) =>
  async (api: StoreApi): Promise<void> => {
    const { dispatch, getState } = api;
    // Why the last attempt has failed must not stand over the confirmation.
    Snackbar.dismiss();
    try {
      await dispatch(checkForTokenUpdate());
    } catch {
      showError('We could not renew your sign-in. Please try again.');
      return;
    }
    if (!(await isStillUnpaid(api))) return;

    const due = balanceDue(getState());
    const openWallet = due > 0 ? wallets[getState().cart.paymentType] : undefined;
    const noncePayload = await openWallet?.({ amount: due }).catch(() => undefined);
    if (openWallet && !noncePayload?.nonce) return;

    await dispatch(bookCart({ noncePayload, confUrl: complete }));
    if (getState().cart.unconfirmedBooking && (await isStillUnpaid(api))) dispatch(notPlaced());
  };

const wallets: { readonly [type in PaymentType]?: typeof openPaypalModal } = {
  [PAYMENT_TYPES.PAYPAL_BRAINTREE]: openPaypalModal,
  [PAYMENT_TYPES.APPLE_PAY]: openApplePayModal,
  [PAYMENT_TYPES.GOOGLE_PAY]: openGooglePayModal,
};

/** Finds out what became of a booking whose response was lost. While nobody knows, nothing is paid again. */
const isStillUnpaid = async (api: StoreApi): Promise<boolean> => {
  const { dispatch, getState } = api;
  const { unconfirmedBooking } = getState().cart;
  if (!unconfirmedBooking) return true;
  try {
    const isBooked = await wasBooked(unconfirmedBooking);
    dispatch(isBooked ? alreadyBooked() : bookingSettled());
    return !isBooked;
  } catch {
    // The question takes the place of the error.
    dispatch(updateCartStatus(STATE_MODIFIED));
    alert('Was your order placed?', 'The connection broke while you were paying. Let us check before you pay again.', [
      { text: 'Later', style: 'cancel' },
      { text: 'Check now', onPress: () => void runAlone(() => checkAgain(api)) },
    ]);
    return false;
  }
};

const checkAgain = async (api: StoreApi) => {
  if (await isStillUnpaid(api)) api.dispatch(notPlaced());
};

const alreadyBooked = () =>
  updateCartStatus(errorWithRecords(transformErrors([{ '@Code': ERROR_CODES.CART_ALREADY_BOOKED }])));

const notPlaced = () =>
  updateCartStatus(
    errorWithRecords([
      {
        messageDef: {
          id: 'order-not-placed',
          defaultMessage: 'Your order was not placed, and nothing was charged. Please try again.',
        },
      },
    ]),
  );
