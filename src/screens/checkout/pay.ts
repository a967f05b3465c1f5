import { PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import type { ActionError, StoreApi } from '@/core/actionKit';
import type { AppState } from '@/core/store/state';
import { alert } from '@/platform/alert';
import { checkForTokenUpdate } from '@/shop/account/myAccount.nativeActions';
import { hasLogin, isTokenOver } from '@/shop/account/myAccount.selectors';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { STATE_BOOKED, STATE_MODIFIED } from '@/shop/cart/cart.states';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { runAlone } from '@/shop/cart/oneAtATime';
import { newsOfDoubted, outcomeOf } from '@/shop/cart/unconfirmedBooking';
import { bookCart } from '@/shop/checkout/cart.booking';
import { showError } from '@/ui';
import { openApplePayModal, openGooglePayModal, openPaypalModal } from './wallets/wallet.modals';

/**
 * Pays for the cart and books it, once. Money moves with the booking alone: until then every step can fail or be cancelled
 * without harm. What goes wrong afterwards stands in the cart, where `useCartErrors` finds it. Call it in `runAlone`.
 */
export const pay =
  (complete: () => void) =>
  async (api: StoreApi): Promise<void> => {
    const { dispatch, getState } = api;
    try {
      await dispatch(checkForTokenUpdate());
    } catch {
      showError('We could not renew your sign-in. Please try again.');
      return;
    }
    if (hasLogin(getState()) && isTokenOver(getState()) && !(await ordersAsGuest())) return;
    if (hasLostBooking(getState())) return tellOutcome(api);
    const { unconfirmedBooking: doubted } = getState().cart;
    if (doubted && (await tellNews(newsOfDoubted(doubted, api), api))) return;

    const due = balanceDue(getState());
    const openWallet = due > 0 ? wallets[getState().cart.paymentType] : undefined;
    const noncePayload = await openWallet?.({ amount: due }).catch(() => undefined);
    if (openWallet && !noncePayload?.nonce) return;

    await dispatch(bookCart({ noncePayload, confUrl: complete }));
    if (hasLostBooking(getState())) await tellOutcome(api);
  };

/** The order would go through, and never be in the account. */
const ordersAsGuest = () =>
  new Promise<boolean>((resolve) =>
    alert(
      'Your sign-in could not be renewed',
      'You can order without it. Your tickets then come by e-mail, but will not be in your account.',
      [
        { text: 'Not Now', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Order Anyway', onPress: () => resolve(true) },
      ],
    ),
  );

const wallets: { readonly [type in PaymentType]?: typeof openPaypalModal } = {
  [PAYMENT_TYPES.PAYPAL_BRAINTREE]: openPaypalModal,
  [PAYMENT_TYPES.APPLE_PAY]: openApplePayModal,
  [PAYMENT_TYPES.GOOGLE_PAY]: openGooglePayModal,
};

/** Whether a booking has had no response, now or before a restart, of which the shopper has not heard yet. */
const hasLostBooking = ({ cart: { unconfirmedBooking, status } }: AppState): boolean =>
  unconfirmedBooking !== undefined && !unconfirmedBooking.isInDoubt && status !== STATE_BOOKED;

/** Tells what became of it. It may still be under way. */
const tellOutcome = async (api: StoreApi): Promise<void> => {
  const { unconfirmedBooking } = api.getState().cart;
  if (unconfirmedBooking) await tellNews(outcomeOf(unconfirmedBooking, api), api);
};

/** Gives whether there was anything to tell, if only that nobody knows: then nothing is paid now. */
const tellNews = async (asked: Promise<ActionError | undefined>, api: StoreApi): Promise<boolean> => {
  try {
    const news = await asked;
    if (news) api.dispatch(updateCartStatus(news));
    return news !== undefined;
  } catch {
    // The question takes the place of the error.
    api.dispatch(updateCartStatus(STATE_MODIFIED));
    alert('Was your order placed?', 'The connection broke while you were paying. Let us check before you pay again.', [
      { text: 'Later', style: 'cancel' },
      { text: 'Check now', onPress: () => void runAlone(() => tellOutcome(api)) },
    ]);
    return true;
  }
};
