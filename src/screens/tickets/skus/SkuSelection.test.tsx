import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { NavigationService } from '@/navigation/NavigationService';
import * as alerts from '@/platform/alert';
import { loadCart } from '@/shop/cart/cart.load';
import { cartItemsSelector, hasUntoldPrices } from '@/shop/cart/cart.selectors';
import { updateCartToMatchStore } from '@/shop/cart/cart.write';
import { getProductOrderList } from '@/shop/catalog/siteMetrics/siteMetrics.actions';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { findAndPress } from '@/testing/shopper';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

type Fault = Parameters<typeof controls.addFault>[0];

const front = () => NavigationService.getCurrentRoute()?.routeName;

/** The tickets of a show without seats, after a look at its page. */
const openTickets = async (dateTime: string, productId = 102) => {
  const shop = await openShop();
  shop.dispatch(toggleFeatures({ [FEATURES.NATIVE_CART]: true }));
  await shop.dispatch(getProductOrderList({ productType: 'SHOW', productId }));
  return renderScreen('SHOW_SkuSelection', { productType: 'SHOW', productId, dateTime }, shop);
};

test('each kind of ticket tells what speaks for it', async () => {
  await openTickets('20270306-1900', 109);
  await findAndPress('Select Open Seating, Front Rows');
  await findAndPress('Select Table for Two');
  const texts = screen.getAllByText(/today!|popular|just booked|only|sale/i).map(({ props }) => props.children);
  expect(texts).toEqual([
    'Just booked! In high demand!',
    'Spring Lights Sale',
    'Most Popular',
    'Just booked! In high demand!',
    '-25% Today!',
    'This show has been booked 37 times today!',
    'Only 4 Tickets Left at This Price',
    'Just booked! In high demand!',
    'This show has been booked 37 times today!',
  ]);
});

test('two presses buy the chosen tickets once, and lead to the payment', async () => {
  await openTickets('20270306-2000');
  await screen.findByText('Sat, Mar 6, 2027 - 8:00 PM');
  await findAndPress('Select Child up to 12');
  await screen.findByRole('button', { name: 'Child Only', disabled: true });
  await findAndPress('More Tickets, Child up to 12');
  await findAndPress('Select General admission');
  await screen.findByText(/^\$77/);
  const buttons = [
    await screen.findByRole('button', { name: 'Buy Now' }),
    screen.getByRole('button', { name: 'Add to Cart' }),
  ];
  buttons.forEach((button) => fireEvent.press(button));
  await waitFor(() => expect(front()).toBe('Billing'));
  expect(controls.requests('requestCreateOrder')).toHaveLength(1);
});

test('"Buy Now" asks first when that costs the shopper what else is in the cart', async () => {
  const alerted = jest.spyOn(alerts, 'alert').mockImplementation();
  const answer = async (text: string) => {
    await waitFor(() => expect(alerted).toHaveBeenCalledTimes(1));
    const [, message, buttons] = alerted.mock.lastCall ?? [];
    expect(message).toMatch(/Quiet Fox \(Sat, Mar 6\)$/);
    alerted.mockClear();
    await act(async () => buttons?.find((button) => button.text === text)?.onPress?.());
  };
  const { dispatch, read } = await openTickets('20270306-2000');
  const stay = { sku: 2011, qty: 1, start: '2027-03-06T00:00:00', end: '2027-03-08T00:00:00' };
  // As after a start without a connection.
  const { cartId } = controls.fillCart({ items: [stay] });
  await act(async () => dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } }));
  const names = () => read(cartItemsSelector).map((item) => item['@ProductName']);

  await findAndPress('Select General admission');
  await findAndPress('Buy Now');
  await answer('Cancel');
  expect(names()).toEqual(['Quiet Fox']);
  await findAndPress('Buy Now');
  await answer('Buy Now');
  await waitFor(() => expect(front()).toBe('Billing'));
  expect(names()).toEqual(['Second Helping']);

  // Others of the same kind for the same time are no loss.
  await findAndPress('Back');
  await findAndPress('More Tickets, General admission');
  await findAndPress('Buy Now');
  await waitFor(() => expect(front()).toBe('Billing'));
  expect(alerted).not.toHaveBeenCalled();
});

