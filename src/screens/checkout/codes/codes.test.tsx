import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { billingForm } from '@/core/forms/forms.selectors';
import type { AlertButton } from '@/platform/alert';
import { applyPromoCode } from '@/shop/cart/cart.payments';
import { openPayment } from '@/testing/openPayment';
import { findAndPress } from '@/testing/shopper';
import { Snackbar } from '@/ui';

// The shopper means it: presses the last button of every question.
jest.mock('@/platform/alert', () => ({
  alert: (_title: string, _message: string, buttons: AlertButton[]) => buttons.at(-1)?.onPress?.(),
}));

/** Types, and stays in the field: phones don't leave it for the press that follows. */
const enter = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);

test('gift cards and promo codes take their part off the sum, and can be taken back', async () => {
  const shop = await openPayment({ sku: 4011, qty: 2, start: '2027-03-06T00:00:00' });
  const due = () => shop.getState().cart.BalanceDue;
  const full = due() ?? 0;
  await findAndPress('Enter Gift Card or Promo Code');
  await enter('Gift Card Number', '6000000000000001');
  await findAndPress('Apply gift card');
  await screen.findByText('Invalid gift card.');
  await enter('Gift Card Number', '600000000000002');
  await enter('Gift Card Number', '6000000000000020');
  fireEvent(screen.getByLabelText('Gift Card Number'), 'submitEditing');
  await waitFor(() => expect(due()).toBe(full - 20));

  await findAndPress('Enter Gift Card or Promo Code');
  await enter('Enter Promo Code', 'BIG');
  await findAndPress('Apply promo code');
  await screen.findByText('The order must come to at least $500.');
  const told = jest.spyOn(Snackbar, 'show').mockClear();
  await findAndPress('Enter Gift Card or Promo Code');
  await enter('Enter Promo Code', 'OLD');
  await findAndPress('Apply promo code');
  await screen.findByText('Promo code has expired');
  expect(told).toHaveBeenCalledTimes(1);

  await findAndPress('Enter Gift Card or Promo Code');
  await enter('Enter Promo Code', 'SAVE');
  await findAndPress('Apply promo code');
  await waitFor(() => expect(due()).toBe(full - 30));

  await findAndPress('Price details');
  fireEvent.press(await screen.findByRole('link', { name: 'Remove card ending in 0020' }));
  await waitFor(() => expect(due()).toBe(full - 10));

  fireEvent.press(await screen.findByRole('link', { name: /^Remove SAVE/ }));
  await waitFor(() => expect(due()).toBe(full));
  expect(billingForm(shop.getState()).values.promoCode).toBeFalsy();
});

test('a promo code that was entered at an earlier visit can be seen, and be removed for another one', async () => {
  const shop = await openPayment({ sku: 4011, qty: 2, start: '2027-03-06T00:00:00' });
  const full = shop.getState().cart.BalanceDue ?? 0;
  await act(async () => shop.dispatch(applyPromoCode('SAVE')));
  await findAndPress('Enter Gift Card or Promo Code');
  expect(await screen.findByLabelText('Promo Code Already Applied')).toHaveProp('value', 'SAVE');
  // The first press has no connection.
  sandbox.controls.addFault({ call: 'requestCreateOrder', hangUp: true });
  await findAndPress('Remove promo code');
  await screen.findByText(/^We can't reach Ardenza/);
  await findAndPress('Remove promo code');
  await waitFor(() => expect(shop.getState().cart.BalanceDue).toBe(full));
  await waitFor(() => expect(screen.getByLabelText('Enter Promo Code')).toHaveProp('value', ''));
});
