import { createAction, type StoreApi } from '@/core/actionKit';
import {
  clearFormErrors,
  resetForm,
  setFormFieldError,
  updateFormFieldValue,
  updateFormStatus,
} from '@/core/forms/forms.actions';
import { STATUS } from '@/core/forms/forms.constants';
import { billingForm, fieldText, guestInfoForm } from '@/core/forms/forms.selectors';
import type { Instrumentation } from '@/core/instrumentation';
import { replace } from '@/core/webPage/routerActions';
import { defaultFirstName, defaultLastName } from '@/shop/account/myAccount.selectors';
import { ERRORS, PROMO_CODE_ERRORS } from '@/shop/cart/cart.constants';
import { loadCart } from '@/shop/cart/cart.load';
import { applyPromoCode, applyPromoCodeToCart, payPalStatusSet } from '@/shop/cart/cart.payments';
import { hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { PAYPAL_STATUS, type PayPalStatus } from '@/shop/cart/paypalStatus';
import { bookCart } from '@/shop/checkout/cart.booking';
import { defaultStoredPaymentId, storedPaymentForId } from '../account/myAccount.selectors';

// Promo codes

/** Reports whether the service has taken the code. */
export const applyPromoCodeWithGA =
  (code: string, i13n?: Instrumentation) =>
  async ({ dispatch, getState }: StoreApi) => {
    const priced = await dispatch(applyPromoCode(code));
    const hasFailed = hasCartStepFailed(getState(), priced);
    const { errors = [], PromoCodes } = getState().cart;
    const isApplied = !hasFailed && PromoCodes?.PromoCode?.some((promo) => promo['@Code'] === code.toUpperCase());
    const hasExpired = hasFailed && errors.some((error) => error.code === PROMO_CODE_ERRORS.EXPIRED);
    const outcome = isApplied ? 'valid' : hasExpired ? 'expired' : 'invalid';
    i13n?.executeEvent('click', {
      i13nModel: {
        category: 'PromoValidation',
        action: `promo_${outcome}:promoCodeSubmit`,
        type: 'promoCode',
        label: code,
        changeType: 'default',
      },
    });
    return promoCodeApplied();
  };

const promoCodeApplied = createAction('CART_PROMO_CODE_APPLIED');

/** Applies the code that stands in a field of the billing form, and tells beside it when the service does not take it. */
export const applyPromoCodeFromFieldKey =
  (fieldKey: string) =>
  async ({ dispatch, getState }: StoreApi) => {
    const code = fieldText(billingForm(getState()).values, fieldKey);
    const invalid = setFormFieldError(billingForm, fieldKey, ERRORS.INVALID_PROMO_CODE);

    const applied = await dispatch(applyPromoCode(code));
    if (hasCartStepFailed(getState(), applied) || !getState().cart.PromoCodes?.PromoCode) return invalid;
    const kept = dispatch(applyPromoCodeToCart(code));
    if (hasCartStepFailed(getState(), kept)) return invalid;
    dispatch(setFormFieldError(billingForm, fieldKey, ''));
    return updateFormFieldValue(billingForm, fieldKey, '');
  };

// PayPal

/** Books when the shopper comes back from PayPal's pages with the payment approved. */
export const finalizePayPalBooking =
  (status: PayPalStatus, token: string, billingPageRouteNameOrUrl: string) =>
  async ({ dispatch, getState }: StoreApi) => {
    const loaded = await dispatch(loadCart(getState().cart['@CartId']));
    const { PayPal } = getState().cart;
    const isApproved =
      status === PAYPAL_STATUS.CONTINUE &&
      !hasCartStepFailed(getState(), loaded) &&
      PayPal?.status === PAYPAL_STATUS.NEEDS_USER_AUTH &&
      PayPal.PaymentToken === token;
    if (isApproved) {
      dispatch(payPalStatusSet(PAYPAL_STATUS.CONTINUE));
      return bookCart({ confUrl: PayPal.finalConfUrl, billingPageRouteNameOrUrl });
    }
    if (PayPal) dispatch(payPalStatusSet(PAYPAL_STATUS.CANCELLED));
    for (const form of [guestInfoForm, billingForm]) {
      await dispatch(updateFormStatus(form(getState()), STATUS.AWAITING_INPUT));
    }
    return replace(billingPageRouteNameOrUrl);
  };

// Stored cards

/** Fills the billing form for a card of the account, or empties it for a new one. */
export const setSelectedSavedPaymentOption =
  (id?: string) =>
  ({ dispatch, getState }: StoreApi) => {
    const set = (fieldKey: string, value?: string) => dispatch(updateFormFieldValue(billingForm, fieldKey, value));
    const card = storedPaymentForId(id)(getState());
    if (card) {
      set('selectedStoredPaymentOption', id);
      set('ccFirstName', card.firstName);
      set('ccLastName', card.lastName);
      set('ccNumber');
      set('ccExpMo', card.expMo);
      set('ccExpYear', card.expYr);
      set('ccPostalCode', card.postalCode);
      set('ccCountry', card.country);
      dispatch(clearFormErrors(billingForm));
    } else {
      dispatch(resetForm(billingForm, ['selectedStoredPaymentOption']));
      set('ccFirstName', defaultFirstName(getState()));
      set('ccLastName', defaultLastName(getState()));
    }
    return updateFormStatus(billingForm(getState()), STATUS.AWAITING_INPUT);
  };

export const setSelectedSavedPaymentOptionToDefault =
  () =>
  ({ getState }: StoreApi) =>
    setSelectedSavedPaymentOption(defaultStoredPaymentId(getState()));
