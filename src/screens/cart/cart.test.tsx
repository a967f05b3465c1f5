import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { MILLIS_IN } from '@/core/util/time';
import { NavigationService } from '@/navigation/NavigationService';
import * as alerts from '@/platform/alert';
import { applyPromoCode } from '@/shop/cart/cart.payments';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { promoCodeIsQualified } from '@/shop/cart/cartTotals.selectors';
import { PRODUCT_RESPONSES } from '@/shop/catalog/catalogData/catalogData.constants';
import { type CheckoutItem, openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { findAndPress, press } from '@/testing/shopper';

const { controls } = sandbox;

const seats: CheckoutItem = { sku: 1011, qty: 2, start: '2027-03-06T19:00:00' };
const wheel: CheckoutItem = { sku: 4011, qty: 1, start: '2027-03-06T00:00:00' };
const stay: CheckoutItem = { sku: 2011, qty: 2, start: '2027-03-06T00:00:00', end: '2027-03-09T00:00:00' };
const family: CheckoutItem = { ...stay, qty: 1, rooms: [{ adults: 4, childAges: [] }] };

const open = async (...items: CheckoutItem[]) => {
  const shop = await openCheckout(items);
  await renderScreen('Cart', undefined, shop);
  return shop;
};

/** Lets it be this time of that morning. The seats are held from 10:00 to 10:15. */
const lookAt = (time: string) => {
  controls.setClock({ cityTime: `2027-03-05T${time}:00`, frozen: true });
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(`2027-03-05T${time}-08:00`));
};
afterEach(() => jest.restoreAllMocks());

test.each<[string, CheckoutItem, string[]]>([
  ['two tickets', seats, ['$119.00', '$89.00', 'Ticket Subtotal (2 x $89.00)']],
  ['a flight and a room for two', { ...wheel, sku: 7011, qty: 2 }, ['$612.00', 'Ticket Subtotal (2 x $612.00)']],
  ['one admission', wheel, ['$38.00', '$32.00']],
  ['two rooms for three nights', stay, ['$219.00', '$161.42', 'Rooms Subtotal (3 x 2 x $161.42)']],
  ['a room for four', family, ['$219.00', '$161.42', 'Room Subtotal (3 x $161.42)', '$484.25', '$180.00']],
])('%s with the price of one, and of all', async (_, item, texts) => {
  await open(item);
  const prices = screen.getAllByText(/^\$| x /).map(({ props }) => [props.children].flat().join(''));
  expect(prices).toEqual(expect.arrayContaining(texts));
  expect(screen.queryAllByText(/Subtotal \(. x/)).toHaveLength(
    texts.filter((text) => text.includes('Subtotal')).length,
  );
});

test('tickets whose product is not in the catalogue yet show their time once it is', async () => {
  const shop = await openCheckout([{ sku: 1021, qty: 1, start: '2027-03-06T20:00:00' }]);
  shop.dispatch({ type: PRODUCT_RESPONSES.CLEAR_CATALOG_DATA });
  await renderScreen('Cart', undefined, shop);
  await screen.findByText('8:00');
});

test('a stay tells what is still to be paid at the hotel', async () => {
  await open(stay);
  screen.getByText('$39.50 daily resort fee');
});

test('a line is removed after a question', async () => {
  const shop = await open(seats, wheel);
  press('Remove Cloud Wheel');
  press('No');
  press('Remove Paper Comet');
  press('Yes');
  const names = () => shop.read(cartItemsSelector).map((item) => item['@ProductName']);
  await waitFor(() => expect(names()).toEqual(['Cloud Wheel']));
});

const adults: CheckoutItem = { sku: 3021, qty: 5, start: '2027-03-06T11:00:00' };

test.each<[string, CheckoutItem[], string]>([
  ['a line that a promo code needs takes the discount along', [stay], ''],
  [
    'those who leave their child behind take it and the discount along',
    [adults, { ...adults, sku: 3022, qty: 1 }],
    'Some of what you chose before is no longer in your cart. ',
  ],
])('%s, and one message says so', async (_, items, told) => {
  const shop = await open(...items, wheel);
  await act(async () => shop.dispatch(applyPromoCode('BIG')));
  expect(shop.read(promoCodeIsQualified)).toBe(true);
  const [first] = screen.getAllByRole('button', { name: /^Remove (Quiet Fox|Vineyard Day)/ });
  if (first) fireEvent.press(first);
  press('Yes');
  await screen.findByText(`${told}Your promo code no longer applies. The order must come to at least $500.`);
});

test('seats that are about to be released can be held for longer, unless the service refuses', async () => {
  lookAt('10:00');
  await open(seats);
  lookAt('10:14');
  controls.setSwitches({ refuseRelock: true });
  await screen.findByRole('link', { name: 'Add Time' });
  press('Add Time', 'link');
  await screen.findByText(/There was a problem|Sorry|reach/);
  controls.setSwitches({ refuseRelock: false });
  controls.change(['skus', 1011, 'price'], 92);
  press('Add Time', 'link');
  // Once for the whole cart, and once for the seats: as many seconds as at first.
  await waitFor(() => expect(screen.getAllByText('15:00')).toHaveLength(2));
  // The whole cart is brought up to date.
  await screen.findByText('Ticket Subtotal (2 x $92.00)');
});

test.each([
  ['before the cart opens', () => lookAt('10:16'), () => undefined],
  ['while the shopper looks on', () => undefined, () => lookAt('10:16')],
])('seats that are released %s are chosen anew', async (_, before, meanwhile) => {
  const shop = await openCheckout([seats]);
  before();
  await renderScreen('Cart', undefined, shop);
  meanwhile();
  await screen.findByText('Select new seats');
  await waitFor(() => expect(screen.queryByText('Time left to book tickets: ')).toBeNull());
  press('Select new seats', 'link');
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    routeName: 'SHOW_SkuSelection',
    params: { productId: 101, skuId: 1011, productType: 'SHOW', dateTime: '20270306-1900' },
  });
});

