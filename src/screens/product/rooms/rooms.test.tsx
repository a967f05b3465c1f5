import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/navigation/NavigationService';
import { renderScreen } from '@/testing/renderScreen';

const { controls } = sandbox;

const reserve = async (productId: number) => {
  const shop = await renderScreen('HOTEL_Details', { productId, productType: 'HOTEL' });
  const [first] = await screen.findAllByRole('button', { name: /^Reserve/ });
  if (first) fireEvent.press(first);
  return shop;
};

test('a reserved room leads to its payment', async () => {
  const { read } = await reserve(201);
  await waitFor(() => expect(NavigationService.getCurrentRoute()?.routeName).toBe('Billing'));
  const cartId = read(({ cart }) => cart['@CartId']);
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ productType: 'HOTEL', cartId });
});

test.each([
  ['that has just sold out', 203, undefined, /^The item .* is no longer available/],
  ['without a network', 204, { call: 'requestCreateOrder', hangUp: true }, /^We can't reach Ardenza/],
])('a room %s is not reserved, and the shopper is told', async (_, productId, fault, message) => {
  if (fault) controls.addFault(fault);
  await reserve(productId);
  await screen.findByText(message);
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('HOTEL_Details');
});
