import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import { ALL_IN_PRICES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { CONSTANTS } from '@/shop/tickets/productSkus/productSkus.constants';
import { openShop } from '@/testing/openShop';
import { getBestPriceTextFactory, getSkuPrice, showInsiderPricingInSlice } from './skuPrices.selectors';
import { getOrderedSoldOutSkuListWithLimit } from './skuRows.selectors';

const holding = async (orderItems: OrderItem[], productInfo: ProductInfo = {}) => {
  const store = await openShop();
  store.dispatch({ type: CONSTANTS.GET_PRODUCT_SKUS, payload: { orderItems, productInfo } });
  return store;
};

test('with all-in prices the fees are part of what a show ticket costs', async () => {
  const { dispatch, read } = await holding([{ '@ItemId': 'a', Price: 49.5, Fee: 5 }], { ProductTypeCode: 'SHOW' });
  const price = (orderProcessingFee?: number) =>
    read((state) => getSkuPrice(state, { itemId: 'a', orderProcessingFee })).price;
  expect(price(3.25)).toBe(50);
  dispatch(toggleFeatures({ [ALL_IN_PRICES]: true }));
  expect([price(3.25), price()]).toEqual([58, 50]);
});

const offer = (ticketType: string, Price: number, StartDate: string, more: OrderItem = {}): OrderItem => ({
  '@SkuId': 7,
  '@EquivalencyKey': ticketType,
  '@IsAvailable': true,
  Price,
  StartDate,
  ...more,
});

const [matinee, evening, nextDay] = ['2027-03-05T14:00:00', '2027-03-05T19:00:00', '2027-03-06T19:00:00'];
const cheaper = 'These tickets will be $15 cheaper for the';

test.each<[string, OrderItem[], string | undefined]>([
  ['later the same day', [offer('b', 65, evening)], `Is your time flexible? ${cheaper} 7:00 PM show on the same date.`],
  ['on another day', [offer('b', 65, nextDay)], `Is your date or time flexible? ${cheaper} 7:00 PM show on Mar 6.`],
  ['nowhere', [offer('b', 80, evening), offer('a', 80, matinee)], expect.stringMatching(/^Nice!/)],
  ['only without the fees that are shown', [offer('b', 80, evening)], undefined],
  ['in too small a number', [offer('b', 65, evening, { Availability: [{ QuantityAvailable: 3 }] })], undefined],
  ['for larger groups', [offer('b', 65, evening, { MinPurchaseQuantity: 6 })], undefined],
])('tickets that cost less %s', async (_, offers, text) => {
  const { read } = await holding(offers);
  const getText = getBestPriceTextFactory();
  const shown = { skuId: 7, ticketType: 'a', quantity: 5, skuPrice: 80, skuDate: matinee };
  expect(read((state) => getText(state, shown))).toEqual(text);
});

test('the discount of members is named beside a ticket until the shopper is one of them', async () => {
  const { dispatch, read } = await holding([]);
  dispatch({ type: CONSTANTS.GET_INSIDER_SKUS, payload: { insiderPricing: { 101: [1011] } } });
  const isShown = (skuId: number, Type?: string) => read(showInsiderPricingInSlice)(skuId, 101, { Type });
  expect([isShown(1011), isShown(1011, 'DISCOUNT'), isShown(1011, 'INSIDER'), isShown(1012)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('of what is sold out, the first ones are listed before all that can be bought', async () => {
  const left = { '@IsAvailable': true, Availability: [{ QuantityAvailable: 2 }] };
  const { read } = await holding([
    { '@SkuName': 'A' },
    { '@SkuName': 'B' },
    { '@SkuName': 'C', ...left, MinPurchaseQuantity: 4 },
    { '@SkuName': 'D', ...left },
  ]);
  const list = read((state) => getOrderedSoldOutSkuListWithLimit(state, {}))(1);
  expect(list.map((sku) => sku['@SkuName'])).toEqual(['A', 'D']);
});
