import { getSearchResults } from '@/api/dromethApi';
import type { OrderItem } from '@/api/types/orderItems';
import type { SearchQuery } from '@/api/types/searches';
import { eventBus } from '@/core/eventBus';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { MILLIS_IN } from '@/core/util/time';
import { forgetShopper } from '@/shop/account/myAccount.actions';
import { openShop } from '@/testing/openShop';
import { loadCart } from './cart.load';
import { cartIdSelector, cartItemsSelector } from './cart.selectors';
import { addToCart, createCart, removeFromCart, repriceCart, updateCartToMatchStore, upgradeRoom } from './cart.write';
import { promoCodeIsQualified } from './cartTotals.selectors';
import { quantityForCartItem } from './lines/cartItem.selectors';

const { controls } = sandbox;

const evening = '2027-03-06T20:00:00';
const comedy: SearchQuery = { productId: 102, startDateTime: evening, endDateTime: evening, ignoreAggregate: true };
const poster = { sku: 8211, qty: 1, start: '2027-03-06T00:00:00' };
const vineyard = { sku: 3021, qty: 2, start: '2027-03-07T11:00:00' };

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const openShopWithCart = async (items: Parameters<typeof controls.fillCart>[0]['items']) => {
  const shop = await openShop();
  const { cartId } = controls.fillCart({ items });
  // All that the device keeps of a cart's lines.
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
  const lines = () => shop.read(cartItemsSelector).map((item) => `${quantityForCartItem(item)} ${item['@SkuName']}`);
  return { ...shop, lines, cartId: () => shop.read(cartIdSelector) };
};

/** Ticket types as the page of the comedy show lists them, one of each. */
const ticketTypes = async (): Promise<[adult: OrderItem, child: OrderItem]> => {
  const { orderItems = [] } = await getSearchResults({ ...comedy, noCache: true });
  const [adult, child] = [1021, 1022].map((id) => orderItems.find((sku) => sku['@SkuId'] === id));
  if (!adult || !child) throw new Error('No tickets');
  return [adult, child];
};

const codesOf = ({ errors = [] }: { errors?: readonly { code?: unknown; messageDef: { id?: string } }[] }) =>
  errors.map(({ code, messageDef }) => code ?? messageDef.id);

test.each<[string, (cartId: string) => void, { lines: string[]; isSame: boolean; failed?: boolean }]>([
  ['has come back after a restart', () => {}, { lines: ['3 General admission', '1 Poster'], isSame: true }],
  [
    'the service has booked meanwhile',
    (cartId) => controls.change(['carts', cartId], { booked: 'A1' }),
    { lines: ['3 General admission'], isSame: false },
  ],
  [
    'cannot be loaded',
    () => controls.addFault({ call: 'requestOrder', hangUp: true }),
    { lines: [], isSame: true, failed: true },
  ],
])('tickets added to a cart that %s', async (_, prepare, { lines, isSame, failed = false }) => {
  const shop = await openShopWithCart([poster]);
  const cartId = shop.cartId();
  prepare(shop.read(({ cart }) => String(cart['@CartId'])));
  const [sku] = await ticketTypes();
  const added = await shop.dispatch(addToCart({ originalQuery: comedy, skuQuantities: [{ sku, qty: 3 }] }));
  expect([Boolean(added.error), shop.lines(), shop.cartId() === cartId]).toEqual([failed, lines, isSame]);
  expect(controls.requests('requestCreateOrder')).toHaveLength(failed ? 0 : 1);
});

test.each([
  ['was refused', { status: 503 }],
  ['was cut off', { raw: '{"CreateOrderResponse":{"Order"' }],
  ['was done, but its response lost', { loseResponse: true }],
])('tickets are added once when the first attempt %s', async (_, fault) => {
  const shop = await openShopWithCart([poster]);
  const [sku] = await ticketTypes();
  controls.addFault({ call: 'requestCreateOrder', ...fault });
  const add = () => shop.dispatch(addToCart({ originalQuery: comedy, skuQuantities: [{ sku, qty: 3 }] }));
  expect([(await add()).error, shop.lines()]).toEqual([true, ['1 Poster']]);
  expect([(await add()).error, shop.lines()]).toEqual([undefined, ['3 General admission', '1 Poster']]);
});

test.each([
  ['Buy Now', createCart],
  ['Add to Cart', addToCart],
])('after a booking, %s begins a new cart', async (_, write) => {
  const shop = await openShopWithCart([poster]);
  const cartId = shop.cartId();
  await shop.dispatch(loadCart(cartId));
  shop.dispatch({ type: 'BOOK_CART', payload: { Order: {} } });
  const [sku] = await ticketTypes();
  await shop.dispatch(write({ cartId, originalQuery: comedy, skuQuantities: [{ sku, qty: 2 }] }));
  expect([shop.lines(), shop.cartId() === cartId]).toEqual([['2 General admission'], false]);
});

