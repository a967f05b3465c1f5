import { PAYMENT_TYPES } from '@/api/api.constants';
import type { FormValues } from '@/core/forms/forms.constants';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { cartItemsSelector, containsTourOrAttraction } from '@/shop/cart/cart.selectors';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';

/*
 * Whether the forms of the checkout look complete. What counts is checked when they are committed; these tests only choose
 * what the button says, and whether it is on. A field that nobody has touched is in no record yet.
 */

/** Both are emptied once their code has been used. */
const optional: readonly string[] = ['promoCode', 'giftCardNum'];

export const validateForm = (values: FormValues): boolean =>
  Object.entries(values).every(([key, value]) => Boolean(value) || (value === '' && optional.includes(key)));

/** Whether there are errors, and nothing but errors. */
export const getFormErrors = (errors: FormValues): boolean => {
  const entries = Object.values(errors);
  return entries.length > 0 && entries.every((error) => error !== undefined && error !== null);
};

/** Whether the shopper has filled in what the review asks for. */
export const isReviewComplete = createSelector(
  [guestInfoForm, billingForm, containsTourOrAttraction],
  (guests, { values, errors }, asksForPhone) => {
    const contact = (fields: FormValues) => ({
      email: fields.email,
      ...(asksForPhone && { phone: fields.phone }),
    });
    return (
      validateForm({ ...guests.values, ...contact(values) }) && !getFormErrors({ ...guests.errors, ...contact(errors) })
    );
  },
);

/** Whether the order can be placed in the way that the shopper has chosen. */
export const isPaymentComplete = (state: AppState): boolean => {
  if (cartItemsSelector(state).length === 0) return false;
  if (balanceDue(state) <= 0) return true;
  switch (state.cart.paymentType) {
    case PAYMENT_TYPES.PAYPAL_BRAINTREE:
    case PAYMENT_TYPES.APPLE_PAY:
      return true;
    case PAYMENT_TYPES.GOOGLE_PAY:
      return isContactComplete(state);
    case PAYMENT_TYPES.CREDIT_CARD:
      return isBillingComplete(state);
    default:
      return false;
  }
};

const isBillingComplete = createSelector([billingForm], ({ values }) => validateForm(values));

/** What was typed for a card is hidden while a wallet pays. */
const isContactComplete = createSelector([billingForm], ({ values }) =>
  validateForm(Object.fromEntries(Object.entries(values).filter(([key]) => !key.startsWith('cc')))),
);
