import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { NavigationService } from '@/navigation/NavigationService';
import * as alerts from '@/platform/alert';
import { openShop } from '@/testing/openShop';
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

test('a cart with several days is not given up unasked when a start has brought no experiments', async () => {
  const alerted = jest.spyOn(alerts, 'alert').mockImplementation();
  const shop = await openShop();
  const { cartId } = controls.fillCart({
    items: [
      { sku: 4011, qty: 1, start: '2027-03-06T00:00:00' },
      { sku: 4011, qty: 2, start: '2027-03-07T00:00:00' },
    ],
  });
  await act(async () => shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } }));
  await renderScreen('HOTEL_Details', { productId: 201, productType: 'HOTEL' }, shop);
  fireEvent.press(await screen.findByRole('button', { name: /^Reserve, King/ }));
  await waitFor(() => expect(alerted).toHaveBeenCalledTimes(1));
  expect(alerted.mock.lastCall?.[1]).toMatch(/Cloud Wheel/);
  expect(controls.requests('requestCreateOrder')).toHaveLength(0);
});
