import {
  catalogCategoriesFilterOptionsSelector,
  getFilteredCount,
  getFilteredItems,
  getProductsByProductType,
} from '@/experiments/snippets/extras/search/catalogCategories.selectors';
import { setFilterSearchResults } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { openShop } from '@/testing/openShop';
import { getAllProductCatalogDataWithCaching, getProductCatalogData } from './catalogData.actions';
import {
  fullAddressById,
  getCatalogSlideShowImages,
  getFetchError,
  getProductDataById,
  getProductImageBySizeWithGlobalFallback,
  isFetching,
  productOperatingHoursByIdAndDay,
} from './catalogData.selectors';

const { controls } = sandbox;

afterEach(() => {
  jest.useRealTimers();
});

test('a product type is loaded again when it has aged, and dropped when it is stale', async () => {
  const { dispatch, read } = await openShop();
  const start = Date.now();
  const after = (minutes: number) =>
    jest.useFakeTimers({
      doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'queueMicrotask'],
      now: start + minutes * 60_000,
    });
  const shows = () => read((state) => getProductsByProductType(state, { productType: 'SHOW' })).length;
  const load = () => dispatch(getAllProductCatalogDataWithCaching({ productType: 'SHOW' }));

  await dispatch(getProductCatalogData({ productId: 101 }));
  await load();
  const all = shows();
  expect(all).toBeGreaterThan(10);

  after(10);
  await load();
  expect(controls.requests()).toHaveLength(2);

  after(20);
  const again = load();
  expect([shows(), read(isFetching)]).toEqual([all, false]);
  await again;
  expect(controls.requests()).toHaveLength(3);

  after(20 + 25 * 60);
  const anew = load();
  expect([shows(), read(isFetching)]).toEqual([0, true]);
  await anew;
  expect(shows()).toBe(all);
});

test('a response that brings nothing new changes no product, and a failed one takes none away', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(getProductCatalogData({ productId: [101, 201] }));
  const { products, refInfo } = read(({ catalog }) => catalog);
  await dispatch(getProductCatalogData({ productId: 101 }));
  expect(read(({ catalog }) => catalog).products).toBe(products);
  expect(read(({ catalog }) => catalog).refInfo).toBe(refInfo);

  controls.addFault({ call: 'requestCatalog', status: 500 });
  await dispatch(getProductCatalogData({ productId: 102 }));
  expect([read(getFetchError), read(({ catalog }) => catalog).products]).toEqual(['error', products]);
});

test('restaurants tell where they are, when they are open and what they cook', async () => {
  const { dispatch, read } = await openShop();
  const productType = 'RESTAURANT';
  await dispatch(getAllProductCatalogDataWithCaching({ productType }));

  const productId = 604;
  expect(read((state) => fullAddressById(state, { productId }))).toEqual([
    expect.stringMatching(/^\d+ \w/),
    expect.stringMatching(/^Ardenza, CA 935\d\d$/),
  ]);
  const hours = (day: string) => read((state) => productOperatingHoursByIdAndDay(state, { productId, day }));
  expect(hours('2027-03-05T00:00:00')).toBe('5:00 PM to 11:00 PM');
  expect(read((state) => getProductDataById(state, { productId })).productName).toBe('Patio Luz');
  expect(read((state) => getCatalogSlideShowImages(state, { productId }))).toHaveLength(1);

  const options = read((state) => catalogCategoriesFilterOptionsSelector(state, { productType }))({});
  expect(options).toMatchObject({ Cuisine: expect.arrayContaining([{ label: 'Mexican', filter: 1422 }]) });
  expect(options).not.toHaveProperty('Atmosphere');
  expect(read((state) => getFilteredCount(state, { productType }))({ category: 'Cuisine', id: 1422 })).toBe(2);
  dispatch(setFilterSearchResults({ productType, filters: [{ category: 'Cuisine', id: 1422, checked: true }] }));
  expect(read((state) => getFilteredItems(state, { productType })).map(({ Name }) => Name)).toEqual([
    'Patio Luz',
    'Cantina del Faro',
  ]);
});

test('a picture that serves everywhere stands in for a missing size', async () => {
  const { getState } = await openShop();
  const image = (Path: string, size: string, ...Tag: string[]) => ({
    Path,
    '@Size': size,
    '@IsPrimary': true,
    Tags: { Tag },
  });
  const pathFor = (...Image: ReturnType<typeof image>[]) =>
    getProductImageBySizeWithGlobalFallback(getState(), {
      product: { Content: { Images: { Image } } },
      justPath: true,
    });
  const everywhere = image('everywhere', 'LARGE', 'GLOBAL');
  expect(pathFor(everywhere, image('middle', 'MEDIUM'), image('square', 'SQUARELARGE'))).toBe('square');
  expect(pathFor(everywhere, image('middle', 'MEDIUM'))).toBe('middle');
  expect(pathFor(everywhere)).toBe('everywhere');
  expect(pathFor()).toBeUndefined();
});
