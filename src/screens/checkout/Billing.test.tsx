import { act, fireEvent, screen } from '@testing-library/react-native';
import { openCheckout } from '@/app/openCheckout';
import { renderScreen } from '@/app/renderScreen';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { NavigationService } from '@/navigation/NavigationService';
import { loadCart } from '@/shop/cart/cart.load';

const { controls } = sandbox;

const mockScan = jest.fn();

jest.mock('@/platform/nativePart', () => ({
  nativePart: (name: string) =>
    name === 'CardScanner' ? { canReadCards: () => true, preload() {}, scan: () => mockScan() } : {},
}));

const show = { sku: 1041, qty: 2, start: '2027-05-01T21:00:00' };
const names = ['OrderItem[0].x.AdultGuest[0].FirstName', 'OrderItem[0].x.AdultGuest[0].LastName'];

/** On the payment step of an order of two tickets. */
const atPayment = async () => {
  const shop = await openCheckout([show], {});
  await renderScreen('Billing', {}, shop);
  await screen.findByLabelText('Guest First Name');
  await act(async () => {
    for (const name of names) shop.dispatch(updateFormFieldValue(guestInfoForm, name, 'Okafor'));
    shop.dispatch(updateFormFieldValue(billingForm, 'email', 'ann@example.com'));
  });
  fireEvent.press(screen.getByRole('button', { name: 'Go to Payment' }));
  await screen.findByLabelText('Card Number');
  return shop;
};

const visit = async (change: () => unknown) => {
  await act(async () => NavigationService.navigate('Contact'));
  await act(async () => change());
  fireEvent.press(await screen.findByRole('button', { name: 'Back' }));
};

test('a look at another screen changes nothing, but another cart begins the checkout anew', async () => {
  const { dispatch, read } = await atPayment();
  await visit(() => undefined);
  await screen.findByLabelText('Card Number');

  await visit(() => dispatch(loadCart(controls.fillCart({ items: [{ ...show, qty: 1 }] }).cartId)));
  expect(await screen.findByLabelText('Guest First Name')).toHaveProp('value', '');
  expect(read(guestInfoForm).values).toEqual({});
});

test('the camera fills in the card, whose number then shows its end only', async () => {
  const { read } = await atPayment();
  mockScan.mockResolvedValue({ cardNumber: '4111111111111111', expiryMonth: 1, expiryYear: 2031 });
  fireEvent.press(screen.getByRole('button', { name: 'Scan your card' }));
  await screen.findByRole('button', { name: 'Card Number, ends in 1111' });
  screen.getByText('************1111');
  expect(screen.queryByLabelText('Card Number')).toBeNull();
  expect(read(billingForm).values).toMatchObject({ ccExpMo: '0', ccExpYear: '2031', ccCountry: 'US' });
  expect(read(billingForm).values).not.toHaveProperty('ccCvv');
});

test('a wallet takes the place of the card form, in which everything stays as it was', async () => {
  await atPayment();
  fireEvent.changeText(screen.getByLabelText('First Name'), 'Ann');
  fireEvent(screen.getByLabelText('First Name'), 'blur');
  fireEvent.press(screen.getByRole('radio', { name: 'PayPal', checked: false }));
  screen.getByRole('button', { name: 'Pay with PayPal' });
  expect(screen.queryByLabelText('First Name')).toBeNull();
  fireEvent.press(screen.getByRole('radio', { name: 'Credit Card / Debit' }));
  expect(screen.getByLabelText('First Name')).toHaveProp('value', 'Ann');
  screen.getByRole('button', { name: 'Place Order' });
});

test('without anything in the cart there is nothing to fill in or to pay', async () => {
  await renderScreen('Billing');
  await screen.findByText('You have no items in your cart.');
  expect(screen.queryByLabelText('Email Address')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Go to Payment' })).toBeNull();
});
