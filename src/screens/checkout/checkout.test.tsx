import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openCheckout, type CheckoutItem } from '@/app/openCheckout';
import { renderScreen } from '@/app/renderScreen';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm } from '@/core/forms/forms.selectors';

const { controls } = sandbox;

const wheel: CheckoutItem = { sku: 4011, qty: 2, start: '2027-03-06T00:00:00' };

const button = (name: string) => screen.findByRole('button', { name });
const press = async (name: string) => fireEvent.press(await button(name));

const type = async (entries: Record<string, string>) => {
  for (const [label, text] of Object.entries(entries)) {
    const field = await screen.findByLabelText(label);
    fireEvent.changeText(field, text);
    fireEvent(field, 'blur');
  }
};

const review = async (...items: CheckoutItem[]) => {
  const shop = await openCheckout(items, {});
  await renderScreen('Billing', {}, shop);
  await type({ 'Guest First Name': 'Ann', 'Guest Last Name': 'Okafor' });
  await type({ 'Email Address': 'ann@example.com', 'Phone Number': '702 555 1234' });
  await press('Go to Payment');
  return shop;
};

test('a ticket is bought by card', async () => {
  const { dispatch } = await review(wheel);
  await type({ 'Last Name': 'Okafor', 'Card Number': '4242424242424242', CVV: '123', 'Zip/Postal Code': '93501' });
  await act(async () => {
    dispatch(updateFormFieldValue(billingForm, 'ccExpMo', '0'));
    dispatch(updateFormFieldValue(billingForm, 'ccExpYear', '2031'));
  });
  await press('Place Order');
  await screen.findByText('Field is required.');
  await type({ 'First Name': 'Ann' });
  await press('Place Order');
  await screen.findByText(/^Confirmation Number: \w+$/);
  expect(controls.requests('requestBooking')).toHaveLength(1);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Continue Shopping' })).toBeTruthy());
});
