import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { getEventItemList } from '@/experiments/snippets/extras/product/eventDays.selectors';
import { getProductDetails as openProduct } from '@/experiments/snippets/extras/product/eventItems.selectors';
import { getHotelRoomsBySku, getHotelSliceDetails } from '@/experiments/snippets/extras/product/hotelRooms.selectors';
import { productCustomerRatingSelector } from '@/experiments/snippets/extras/product/productRating.selectors';
import { catalogProductsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';
import { openShop } from '@/testing/openShop';
import { getFromPricing } from './eventItems.selectors';
import { getCatalogData, getProductDetails } from './productDetails.actions';
import {
  getFetchError,
  getHotelRoomsUpgradeOffers,
  getLastProductDetailsQuery,
  getProductInfo,
  isFetching,
} from './productState.selectors';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const days = { startDate: '2027-03-05', endDate: '2027-03-12' };
const year = { startDate: '2027-03-05', endDate: '2028-03-03' };

/** The request of the product page, past the client's cache. */
const open = (productId: string, productType: ProductType, more = {}) =>
  getProductDetails(
    {
      productId,
      ...days,
      availability: year,
      includeUnavailable: true,
      noCache: true,
      ...(productType === 'HOTEL' && { sort: { '@By': 'PRICE' } }),
      ...more,
    },
    productType,
  );

const restaurant = (productId: Id) =>
  getCatalogData({ productId, requiresAltTransform: true, includeCategoryInfo: true, includeCategoryGroupInfo: true });

test('a show has its price, its days and what shoppers say', async () => {
  const { dispatch, read } = await openShop();
  expect(read(isFetching)).toBe(true);
  await dispatch(open('101', 'SHOW', { addRecentProduct: true }));
  await dispatch(getReviews({ productId: 101, limit: 20 }));

  expect(read(openProduct)).toMatchObject({ fetchState: 'complete', productInfo: { ProductName: 'Paper Comet' } });
  expect(read(getFromPricing)).toEqual({ avgPrice: 56, highPrice: 66 });
  const itemsByDay = read((state) => getEventItemList(state, { shouldShowTimer: () => false }));
  expect(itemsByDay.map(({ items }) => items?.length ?? 0)).toEqual([2, 2, 1, 1, 0, 1, 1, 2]);
  expect(read((state) => getReviewsByProductId(state, { productId: 101 })).Reviews).toHaveLength(20);
  expect(read((state) => productCustomerRatingSelector(state, { productId: 101 }))).toBe(4.7);
  expect(read(({ browse }) => browse.recentProducts.products)).toEqual([{ productId: 101, ...days, quantity: 1 }]);
  expect(read(catalogProductsSelector)[101]).toMatchObject({ Name: 'Paper Comet' });
});

test('a hotel has its rooms, and keeps them while another hotel is open', async () => {
  const { dispatch, read } = await openShop();
  const stay = { startDate: '2027-03-05', endDate: '2027-03-07' };
  await Promise.all([dispatch(open('203', 'HOTEL', stay)), dispatch(open('201', 'HOTEL', stay))]);

  const [{ key, items: [offer] = [] } = {}] = read(getHotelRoomsBySku);
  expect(key).toBe(2011);
  expect(read((state) => getHotelSliceDetails(state, { id: offer?.itemId }))).toMatchObject({
    name: 'King',
    resortFee: '39.50',
    crossOutPrice: 219,
    maxGuests: 4,
  });
  expect(Object.keys(read(getHotelRoomsUpgradeOffers))).toEqual(['201', '203']);
});

test('a restaurant comes from the catalogue, without the offers of the product before', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(open('101', 'SHOW'));
  await dispatch(restaurant(604));
  expect(read(openProduct)).toMatchObject({ productInfo: { ProductName: 'Patio Luz' }, eventItems: [] });
  expect(read(getLastProductDetailsQuery)).toEqual({});
});

