import {
  getCurrentlyCheckingOut,
  getCurrentViews,
  getSearchVolumeIncrease,
  isFetching,
  mostPopularSkuSelector,
} from '@/experiments/snippets/extras/catalog/siteMetrics.selectors';
import { openShop } from '@/testing/openShop';
import { getProductOrderList, getProductViewsItem, getPromotionViewsItem } from './siteMetrics.actions';
import { CONSTANTS } from './siteMetrics.constants';
import {
  getProductOrders,
  getSkuWithMaxOrderCountSelector,
  isSkuBookedInNumberOfHours,
  productOrderStats,
} from './siteMetrics.selectors';

const { controls } = sandbox;

test('products tell how much they are looked at and bought', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(getProductViewsItem({ productId: [101, 102] }));
  await dispatch(getProductViewsItem({ productId: [101, 102], actionType: 'pqp' }));
  await dispatch(getProductOrderList({ productId: 101, skuId: 1016, productType: 'SHOW' }));
  expect(read(getCurrentViews)(101)).toEqual(expect.any(Number));
  expect(read((state) => getCurrentlyCheckingOut(state, { productId: 102 }))).toEqual(expect.any(Number));
  expect(read(productOrderStats)(101).OrderCount).toBe(64);
  expect(read(isFetching)).toBe(false);

  // The service leaves out ticket types that nobody has bought.
  dispatch({ type: CONSTANTS.GET_PRODUCT_ORDERS, payload: { productOrder: [] } });
  expect(read(getSkuWithMaxOrderCountSelector).SkuId).toBe(1016);
});

test('the order counts are those of the product opened last, whichever response comes last', async () => {
  const { dispatch, read } = await openShop();
  controls.addFault({ call: 'requestSiteMetrics', delayMs: 60 });
  const earlier = dispatch(getProductOrderList({ productId: 102, productType: 'SHOW' }));
  await dispatch(getProductOrderList({ productId: 101, productType: 'SHOW' }));
  await earlier;
  expect(read(getProductOrders)).toMatchObject([{ ProductId: 101 }]);
});

test.each([
  ['error', { status: 500 }],
  ['error', { raw: '{}' }],
  ['networkError', { hangUp: true }],
])('a failed request is told as "%s" (%j) and keeps what is known', async (fetchState, fault) => {
  const { dispatch, read } = await openShop();
  await dispatch(getProductViewsItem({ productType: 'SHOW' }));
  const { productViews } = read(({ search }) => search.siteMetrics);
  controls.addFault({ call: 'product_type_views', ...fault });
  await dispatch(getProductViewsItem({ productType: 'SHOW' }));
  expect(read(({ search }) => search.siteMetrics)).toMatchObject({ fetchState, productViews });
  await dispatch(getPromotionViewsItem({ promoIds: ['P101'] }));
  expect(read(({ search }) => search.siteMetrics.fetchState)).toBe('complete');
});

test('of ticket types that sell equally well one is the first and another the last', async () => {
  const { dispatch, read } = await openShop();
  const skuOrder = [3, 5, 5].map((OrderCount, i) => ({ SkuId: i + 1, OrderCount }));
  dispatch({ type: CONSTANTS.GET_PRODUCT_ORDERS, payload: { productOrder: [], skuOrder } });
  expect([read(getSkuWithMaxOrderCountSelector).SkuId, read(mostPopularSkuSelector)?.SkuId]).toEqual([2, 3]);
});

test('a purchase counts as recent within the given whole hours, in the city of the shop', async () => {
  const { dispatch, read } = await openShop();
  const skuOrder = [
    { SkuId: 1, OrderCount: 2 },
    { SkuId: 2, OrderCount: 0 },
  ];
  dispatch({ type: CONSTANTS.GET_PRODUCT_ORDERS, payload: { productOrder: [], skuOrder } });
  // 10:00 there.
  jest.useFakeTimers({ now: new Date('2027-03-05T18:00:00Z') });
  const isRecent = (skuId: number, time: string) =>
    read(isSkuBookedInNumberOfHours)({ skuId, lastPurchase: `2027-03-05T${time}:00`, hours: 2 });
  expect([isRecent(1, '07:01'), isRecent(1, '07:00'), isRecent(2, '09:59')]).toEqual([true, false, false]);
  jest.useRealTimers();
});

test('more views than usual are told in whole percent', async () => {
  const { dispatch, read } = await openShop();
  dispatch({ type: CONSTANTS.GET_PRODUCT_VIEW_ITEM, payload: { type: 'pdp', result: { count: 199 } } });
  expect([100, 199].map(read(getSearchVolumeIncrease))).toEqual([99, undefined]);
});
