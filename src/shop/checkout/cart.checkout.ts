import type { PaymentType } from '@/api/api.constants';
import { submitUserDataToSalesForceMarketing, type ValidationOptions } from '@/api/dromethApi';
import { type Action, createAction, type StoreApi } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import {
  clearFormErrors,
  commitForm,
  setFormFieldError,
  setFormFieldErrorSeen,
  updateFormFieldValue,
  updateFormStatus,
} from '@/core/forms/forms.actions';
import { type FormState, STATUS } from '@/core/forms/forms.constants';
import { billingForm, guestInfoForm, typedText } from '@/core/forms/forms.selectors';
import type { Instrumentation } from '@/core/instrumentation';
import { multipleCheckoutNames } from '@/core/uiSlices/simpleToggle.selectors';
import { navigateAfterStateSaved } from '@/core/webPage/externalNav.actions';
import { push } from '@/core/webPage/routerActions';
import {
  firstAndLastNameForBilling,
  guestNamesDobGenderHaveDuplicates,
  guestNamesHaveDuplicates,
} from '@/shop/account/travelers.selectors';
import { CONSTANTS, ERRORS } from '@/shop/cart/cart.constants';
import { failCart, resetCart, updateCartStatus } from '@/shop/cart/cart.load';
import { validateOrder } from '@/shop/cart/cart.orderBuilder';
import { paymentTypeSet } from '@/shop/cart/cart.payments';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { STATE_ERROR_SEEN } from '@/shop/cart/cart.states';
import type { CartState } from '@/shop/cart/cart.types';
import { productTypeForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { isSingleGuest } from '@/shop/cart/singleGuest.selectors';

// To billing

/**
 * Ends a flow as a web page would go on to billing. It opens nothing in the app, where the screen that has begun the
 * flow does so.
 */
export const goToBilling =
  ({
    billingRouteName = 'billing',
    iv2Billing = false,
    routeArgs,
  }: { billingRouteName?: string; iv2Billing?: boolean; routeArgs?: object } = {}) =>
  ({ dispatch, getState }: StoreApi) => {
    if (!iv2Billing && !getFeature(getState())(FEATURES.GO_TO_ORBEL_CART)) {
      return navigateAfterStateSaved('/mytrip/app/CheckOut?src=checkout');
    }
    dispatch(push(iv2Billing ? { name: billingRouteName, ...routeArgs } : { name: 'guestInfo' }));
    return { type: 'goToBilling' };
  };

// Travelers

/** Makes the cart one with an error: what is missing or doubtful is marked on the forms. */
export const guestInfoInvalid = (
  defaultMessage = "Looks like we're missing some information we need to complete your order. To make it easy, we've marked the fields below. Please enter the info and we'll take care of the rest.",
) => failCart('guest-info-form-invalid-error', defaultMessage);

/** Marks the name fields of travelers who are called like another one, and notes that the shopper has been warned. */
export const markRepeatedNames =
  (fieldKeys: readonly string[], error: string = ERRORS.DUPLICATE_NAME_ERROR) =>
  ({ dispatch }: StoreApi) => {
    for (const fieldKey of fieldKeys) {
      dispatch(setFormFieldError(guestInfoForm, fieldKey, error));
      dispatch(setFormFieldErrorSeen(guestInfoForm, fieldKey, error));
    }
    return guestInfoInvalid(error);
  };

/**
 * Checks travelers and billing address, and goes on to the payment. A name that occurs twice stops the shopper once, and
 * passengers of a flight who share everything do so every time.
 */
export const proceedToPayment =
  (next?: () => Action | void, supportsMultiNameChoice = false) =>
  async ({ dispatch, getState }: StoreApi) => {
    dispatch(clearFormErrors(guestInfoForm));
    dispatch(clearFormErrors(billingForm));
    await dispatch(commitForm(guestInfoForm));
    await dispatch(commitForm(billingForm));

    // A field that the shopper was still in has stored its value by the commit.
    const state = getState();
    const [firstItem] = cartItemsSelector(state);
    const [, samePassengers] = guestNamesDobGenderHaveDuplicates(state);
    if (productTypeForCartItem(firstItem) === PRODUCT_TYPE.AIR && samePassengers.length > 0) {
      return markRepeatedNames(samePassengers, ERRORS.DUPLICATE_NAME_AND_DOB_AND_GENDER_ERROR);
    }
    const repeatedNames = guestNamesHaveDuplicates(state);
    const { errorsSeen, meta: guestInfoMeta } = guestInfoForm(state);
    const countsNames = !isSingleGuest(state) || multipleCheckoutNames(state) || supportsMultiNameChoice;
    if (countsNames && repeatedNames.length > 0 && Object.keys(errorsSeen).length === 0) {
      return markRepeatedNames(repeatedNames);
    }
    const { values, meta: billingMeta } = billingForm(state);
    if (guestInfoMeta.status === STATUS.ERROR || billingMeta.status === STATUS.ERROR) return guestInfoInvalid();

    submitUserDataToSalesForceMarketing({ ...firstAndLastNameForBilling(state), email: typedText(values, 'email') });
    return next ? next() : push({ name: 'checkout', params: { cartId: state.cart['@CartId'], stage: 'billing' } });
  };

/** Whose card it probably is: the first traveler's. */
export const updateBillingNamesFromGuestInfo = (
  getState: StoreApi['getState'],
  dispatch: StoreApi['dispatch'],
): void => {
  const { firstName, lastName } = firstAndLastNameForBilling(getState());
  dispatch(updateFormFieldValue(billingForm, 'ccFirstName', firstName));
  dispatch(updateFormFieldValue(billingForm, 'ccLastName', lastName));
};

// Payment

const cartValidated = createAction(
  CONSTANTS.VALIDATE_CART,
  (form: FormState, insForm: FormState, options: ValidationOptions | undefined, cart: CartState) =>
    validateOrder(form, insForm, options, cart),
  (form, insForm, options, cart) => ({ form, insForm, options, cart }),
);

/** Has the service check the cart with all that was typed for it. */
export const validateCart =
  (form: FormState, insForm: FormState, options?: ValidationOptions) =>
  ({ getState }: StoreApi) =>
    cartValidated(form, insForm, options, getState().cart);

export const setPaymentType =
  (type: PaymentType) =>
  ({ dispatch, getState }: StoreApi) => {
    dispatch(paymentTypeSet(type));
    dispatch(clearFormErrors(billingForm));
    return updateFormStatus(billingForm(getState()), STATUS.AWAITING_INPUT);
  };

// Errors

/** The shopper has seen them: the cart can be tried again. */
export const acknowledgeCartErrors =
  () =>
  async ({ dispatch, getState }: StoreApi) => {
    await dispatch(updateFormStatus(billingForm(getState()), STATUS.AWAITING_INPUT));
    return updateCartStatus(STATE_ERROR_SEEN);
  };

export const acknowledgeCartAlreadyBookedError = ({ i13n }: { i13n?: Instrumentation } = {}) => {
  i13n?.executeEvent('click', {
    i13nModel: { category: 'Cart', type: 'errorModal', label: 'OK|Cart Already Booked', nonInteraction: false },
  });
  return resetCart();
};
