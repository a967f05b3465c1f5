import { errorText } from '@/api/records/messages';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { MessageDefinition } from '@/api/types/errors';
import { eventBus } from '@/core/eventBus';
import { formFieldErrorsSelector, skuForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { toggleSkuOverlayForAddToCart } from '@/core/uiSlices/simpleToggle.selectors';
import { ensureCartLoaded } from '@/shop/cart/cart.load';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { selectedSkuQuantitiesSelector } from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { getSkus } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { getProductSkus } from '@/shop/tickets/productSkus/productSkus.actions';
import { selectQuantity } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { skuQuantitiesSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { areSeatsRequested } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { openShop } from '@/testing/openShop';
import { getSelectedQuantityEncodedSkusAndContinue } from './buyNow';
import { addToMobileCartFromSkuSelection } from './seatsToCart';
import { selectGAAndContinue } from './selectGAAndContinue';
import { skuFormErrorsSelector } from './skuForm.errors';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

/** The SKU screen of a show, with counts by SKU id. */
const choose = async (productId: number, time: string, counts: Readonly<Record<string, number>>) => {
  const shop = await openShop();
  const query = { productId, startDateTime: time, endDateTime: time, ignoreAggregate: true, noCache: true };
  await shop.dispatch(getProductSkus(query));
  for (const sku of shop.read(getSkus)) {
    shop.dispatch(changeQuantity({ id: equivalencyKey(sku) ?? '', newCount: counts[sku['@SkuId'] ?? ''] ?? 0 }));
  }
  return shop;
};

/** What is in the cart, and what the SKU screen says beside the tickets. */
const outcomeOf = ({ read }: Awaited<ReturnType<typeof openShop>>) => ({
  lines: read(cartItemsSelector).map((item) => `${quantityForCartItem(item)} ${item['@SkuName']}`),
  messages: read((state) => formFieldErrorsSelector(state, { formSelector: skuForm, fieldKey: 'GENERAL' })),
});

const comedy = [102, '2027-03-06T20:00:00'] as const;

test.each<[string, Parameters<typeof controls.addFault>[0] | undefined, string[], MessageDefinition[] | undefined]>([
  ['the tickets are in the cart', undefined, ['1 Child up to 12', '3 General admission'], undefined],
  ['the service cannot be reached', { call: 'requestSearch', hangUp: true }, [], [{ id: 'cart.general' }]],
  [
    'the cart is refused',
    { call: 'requestCreateOrder', errors: [{ code: '1', text: 'Not today: X' }] },
    [],
    [{ defaultMessage: 'Not today' }],
  ],
])('after Buy Now %s', async (_, fault, lines, messages) => {
  const shop = await choose(...comedy, { 1021: 3, 1022: 1 });
  if (fault) controls.addFault(fault);
  await shop.dispatch(getSelectedQuantityEncodedSkusAndContinue());
  expect(outcomeOf(shop)).toMatchObject({ lines, messages });
});

test.each([
  [
    'the tickets are in the cart, and chosen no longer',
    undefined,
    { lines: ['3 General admission'], messages: undefined, chosen: [] },
  ],
  [
    'the service has not taken their number',
    { call: 'updateItemQuantity', hangUp: true },
    { lines: [], messages: [{ id: 'cart.general' }], chosen: [3] },
  ],
  [
    'the cart is refused',
    { call: 'requestCreateOrder', errors: [{ code: '1', text: 'Not today: X' }] },
    { lines: [], messages: [{ defaultMessage: 'Not today' }], chosen: [3] },
  ],
])('after Add to Cart %s', async (_, fault, outcome) => {
  const shop = await choose(...comedy, { 1021: 3 });
  if (fault) controls.addFault(fault);
  await shop.dispatch(addToMobileCartFromSkuSelection());
  const chosen = shop.read(selectedSkuQuantitiesSelector).map(({ qty }) => qty);
  expect({ ...outcomeOf(shop), chosen }).toMatchObject(outcome);
});

test.each([
  ['Buy Now', () => getSelectedQuantityEncodedSkusAndContinue()],
  ['Add to Cart', () => addToMobileCartFromSkuSelection()],
])('%s buys nothing when some of the tickets are gone, and tells which', async (_, buy) => {
  const shop = await choose(102, '2027-03-07T20:00:00', { 1021: 5, 1022: 2 });
  controls.change(['skus', 1021, 'soldBefore'], 80);
  controls.change(['skus', 1022, 'soldBefore'], 19);
  await shop.dispatch(buy());
  expect(outcomeOf(shop).lines).toEqual([]);
  expect(shop.read(skuFormErrorsSelector).map((messageDef) => errorText({ messageDef }))).toEqual([
    '“Child up to 12” has only 1 ticket left. Please choose fewer.',
    '“General admission” is sold out now. Please choose other tickets or another time.',
  ]);
  // What cannot be had any more is no longer chosen.
  expect(shop.read(selectedSkuQuantitiesSelector).map(({ sku, qty }) => [sku['@SkuName'], qty])).toEqual([
    ['Child up to 12', 2],
  ]);
});

test('more of the same tickets than there are left are refused, and those of before stay in the cart', async () => {
  controls.change(['skus', 1021, 'soldBefore'], 73);
  const shop = await choose(...comedy, { 1021: 5 });
  const [key = ''] = shop.read(selectedSkuQuantitiesSelector).map(({ sku }) => equivalencyKey(sku));
  await shop.dispatch(addToMobileCartFromSkuSelection());
  shop.dispatch(changeQuantity({ id: key, newCount: 3 }));
  await shop.dispatch(addToMobileCartFromSkuSelection());
  expect(outcomeOf(shop)).toMatchObject({ lines: ['5 General admission'], messages: [{}] });
});

test('after a restart, the first tickets that are added tell that prices in the cart are others by now', async () => {
  const before = await choose(...comedy, { 1021: 3 });
  await before.dispatch(addToMobileCartFromSkuSelection());
  controls.change(['skus', 1021, 'price'], 900);
  const shop = await choose(102, '2027-03-07T20:00:00', { 1021: 2 });
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': before.getState().cart['@CartId'] } } });
  // As at each start.
  await shop.dispatch(ensureCartLoaded());
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  await shop.dispatch(addToMobileCartFromSkuSelection());
  stop();
  expect(told.mock.calls).toEqual([[expect.objectContaining({ havePricesChanged: true })]]);
});

test('tickets that were there at the first try are named when they are gone at the second', async () => {
  const shop = await choose(102, '2027-03-08T20:00:00', { 1021: 5 });
  await shop.dispatch(getSelectedQuantityEncodedSkusAndContinue());
  controls.change(['skus', 1021, 'soldBefore'], 80);
  await shop.dispatch(getSelectedQuantityEncodedSkusAndContinue());
  expect(shop.read(skuFormErrorsSelector)).toEqual([expect.objectContaining({ id: 'tickets.sold-out' })]);
});

test('who comes back for another number of standing tickets gets just that, and keeps those of before until then', async () => {
  const shop = await choose(103, '2027-03-06T18:00:00', {});
  const { '@ItemId': itemId, '@EquivalencyKey': key = '' } =
    shop.read(getSkus).find((sku) => !sku['@SupportsAssignedSeats']) ?? {};
  const lines: string[][] = [];
  for (const quantity of [2, 3, 3]) {
    shop.dispatch(selectQuantity({ quantity }));
    await shop.dispatch(selectGAAndContinue({ key, itemId, keepsCart: true }));
    lines.push(outcomeOf(shop).lines);
    if (quantity === 2)
      controls.addFault({ call: 'requestCreateOrder', errors: [{ code: '1', text: 'Not today: X' }] });
  }
  expect(lines).toEqual([['2 Balcony, standing'], ['2 Balcony, standing'], ['3 Balcony, standing']]);
});

test.each([
  ['are given back', undefined],
  ['stay held while an order without a response may still be booked with them', { begunAt: 0, isInDoubt: true }],
])('seats that Buy Now takes out of the cart %s', async (_, booking) => {
  const shop = await choose(...comedy, { 1021: 1 });
  const { cartId } = controls.fillCart({ items: [{ sku: 1011, qty: 2, start: '2027-03-06T19:00:00' }] });
  const unconfirmedBooking = booking && { ...booking, cartId };
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId, unconfirmedBooking } } });
  await shop.dispatch(ensureCartLoaded());
  await shop.dispatch(getSelectedQuantityEncodedSkusAndContinue());
  expect(outcomeOf(shop).lines).toEqual(['1 General admission']);
  expect(shop.read(areSeatsRequested)).toBe(!booking);
});

test('when seats are to be chosen, Buy Now leads to them before anything is in the cart', async () => {
  const shop = await choose(101, '2027-03-05T19:30:00', { 1011: 2 });
  await shop.dispatch(getSelectedQuantityEncodedSkusAndContinue());
  expect([shop.read(toggleSkuOverlayForAddToCart), shop.read(skuQuantitiesSelector)[0]?.Quantity]).toEqual([true, 2]);
  expect(controls.requests('requestCreateOrder')).toEqual([]);
});