test('lost seats are told before the checkout, also to who still waits to hear of an earlier order', async () => {
  const { cartId } = controls.fillCart({ items: [seats] });
  const shop = await openShop();
  const unconfirmedBooking = { cartId: 'A1', begunAt: 0, isInDoubt: true };
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId, unconfirmedBooking } } });
  await renderScreen('Cart', undefined, shop);
  await screen.findByText('CONTINUE CHECKOUT');
  const alerted = jest.spyOn(alerts, 'alert').mockImplementation();
  lookAt('10:16');
  press('CONTINUE CHECKOUT');
  expect(alerted.mock.lastCall?.[0]).toBe('Your seats are no longer held');
});

test.each([
  ['before anybody fills in names for them', 'CONTINUE CHECKOUT'],
  ['with the first of them that is removed', 'Remove Cloud Wheel'],
])('lines whose day is over leave the cart together, %s', async (_, button) => {
  const today = '2027-03-05T00:00:00';
  const shop = await open(
    { ...wheel, start: today },
    { ...stay, start: today },
    { ...seats, start: '2027-03-07T19:00:00' },
  );
  const alerted = jest.spyOn(alerts, 'alert').mockImplementation();
  controls.setClock({ cityTime: '2027-03-06T10:00:00', frozen: true });
  const tomorrow = Date.now() + MILLIS_IN.d;
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
  press(button);
  const [, message, buttons] = alerted.mock.lastCall ?? [];
  if (button.startsWith('Remove')) press('Yes');
  else {
    expect(message).toBe('Cloud Wheel (Fri, Mar 5)\nQuiet Fox (Fri, Mar 5)');
    await act(async () => buttons?.at(-1)?.onPress?.());
  }
  await waitFor(() =>
    expect(shop.read(cartItemsSelector).map((item) => item['@ProductName'])).toEqual(['Paper Comet']),
  );
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('Cart');
});

test('whoever changes a cart whose payment had no response hears of that first', async () => {
  const { cartId } = controls.fillCart({ items: [wheel] });
  const shop = await openShop();
  const unconfirmedBooking = { cartId, begunAt: 0 };
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId, unconfirmedBooking } } });
  await renderScreen('Cart', undefined, shop);
  await findAndPress('Remove Cloud Wheel');
  press('Yes');
  await screen.findByText("We can't find your order yet. Check your e-mail before you pay again.");
});

test('a cart that cannot be loaded is not called empty', async () => {
  const { cartId } = controls.fillCart({ items: [wheel] });
  const shop = await openShop();
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
  controls.addFault({ call: 'requestOrder', status: 500 });
  await renderScreen('Cart', undefined, shop);
  await screen.findByText('Your cart could not be loaded.');
  press('Try Again');
  await screen.findByText('CONTINUE CHECKOUT');
});