test.each<[string, number[], string[], unknown[]]>([
  ['children come with an adult', [1, 2], ['1 General admission', '2 Child up to 12'], []],
  ['children alone are not sold', [0, 2], [], ['301']],
  ['what is sold out is left out', [90, 0, 1], [], ['301']],
  ['an empty selection', [], [], ['cart.general']],
])('Buy Now: %s', async (_, quantities, lines, codes) => {
  const shop = await openShop();
  const types = await ticketTypes();
  const skuQuantities = types.flatMap((sku, index) => (quantities[index] ? { sku, qty: quantities[index] } : []));
  await shop.dispatch(createCart({ originalQuery: comedy, skuQuantities }));
  const items = shop.read(cartItemsSelector);
  expect(items.map((item) => `${quantityForCartItem(item)} ${item['@SkuName']}`)).toEqual(lines);
  expect(codesOf(shop.getState().cart)).toEqual(codes);
  expect(controls.requests('requestCreateOrder')).toHaveLength(lines.length ? 1 : 0);
});

test('a room that sells out during its upgrade leaves the booked one in the cart', async () => {
  const shop = await openShopWithCart([{ sku: 2011, qty: 1, start: '2027-03-06T00:00:00' }]);
  await shop.dispatch(loadCart(shop.cartId()));
  const [room] = shop.read(cartItemsSelector);
  const upgradeToItem = { ...room, '@SkuId': 2012, '@EquivalencyKey': 'K2012', '@ProductName': 'Quiet Fox' };
  controls.addFault({ call: 'requestSearch', raw: '{"SearchResponse":{}}' });
  await shop.dispatch(upgradeRoom({ cartItemId: room?.['@ItemId'], upgradeToItem }));
  expect(shop.lines()).toEqual(['1 King']);
  const [error] = shop.getState().cart.errors ?? [];
  expect([error?.code, error?.messageDef.values]).toEqual(['301', { productName: 'Quiet Fox' }]);
  expect(controls.requests('requestCreateOrder')).toEqual([]);
});

test.each([
  ['is refused', { status: 503 }, 1, false, ['Ann', 'Bo', 'Cleo']],
  ['succeeds', undefined, 1, false, ['Ann', 'Cleo', undefined]],
  ['by id succeeds', undefined, 1, true, ['Ann', 'Cleo', undefined]],
  // The name must not wait for the next ticket that takes this place.
  ['of the last line succeeds', undefined, 2, false, ['Ann', 'Bo', undefined]],
])('when a removal %s, each name stays with its ticket', async (_, fault, index, isById, names) => {
  const shop = await openShopWithCart([poster, { ...vineyard, qty: 1 }, { ...poster, sku: 8111, start: evening }]);
  await shop.dispatch(loadCart(shop.cartId()));
  const keyOf = (index: number) => `OrderItem[${index}].x.AdultGuest[0].FirstName`;
  const typed = { [keyOf(0)]: 'Ann', [keyOf(1)]: 'Bo', [keyOf(2)]: 'Cleo' };
  shop.dispatch(overwriteFormValues(guestInfoForm, typed));
  if (fault) controls.addFault({ call: 'requestCreateOrder', ...fault });

  const itemId = shop.read(cartItemsSelector)[index]?.['@ItemId'];
  const lines = isById ? { cartItemIds: [itemId] } : { cartIndices: [index], shouldUseIndices: true };
  await shop.dispatch(removeFromCart(lines));
  const { values } = shop.read(guestInfoForm);
  expect([0, 1, 2].map((place) => values[keyOf(place)])).toEqual(names);
  expect(shop.lines()).toHaveLength(fault ? 3 : 2);
});

test.each([
  ['a promo code', repriceCart('SAVE')],
  ['seats that are held for longer', updateCartToMatchStore()],
])('%s can come to a cart with a line whose day is over: that one leaves, with its name', async (_, change) => {
  const shop = await openShopWithCart([{ ...vineyard, qty: 1, start: '2027-03-05T11:00:00' }, vineyard]);
  await shop.dispatch(loadCart(shop.cartId()));
  const keyOf = (index: number) => `OrderItem[${index}].x.AdultGuest[0].FirstName`;
  shop.dispatch(overwriteFormValues(guestInfoForm, { [keyOf(0)]: 'Ann', [keyOf(1)]: 'Bo' }));
  controls.setClock({ cityTime: '2027-03-06T10:00:00', frozen: true });
  const tomorrow = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MILLIS_IN.d);
  await shop.dispatch(change);
  tomorrow.mockRestore();
  expect([shop.lines(), shop.read(guestInfoForm).values[keyOf(0)]]).toEqual([['2 Adult'], 'Bo']);
});

