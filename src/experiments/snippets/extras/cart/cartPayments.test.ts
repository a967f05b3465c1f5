import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm } from '@/core/forms/forms.selectors';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { getUserProfileNative } from '@/shop/account/myAccount.nativeActions';
import { openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import {
  applyPromoCodeFromFieldKey,
  applyPromoCodeWithGA,
  setSelectedSavedPaymentOption,
  setSelectedSavedPaymentOptionToDefault,
} from './cartPayments.flows';

test.each([
  ['save', 'valid', ['', undefined, 'SAVE']],
  ['old', 'expired', ['old', 'Invalid promo code.', undefined]],
  ['none', 'invalid', ['none', 'Invalid promo code.', undefined]],
  ['big', 'valid', ['big', 'Invalid promo code.', 'BIG']],
])('the promo code "%s" is reported as %s', async (code, outcome, shown) => {
  const { dispatch, getState, read } = await openCheckout([{ sku: 8211, qty: 1, start: '2027-03-06T00:00:00' }]);
  const executeEvent = jest.fn();
  await dispatch(applyPromoCodeWithGA(code, { executeEvent }));
  const i13nModel = expect.objectContaining({ action: `promo_${outcome}:promoCodeSubmit`, label: code });
  expect(executeEvent.mock.calls).toEqual([['click', { i13nModel }]]);

  dispatch(updateFormFieldValue(billingForm, 'promo', code));
  await dispatch(applyPromoCodeFromFieldKey('promo'));
  const { values, errors } = read(billingForm);
  expect([values.promo, errors.promo, getState().cart.EnteredPromoCode]).toEqual(shown);
});

test('a stored card fills the billing form, and a new one empties it again', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await dispatch(getUserProfileNative());
  dispatch(updateFormFieldValue(billingForm, 'ccNumber', '4111'));
  await dispatch(setSelectedSavedPaymentOptionToDefault());
  const { selectedStoredPaymentOption, ...card } = read(billingForm).values;
  expect(card).toMatchObject({ ccFirstName: 'Ann', ccNumber: undefined, ccExpMo: expect.stringMatching(/^\d+$/) });

  await dispatch(setSelectedSavedPaymentOption('0'));
  expect(read(billingForm).values).toEqual({ selectedStoredPaymentOption, ccFirstName: 'Ann', ccLastName: 'Okafor' });
});