test.each<[button: string, string, Fault, message: string | RegExp, leadsTo: string]>([
  [
    'Buy Now',
    'sold out',
    { call: 'requestSearch', raw: '{"SearchResponse":{}}', times: 2 },
    /“General admission” is sold out/,
    'SHOW_SkuSelection',
  ],
  [
    'Buy Now',
    'refused',
    { call: 'requestCreateOrder', errors: [{ code: '1', text: 'Not today: X' }] },
    'Not today',
    'SHOW_SkuSelection',
  ],
  [
    'Add to Cart',
    'out of reach',
    { call: 'updateItemQuantity', hangUp: true },
    'There was a problem adding items to the cart.',
    'Cart',
  ],
])('after "%s" the shopper reads that the tickets are %s', async (button, _, fault, message, leadsTo) => {
  // Another day than above: the client keeps what was found.
  const { getState } = await openTickets('20270307-2000');
  await findAndPress('Select General admission');
  controls.addFault(fault);
  await findAndPress(button);
  await screen.findByText(message);
  // An error would be told again by the cart.
  expect([front(), getState().cart.status]).toEqual([leadsTo, expect.not.stringMatching(/^error$/)]);
});

test('other prices in the cart are still told after a purchase that has failed', async () => {
  jest.spyOn(alerts, 'alert').mockImplementation((_title, _message, buttons) => buttons?.at(-1)?.onPress?.());
  const { dispatch, getState } = await openTickets('20270307-2000');
  const { cartId } = controls.fillCart({ items: [{ sku: 4011, qty: 1, start: '2027-03-07T00:00:00' }] });
  await act(async () => dispatch(loadCart(cartId)));
  await act(async () => dispatch(updateCartToMatchStore()));
  controls.change(['skus', 4011, 'price'], 44);
  await act(async () => dispatch(loadCart(cartId)));
  expect(hasUntoldPrices(getState())).toBe(true);
  await findAndPress('Select General admission');
  controls.addFault({ call: 'requestSearch', raw: '{"SearchResponse":{}}', times: 2 });
  await findAndPress('Buy Now');
  await screen.findByText(/“General admission” is sold out/);
  expect(hasUntoldPrices(getState())).toBe(true);
});

test('tickets are chosen anew when others have been looked at meanwhile', async () => {
  await openTickets('20270306-2000');
  await findAndPress('Select General admission');
  const params = { productType: 'SHOW', productId: 102, dateTime: '20270307-2000' };
  act(() => NavigationService.navigate('SHOW_SkuSelection', params));
  await screen.findByText('Sun, Mar 7, 2027 - 8:00 PM');
  await findAndPress('Select General admission');
  await findAndPress('Back');
  await screen.findByText('Sat, Mar 6, 2027 - 8:00 PM');
  await findAndPress('Select Child up to 12');
  await screen.findByRole('button', { name: 'Child Only', disabled: true });
});

test('who finds nothing left at the time of a link is led to the other times', async () => {
  for (const id of [1021, 1022]) controls.change(['skus', id, 'soldBefore'], 100);
  await openTickets('20270309-2000');
  await findAndPress('Other Times');
  await waitFor(() => expect(front()).toBe('SHOW_Details'));
});

test('a time that turns out to be sold out is offered no more', async () => {
  await renderScreen('SHOW_Details', { productType: 'SHOW', productId: 109 });
  const tonight = { name: /^7:00 PM, Friday, March 5/ };
  const row = await screen.findByRole('button', tonight);
  controls.setClock({ cityTime: '2027-03-05T18:30:00', frozen: true });
  fireEvent.press(row);
  await findAndPress('Other Times');
  await screen.findByRole('button', { name: /^9:30 PM, Friday, March 5/ });
  await waitFor(() => expect(screen.queryByRole('button', tonight)).toBeNull());
});

test('tickets that did not load can be loaded again', async () => {
  controls.addFault({ call: 'requestSearch', hangUp: true, times: 1 });
  await openTickets('20270308-2000');
  await findAndPress('Try Again');
  await screen.findByRole('button', { name: 'Select General admission' });
});