type Shop = Awaited<ReturnType<typeof openShopWithCart>>;

const buyTickets =
  (write: typeof addToCart | typeof createCart) =>
  async ({ dispatch }: Shop) => {
    const [sku] = await ticketTypes();
    await dispatch(write({ originalQuery: comedy, skuQuantities: [{ sku, qty: 3 }] }));
  };

/** A cart whose promo code has ended since, and with tickets for Vineyard Day, which is sold out. */
const openShopWithOldCart = async () => {
  const shop = await openShopWithCart([vineyard, poster]);
  controls.change(['carts', String(shop.getState().cart['@CartId'])], { promo: 'SAVE' });
  await shop.dispatch(loadCart(shop.cartId()));
  controls.change(['promos', 'SAVE'], { expired: true });
  controls.change(['skus', 3021], { refuse: '500' });
  return shop;
};

test.each<[string, (shop: Shop) => Promise<unknown>, string[], object]>([
  ['Buy Now', buyTickets(createCart), ['3 General admission'], { haveLinesLeft: false, hasDiscountLeft: true }],
  [
    'Add to Cart',
    buyTickets(addToCart),
    ['3 General admission', '1 Poster'],
    { haveLinesLeft: true, hasDiscountLeft: true },
  ],
  [
    'more time for seats',
    ({ dispatch }) => dispatch(updateCartToMatchStore()),
    ['1 Poster'],
    { hasDiscountLeft: true },
  ],
  ['the removal of the code', ({ dispatch }) => dispatch(repriceCart()), ['1 Poster'], { hasDiscountLeft: false }],
  [
    'the removal of all else',
    ({ dispatch }) => dispatch(removeFromCart({ cartIndices: [1], shouldUseIndices: true })),
    [],
    { haveLinesLeft: true },
  ],
])('%s leaves out what the service sells no more, and tells it', async (_, change, lines, news) => {
  const shop = await openShopWithOldCart();
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  await change(shop);
  stop();
  expect([shop.lines(), shop.getState().cart.PromoCodes]).toEqual([lines, undefined]);
  expect(told.mock.calls).toEqual([[expect.objectContaining(news)]]);
});

test('tickets are added though a product in the cart has left the catalogue meanwhile', async () => {
  const shop = await openShopWithCart([vineyard, poster]);
  await shop.dispatch(loadCart(shop.cartId()));
  Reflect.deleteProperty(Object(controls.read(['skus'])), 3021);
  await buyTickets(addToCart)(shop);
  expect([shop.lines(), codesOf(shop.getState().cart)]).toEqual([['3 General admission', '1 Poster'], []]);
});

test.each([
  ['a removal', 'price', removeFromCart({ cartIndices: [1], shouldUseIndices: true })],
  ['a removal', 'fee', removeFromCart({ cartIndices: [1], shouldUseIndices: true })],
  ['a new promo code', 'price', repriceCart('SAVE')],
])('%s tells once that tickets have become dearer by their %s', async (_, field, change) => {
  const shop = await openShopWithCart([vineyard, poster]);
  await shop.dispatch(loadCart(shop.cartId()));
  controls.change(['skus', 3021, field], 900);
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  await shop.dispatch(change);
  await shop.dispatch(updateCartToMatchStore());
  stop();
  expect(told.mock.calls).toEqual([[expect.objectContaining({ haveLinesLeft: false, havePricesRisen: true })]]);
});

test.each([
  ['without its taxes', ({ Price }: OrderItem) => ({ Total: Price }), 0],
  ['a few cents cheaper', ({ Price = 0 }: OrderItem) => ({ Price: Price - 0.03 }), 0],
  ['for less', ({ Price = 0 }: OrderItem) => ({ Price: Price - 20 }), 1],
])('of a room that was offered %s, only higher prices are told', async (_, offered, messages) => {
  const shop = await openShop();
  const stay = { productId: 201, startDateTime: '2027-03-08T00:00:00', endDateTime: '2027-03-10T00:00:00' };
  const originalQuery = { ...stay, ignoreAggregate: true };
  const { orderItems: [room] = [] } = await getSearchResults(originalQuery, 'HOTEL');
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  const skuQuantities = [{ sku: { ...room, ...offered(room ?? {}) }, qty: 1 }];
  await shop.dispatch(createCart({ originalQuery, skipFilter: true, skuQuantities }));
  stop();
  expect([shop.read(cartItemsSelector).length, told.mock.calls.length]).toEqual([1, messages]);
});

