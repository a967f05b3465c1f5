import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openCheckout, type CheckoutItem } from '@/app/openCheckout';
import { renderScreen } from '@/app/renderScreen';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';

const stay: CheckoutItem = { sku: 2011, qty: 1, start: '2027-03-06T00:00:00', end: '2027-03-09T00:00:00' };
const seats: CheckoutItem = { sku: 1011, qty: 2, start: '2027-03-06T19:00:00' };

const review = async (...items: CheckoutItem[]) => {
  const shop = await openCheckout(items, {});
  await renderScreen('Billing', {}, shop);
  return shop;
};

test('a better room takes the place of the booked one, for the same stay', async () => {
  const shop = await review(stay);
  const line = () => shop.read(cartItemsSelector).map((item) => [item['@SkuName'], item.StartDate, item.EndDate]);
  expect(line()).toEqual([['King', '2027-03-06T00:00:00', '2027-03-09T00:00:00']]);
  fireEvent.press(await screen.findByRole('button', { name: 'Upgrade' }));
  await waitFor(() => expect(line()).toEqual([['Two Queens', '2027-03-06T00:00:00', '2027-03-09T00:00:00']]));
});

test('the total of an item is the sum of what it unfolds to', async () => {
  await review(stay, seats);
  fireEvent.press(await screen.findByRole('button', { name: 'Total Due Now: $201.00' }));
  const amounts = ['$178.00', '$23.00', '$201.00'].map((amount) => screen.queryByText(amount) !== null);
  expect(amounts).toEqual([true, true, true]);
});
