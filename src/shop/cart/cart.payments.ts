import type { PaymentType } from '@/api/api.constants';
import type { GiftCardInfo } from '@/api/dromethApi';
import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { eventBus } from '@/core/eventBus';
import { clearFormErrors, setFormFieldError, updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, fieldText } from '@/core/forms/forms.selectors';
import type { Instrumentation } from '@/core/instrumentation';
import { myAccount } from '@/shop/account/myAccount.selectors';
import { CONSTANTS, ERRORS } from './cart.constants';
import { bookOrder, requestGiftCardInfo, requestPayPalToken } from './cart.orderBuilder';
import { cartIdSelector } from './cart.selectors';
import { repriceCart } from './cart.write';
import {
  appliedGiftCard,
  giftCards,
  promoCodeIsQualified,
  promoCodeUnqualifiedReason,
  withHeldPromoCodes,
} from './cartTotals.selectors';
import type { PayPalStatus } from './paypalStatus';

/*
 * Gift cards pay before the card does; the service hears of them at the booking. A promo code changes the prices, so the
 * service makes a new order for it.
 */

// The payment itself

export const paymentTypeSet = createAction(CONSTANTS.SET_PAYMENT_TYPE, (type: PaymentType) => type);

export const cartBooked = createAction(
  CONSTANTS.BOOK_CART,
  (...booking: Parameters<typeof bookOrder>) => bookOrder(...booking),
  (...[form, cart, myAccount]) => ({ form, cart, myAccount }),
);

export const payPalTokenRequested = createAction(
  CONSTANTS.REQ_PAYPAL_TOKEN,
  (...payment: Parameters<typeof requestPayPalToken>) => requestPayPalToken(...payment),
  (...[form, cart, finalConfUrl]) => ({ billingForm: form, cart, finalConfUrl }),
);

export const payPalStatusSet = createAction(CONSTANTS.UPDATE_PAYPAL_STATUS, (status: PayPalStatus) => status);

// Gift cards

/** The card pays for the cart of the shopper who has typed its number, and for no other. */
export const giftCardLookedUp = createActionThunk(
  CONSTANTS.APPLY_GC_BALANCE,
  async (cardNumber: string, { getState }: StoreApi): Promise<Partial<GiftCardInfo>> => {
    const cartOfShopper = () => `${myAccount(getState()).signInId} ${cartIdSelector(getState())}`;
    const owner = cartOfShopper();
    const found = await requestGiftCardInfo(cardNumber);
    return cartOfShopper() === owner ? found : {};
  },
  (cardNumber) => cardNumber,
);

/** Pays with the gift card whose number stands in a field of the billing form, and tells beside it what is wrong. */
export const applyGiftCard =
  (fieldKey: string, i13n?: Instrumentation) =>
  async ({ dispatch, getState }: StoreApi) => {
    const cardNumber = fieldText(billingForm(getState()).values, fieldKey).replace(/[\s-]/g, '');
    if (!cardNumber) return setFormFieldError(billingForm, fieldKey, ERRORS.INVALID_GC);
    if (appliedGiftCard(getState(), cardNumber)) {
      return setFormFieldError(billingForm, fieldKey, ERRORS.GC_ALREADY_APPLIED);
    }
    const found = await dispatch(giftCardLookedUp(cardNumber));
    const isApplied = !found.error && appliedGiftCard(getState(), found.payload.GiftCard?.Number ?? cardNumber);
    i13n?.executeEvent('click', {
      i13nModel: {
        category: 'GiftCardValidation',
        action: `gift_card_${isApplied ? 'valid' : 'invalid'}:giftCardSubmit`,
        type: 'giftCard',
        label: 'Gift Card Number',
        changeType: 'default',
      },
    });
    if (!isApplied) return setFormFieldError(billingForm, fieldKey, ERRORS.INVALID_GC);
    dispatch(clearFormErrors(billingForm));
    return updateFormFieldValue(billingForm, fieldKey, '');
  };

/** The number of an applied card that was spent elsewhere meanwhile, if any. The cart then counts on what it has left. */
export const findSpentGiftCard = async ({ dispatch, getState }: StoreApi): Promise<string | undefined> => {
  for (const [number, { Applied }] of Object.entries(giftCards(getState()))) {
    const found = await dispatch(giftCardLookedUp(number));
    const { Balance = Applied } = (!found.error && found.payload.GiftCard) || {};
    if (Balance < Applied) return number;
  }
  return undefined;
};

export const removeGiftCard = createAction(CONSTANTS.REMOVE_GC, (cardNumber: string) => cardNumber);

// Promo codes

/** Keeps a code for the cart, so that every later change of it sends the code along. */
export const applyPromoCodeToCart = createAction(CONSTANTS.APPLY_PROMO_CODE, (code: string) => code);

export const removePromoCodeFromCart = createAction(CONSTANTS.REMOVE_PROMO_CODE, (code: string) => code);

export const promoCodesSettled = createAction(CONSTANTS.SETTLE_PROMO_CODES);

/** Call it where nothing else is being chosen any more: a code that was kept for that may count no longer. */
export const settlePromoCodes =
  () =>
  ({ dispatch, getState }: StoreApi): void => {
    const { cart } = getState();
    if (!cart.heldPromoCodes || !cart.OrderItems?.OrderItem?.length) return;
    if (promoCodeIsQualified(withHeldPromoCodes({ cart })) && !promoCodeIsQualified({ cart })) {
      eventBus.emit('cartNews', { hasDiscountLeft: true, reason: promoCodeUnqualifiedReason({ cart }) });
    }
    dispatch(promoCodesSettled());
  };

export const applyPromoCode = (code: string) => repriceCart(code);

export const removePromoCode =
  (code: string) =>
  ({ dispatch }: StoreApi) => {
    dispatch(removePromoCodeFromCart(code));
    return repriceCart();
  };
