import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openPayment } from '@/app/openPayment';
import type { AlertButton } from '@/platform/alert';

// The shopper means it: presses the last button of every question.
jest.mock('@/platform/alert', () => ({
  alert: (_title: string, _message: string, buttons: AlertButton[]) => buttons.at(-1)?.onPress?.(),
}));

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const type = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  fireEvent.changeText(field, text);
  fireEvent(field, 'blur');
};

test('gift cards and promo codes take their part off the sum, and can be taken back', async () => {
  const shop = await openPayment({ sku: 4011, qty: 2, start: '2027-03-06T00:00:00' });
  const due = () => shop.getState().cart.BalanceDue;
  const full = due() ?? 0;
  await press('Enter Gift Card or Promo Code');
  await type('Gift Card Number', '6000000000000001');
  await press('Apply gift card');
  await screen.findByText('Invalid gift card.');
  await type('Gift Card Number', '6000000000000020');
  await press('Apply gift card');
  await waitFor(() => expect(due()).toBe(full - 20));

  await press('Enter Gift Card or Promo Code');
  await type('Enter Promo Code', 'SAVE');
  await press('Apply promo code');
  await waitFor(() => expect(due()).toBe(full - 30));

  await press('Price details');
  fireEvent.press(await screen.findByRole('link', { name: 'Remove card ending in 0020' }));
  await waitFor(() => expect(due()).toBe(full - 10));
});