test('a show whose run begins later opens on its first thirty days', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(open('104', 'SHOW'));
  const { eventItems, searchStart, searchEnd } = read(openProduct);
  expect([searchStart, searchEnd]).toEqual(['2027-04-19', '2027-05-19']);
  expect(eventItems[0]?.StartDate).toBe('2027-04-19T21:00:00');

  // Those are not requested once the shopper has moved on.
  controls.addFault({ call: 'requestSearch', delayMs: 60 });
  const earlier = dispatch(open('104', 'SHOW'));
  await dispatch(open('101', 'SHOW'));
  await earlier;
  expect(read(getProductInfo).ProductId).toBe(101);
});

test('what was loaded ahead of time opens without another request, and a failure of it harms nobody', async () => {
  const { dispatch, read } = await openShop();
  controls.addFault({ call: 'requestSearch', status: 500 });
  await dispatch(open('103', 'SHOW', { prefetch: true }));
  await dispatch(open('105', 'SHOW', { prefetch: true, noCache: false }));
  expect(read(openProduct).fetchState).toBe('pending');
  await dispatch(open('105', 'SHOW', { noCache: false }));
  expect(read(getProductInfo).ProductId).toBe(105);
  expect(controls.requests('requestSearch')).toHaveLength(2);
});

test('a hotel without a free room offers no other nights than those chosen', async () => {
  const { dispatch, read } = await openShop();
  const later = [{ Product: { Id: 201 }, FirstAvailability: '2027-04-01T00:00:00' }];
  const merge = { SearchResponse: { Results: { AdditionalDateAvailability: { ProductAvailability: later } } } };
  controls.addFault({ call: 'requestSearch', merge });
  await dispatch(open('201', 'HOTEL'));
  expect(read(openProduct).firstAvailability?.toApi()).toBe('2027-04-01');
  expect(controls.requests('requestSearch')).toHaveLength(1);
});

test.each<[string, object]>([
  ['comes late', {}],
  ['fails late', { status: 500 }],
])('the product opened last stays when the response for the one before %s', async (_, fault) => {
  const { dispatch, read } = await openShop();
  controls.addFault({ call: 'requestSearch', delayMs: 60, ...fault });
  const earlier = dispatch(open('102', 'SHOW'));
  await controls.arrival('requestSearch');
  await dispatch(open('101', 'SHOW'));
  await earlier;
  expect([read(getProductInfo).ProductId, read(getFetchError)]).toEqual([101, false]);

  controls.addFault({ call: 'requestSearch', delayMs: 60, ...fault });
  const show = dispatch(open('102', 'SHOW'));
  await dispatch(restaurant(603));
  await show;
  expect([read(getProductInfo).ProductId, read(getFetchError)]).toEqual([603, false]);
});

test.each([
  ['is refused', { status: 503 }],
  ['tells of an error', { errors: [{ code: '500', text: 'No' }] }],
  ['never comes', { hangUp: true }],
  ['is empty', { raw: '{}' }],
  ['is no JSON', { raw: '<html>' }],
])('when the response %s the page learns it, and opening the product again makes it good', async (_, fault) => {
  const { dispatch, read } = await openShop();
  await dispatch(open('101', 'SHOW'));
  controls.addFault({ call: 'requestSearch', ...fault });
  await dispatch(open('102', 'SHOW'));
  expect([read(isFetching), read(getFetchError), read(getProductInfo).ProductId]).toEqual([false, 'error', 101]);

  controls.addFault({ call: 'requestCatalog', ...fault });
  await dispatch(restaurant(601));
  expect([read(isFetching), read(getFetchError), read(getProductInfo).ProductId]).toEqual([false, 'error', 101]);

  await dispatch(open('101', 'SHOW'));
  expect(read(getFetchError)).toBe(false);
});

test('a product that the catalogue does not have is a failure', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(restaurant(99999));
  expect(read(getFetchError)).toBe('error');
});

test('what the account loads for its list of orders leaves the open product alone', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(open('101', 'SHOW'));
  controls.addFault({ call: 'requestCatalog', status: 500 });
  await dispatch(getCatalogData({ productId: [102, 103], productInfoFlags: 0 }));
  await dispatch(getCatalogData({ productId: [102, 103], productInfoFlags: 0 }));
  expect([read(getProductInfo).ProductId, read(getFetchError)]).toEqual([101, false]);
  expect(Object.keys(read(catalogProductsSelector))).toEqual(['101', '102', '103']);
});