test('after a restart, the first change tells that prices are others by now', async () => {
  const before = await openShopWithCart([poster]);
  await before.dispatch(updateCartToMatchStore());
  const shop = await openShop();
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': before.getState().cart['@CartId'] } } });
  controls.change(['skus', 8211, 'price'], 900);
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  const [sku] = await ticketTypes();
  await shop.dispatch(addToCart({ originalQuery: comedy, skuQuantities: [{ sku, qty: 3 }] }));
  stop();
  expect(told.mock.calls).toEqual([[expect.objectContaining({ havePricesChanged: true })]]);
});

test.each<[string, number, (shop: Shop) => Promise<unknown>, unknown[], number]>([
  ['a promo code that is entered', 0, ({ dispatch }) => dispatch(repriceCart('OLD')), ['601'], 1],
  ['tickets that are bought', 1021, buyTickets(addToCart), ['301'], 3],
  ['all that is in the cart', 8211, ({ dispatch }) => dispatch(repriceCart()), ['500', '301'], 1],
])('a refusal of %s is told, and changes nothing', async (_, sku, change, codes, requests) => {
  const shop = await openShopWithOldCart();
  if (sku) controls.change(['skus', sku], { refuse: '301' });
  await change(shop);
  expect([shop.lines(), codesOf(shop.getState().cart)]).toEqual([['2 Adult', '1 Poster'], codes]);
  expect(controls.requests('requestCreateOrder')).toHaveLength(requests);
});

test.each<[string, { left: number; minimum?: number; leaves?: boolean }, unknown, object[]]>([
  ['counts for what is bought in their place', { left: 1 }, true, []],
  [
    'is told to count no more only once that is in the cart',
    { left: 1, minimum: 900 },
    false,
    [{ hasDiscountLeft: true }],
  ],
  ['goes with the shopper', { left: 0, leaves: true }, undefined, []],
])('the promo code of tickets that make way %s', async (_, { left, minimum = 50, leaves }, isQualified, news) => {
  const shop = await openShopWithCart([vineyard, poster]);
  controls.change(['carts', String(shop.getState().cart['@CartId'])], { promo: 'SAVE' });
  await shop.dispatch(loadCart(shop.cartId()));
  controls.change(['promos', 'SAVE'], { minimum });
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  const cartItemIds = shop.read(cartItemsSelector).map((item) => item['@ItemId']);
  await shop.dispatch(removeFromCart({ cartItemIds: cartItemIds.slice(0, 2 - left), awaitsOthers: true }));
  expect([told.mock.calls, shop.read(promoCodeIsQualified)]).toEqual([[], false]);
  if (leaves) shop.dispatch(forgetShopper());
  await buyTickets(addToCart)(shop);
  stop();
  expect(shop.getState().cart.PromoCodes?.PromoCode?.[0]?.IsQualified).toBe(isQualified);
  expect(told.mock.calls).toEqual(news.map((each) => [expect.objectContaining(each)]));
});

test('an insurance leaves the cart with the last ticket that it covers', async () => {
  const shop = await openShopWithCart([vineyard, { ...poster, sku: 8311 }]);
  await shop.dispatch(removeFromCart({ cartIndices: [0], shouldUseIndices: true }));
  expect([shop.lines(), shop.getState().cart.Total]).toEqual([[], 0]);
});

test('a change that names no promo code keeps the one in force', async () => {
  const shop = await openShopWithCart([poster, vineyard]);
  controls.change(['carts', String(shop.getState().cart['@CartId'])], { promo: 'SAVE' });
  await shop.dispatch(updateCartToMatchStore());
  expect(shop.getState().cart.PromoCodes?.PromoCode).toMatchObject([{ '@Code': 'SAVE' }]);
});

test('the stale response to a load does not bring the old cart back after a write', async () => {
  const shop = await openShopWithCart([poster]);
  const [sku] = await ticketTypes();
  const respond = controls.holdBack({ call: 'requestOrder' });
  const loading = shop.dispatch(loadCart(shop.cartId()));
  await controls.arrival('requestOrder');
  await shop.dispatch(createCart({ originalQuery: comedy, skuQuantities: [{ sku, qty: 1 }] }));
  respond();
  await loading;
  expect([shop.lines(), shop.getState().cart.status]).toEqual([['1 General admission'], 'created']);
});
