import { registerCommitCheck } from '@/core/forms/commitRegistry';
import { overwriteFormValues, setFormFieldError, updateFormFieldValue } from '@/core/forms/forms.actions';
import type { FormValues } from '@/core/forms/forms.constants';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { type CheckoutItem, openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { acknowledgeCartErrors, goToBilling, proceedToPayment, setPaymentType, validateCart } from './cart.checkout';

const { controls } = sandbox;

const day = '2027-03-06T00:00:00';
const poster = { sku: 8211, qty: 1, start: day };
const rooms = { sku: 2011, qty: 2, start: day };
const flights = { sku: 7011, qty: 2, start: day };

const traveler = (key: string, FirstName: string, more: object = {}) =>
  Object.fromEntries(
    Object.entries({ FirstName, LastName: 'Okafor', ...more }).map(([name, value]) => [
      `OrderItem[0].${key}.${name}`,
      value,
    ]),
  );

const inRooms = (first: string, second: string) => ({
  ...traveler('1.AdultGuest[0]', first),
  ...traveler('2.AdultGuest[0]', second),
});
const onFlights = (firstYear: string, secondYear: string) => ({
  ...traveler('x.AdultGuest[0]', 'Ann', { DateOfBirthMonth: '3', DateOfBirthYear: firstYear }),
  ...traveler('x.AdultGuest[1]', 'Ann', { DateOfBirthMonth: '3', DateOfBirthYear: secondYear }),
});

const paying = { type: 'PAYING' };

test.each<[string, CheckoutItem, FormValues, string | undefined, boolean[]]>([
  ['different names', rooms, inRooms('Ann', 'Bo'), undefined, [true]],
  ['a name in two rooms stops once', rooms, inRooms('Ann', 'ANN'), '2.AdultGuest[0]', [false, true]],
  ['two passengers who share all stop always', flights, onFlights('1980', '1980'), 'x.AdultGuest[1]', [false, false]],
  ['two passengers who share a name', flights, onFlights('1980', '1981'), undefined, [true]],
])('from the travelers to the payment: %s', async (_, item, typed, marked, presses) => {
  const { dispatch, read } = await openCheckout([item]);
  dispatch(overwriteFormValues(guestInfoForm, typed));
  for (const goesOn of presses) {
    const next = jest.fn(() => paying);
    await dispatch(proceedToPayment(next));
    expect(next).toHaveBeenCalledTimes(Number(goesOn));
    if (!goesOn) expect(Object.keys(read(guestInfoForm).errors)).toEqual([`OrderItem[0].${marked}.FirstName`]);
  }
  if (!presses.includes(true)) return;
  await controls.arrival('emails');
  const shopper = { firstName: 'Ann', lastName: 'Okafor', email: 'ann@example.com' };
  expect(controls.requests('emails')).toMatchObject([{ body: shopper }]);
});

test('a name that the shopper is still typing counts, and so does a faulty field', async () => {
  const { dispatch, getState, read } = await openCheckout([rooms]);
  dispatch(overwriteFormValues(guestInfoForm, inRooms('Ann', 'Bo')));
  const stop = registerCommitCheck(read(guestInfoForm).meta.id, () => {
    dispatch(updateFormFieldValue(guestInfoForm, 'OrderItem[0].2.AdultGuest[0].FirstName', 'Ann'));
    return true;
  });
  const next = jest.fn(() => paying);
  await dispatch(proceedToPayment(next));
  stop();
  const stopBilling = registerCommitCheck(read(billingForm).meta.id, () => {
    dispatch(setFormFieldError(billingForm, 'email', 'Required'));
    return false;
  });
  await dispatch(proceedToPayment(next));
  stopBilling();
  expect(next).not.toHaveBeenCalled();
  expect(getState().cart.errors?.[0]?.messageDef.id).toBe('guest-info-form-invalid-error');
});

test('a cart is validated with the names, after its errors have been seen', async () => {
  const { dispatch, getState, read } = await openCheckout([{ ...rooms, qty: 1 }]);
  const validate = () => dispatch(validateCart(read(guestInfoForm), read(guestInfoForm)));
  await validate();
  expect([getState().cart.status, getState().cart.errors?.[0]?.code]).toEqual(['error', '101']);

  dispatch(overwriteFormValues(guestInfoForm, traveler('1.AdultGuest[0]', 'Ann')));
  await dispatch(acknowledgeCartErrors());
  expect(getState().cart.status).toBe('error_seen');
  await validate();
  expect(getState().cart.status).toBe('validated');
});

test('another way to pay takes the errors of the card away', async () => {
  const { dispatch, getState, read } = await openCheckout([poster]);
  dispatch(setFormFieldError(billingForm, 'ccNumber', 'Required'));
  await dispatch(setPaymentType('PAY_PAL'));
  expect([getState().cart.paymentType, read(billingForm).errors]).toEqual(['PAY_PAL', {}]);
});

test.each([
  ['the page of the web site', undefined, { payload: '/mytrip/app/CheckOut?src=checkout' }],
  ['the given screen', { iv2Billing: true, billingRouteName: 'Billing' }, { type: 'goToBilling' }],
])('billing is %s', async (_, options, expected) => {
  const { dispatch } = await openShop();
  expect(dispatch(goToBilling(options))).toMatchObject(expected);
});
