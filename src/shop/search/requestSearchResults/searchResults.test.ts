import type { SearchQuery } from '@/api/types/searches';
import type { SortId } from '@/core/config/sortNames';
import { OrbelDate } from '@/core/dates';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { fullTextSearchForm, PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY } from '@/core/forms/forms.selectors';
import {
  getInplaceFilteredSearchResults,
  inplaceSearchProductList,
} from '@/experiments/snippets/extras/search/inplaceSearch.selectors';
import { getOpaqueItems } from '@/experiments/snippets/extras/search/searchResults.selectors';
import { openShop } from '@/testing/openShop';
import {
  getOptimizedSearchResultsList,
  getSearchResultsList,
  setFilterSearchResults,
  setFilterSingleDaySearchResults,
  setInplaceSearch,
  setSearchMerchListOverride,
  setSearchParams,
} from './requestSearchResults.actions';
import type { SearchResultItem } from './search.types';
import { getProductsWithAvailability } from './searchDay.selectors';
import { getSearchResults } from './searchRows.selectors';
import { getFetchError, getItems, isFetching } from './searchState.selectors';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

let searches = 0;
/** Another search each time, which no cache holds. */
const searchFor = (productType: SearchQuery['productType'], more: SearchQuery = {}): SearchQuery => ({
  productType,
  startDate: '2027-03-05',
  endDate: '2027-03-12',
  includeUnavailable: true,
  productMetricsPeriodInDays: ++searches,
  ...more,
});

const names = (items: readonly SearchResultItem[] = []) => items.map(({ ProductName }) => ProductName);

test.each<[string, SearchQuery['productType'], [category: string, id: number | string][], SortId, string[]]>([
  [
    'magic shows below $100, the best first and those without a rating last',
    'SHOW',
    [
      ['SHOWCATEGORIES', 260],
      ['SHOWPRICES', '0to55'],
      ['SHOWPRICES', '55to100'],
    ],
    'customer-rating',
    ['The Last Card', 'Pocket Miracles', 'The Floating Lady', 'Nobody in the Box'],
  ],
  [
    'five-star hotels with both a pool and free parking, the dearest first',
    'HOTEL',
    [
      ['AMENITIES', 1312],
      ['AMENITIES', 1313],
      ['STAR_RATING', '5stars'],
    ],
    'price-high-to-low',
    ['Copper Kettle Resort', 'Palace of the Four Winds', 'The Sail'],
  ],
  [
    'steak and Mexican restaurants by name',
    'RESTAURANT',
    [
      ['Cuisine', 1420],
      ['Cuisine', 1422],
    ],
    'name',
    ['Altura Rooftop', 'Cantina del Faro', 'Patio Luz'],
  ],
])('finds %s', async (_, productType, chosen, sortId, expected) => {
  const { dispatch, read } = await openShop();
  await dispatch(getSearchResultsList(searchFor(productType)));
  dispatch(setFilterSearchResults({ filters: chosen.map(([category, id]) => ({ category, id, checked: true })) }));
  dispatch(setSearchParams({ sortId }));
  const { filteredItems, fetching, fetchError } = read(getSearchResults);
  expect([names(filteredItems), fetching, fetchError]).toEqual([expected, false, false]);
});

test('the list of a day has what is sold out between what can be had', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(getSearchResultsList(searchFor('SHOW')));
  const dayOf = (day: number) => {
    dispatch(setFilterSingleDaySearchResults({ selectedDate: new OrbelDate(2027, 2, day) }));
    const { products = [], unavailableProductIds = [] } = read(getProductsWithAvailability);
    return products.map(({ ProductId = '' }, i) => (unavailableProductIds.includes(ProductId) ? i : [])).flat();
  };
  const [first, second, third] = dayOf(5);
  expect([first, second, third]).toEqual([0, 6, 12]);
  expect(dayOf(5)).not.toEqual(dayOf(6));
});

test('a show that has sold out since the last search stands as such in the list', async () => {
  const { dispatch, read } = await openShop();
  dispatch(setFilterSingleDaySearchResults({ selectedDate: new OrbelDate(2027, 2, 6) }));
  const isSoldOut = async () => {
    await dispatch(getSearchResultsList(searchFor('SHOW')));
    return read(getProductsWithAvailability).unavailableProductIds?.includes(102);
  };
  expect(await isSoldOut()).toBe(false);
  for (const sku of [1021, 1022]) controls.change(['skus', sku, 'capacity'], 0);
  expect(await isSoldOut()).toBe(true);
});

test('the newest search wins, whatever becomes of the one before', async () => {
  const { dispatch, read } = await openShop();
  const lateThen = async (fault: object) => {
    const sent = controls.requests('requestSearch').length;
    controls.addFault({ call: 'requestSearch', delayMs: 60, ...fault });
    const earlier = dispatch(getSearchResultsList(searchFor('TOUR')));
    await controls.arrival('requestSearch', sent + 1);
    const later = dispatch(getSearchResultsList(searchFor('SHOW')));
    expect(read(isFetching)).toBe(true);
    await Promise.all([earlier, later]);
    return [names(read(getItems))[0], read(getFetchError)];
  };
  expect(await lateThen({})).toEqual(['Paper Comet', false]);
  expect(await lateThen({ status: 500 })).toEqual(['Paper Comet', false]);
});

test.each([
  ['error', { status: 503 }],
  ['error', { errors: [{ code: '500', text: 'No' }] }],
  ['networkError', { hangUp: true }],
])('a failed search is told as "%s" (%j), and the next one makes it good', async (fetchError, fault) => {
  const { dispatch, read } = await openShop();
  controls.addFault({ call: 'requestSearch', ...fault });
  await dispatch(getSearchResultsList(searchFor('SHOW')));
  expect(read(getSearchResults)).toMatchObject({ fetching: false, fetchError, items: [] });
  await dispatch(getSearchResultsList(searchFor('SHOW')));
  expect(read(getFetchError)).toBe(false);
});

test('all shows come page by page, until something else is searched for', async () => {
  const { dispatch, read } = await openShop();
  const everything = () => searchFor('SHOW', { rows: 15, isDefaultSearchFn: () => true });
  await dispatch(getSearchResultsList(everything()));
  expect(read(getItems)).toHaveLength(15);
  while (read(getItems).length < 35) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(new Set(names(read(getItems))).size).toBe(read(getItems).length);
  expect(controls.requests('requestSearch')).toEqual([]);

  await dispatch(getSearchResultsList(everything()));
  await dispatch(getSearchResultsList(searchFor('HOTEL')));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(read(getItems).every((row) => row['@ProductTypeCode'] === 'HOTEL')).toBe(true);
});

test('sponsored hotels frame the list, and hidden ones stand beside it', async () => {
  const { dispatch, read } = await openShop();
  controls.change(['lists', 'sponsored'], [212, 213]);
  const withCrossSell = { crossSellListCode: 'sponsored' };
  await dispatch(getSearchResultsList(searchFor('HOTEL', { withCrossSell, opaque: true })));
  const items = read(getSearchResults).items;
  expect([items[0], items.at(-1)]).toEqual([
    expect.objectContaining({ ProductId: 212, isSponsored: true }),
    expect.objectContaining({ ProductId: 213, isSponsored: true }),
  ]);
  expect(read(getOpaqueItems).map(({ ProductId }) => ProductId)).toEqual([202]);
});

test('a text finds its products within the results', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(getSearchResultsList(searchFor('SHOW')));
  const all = read(getInplaceFilteredSearchResults).length;
  const fieldKey = PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY;
  dispatch(updateFormFieldValue(fullTextSearchForm, fieldKey, 'comet'));
  await dispatch(setInplaceSearch({ fieldKey, productType: 'SHOW' }));
  expect(names(read(inplaceSearchProductList))).toEqual(['Paper Comet']);
  expect(read(getInplaceFilteredSearchResults)).toHaveLength(all - 1);
});

test('a merchandising list that was set for a product type is the one searched', async () => {
  const { dispatch, read } = await openShop();
  const seen = jest.fn();
  const query = () => searchFor('SHOW', { defaultMerchList: 'all', handleAnalyticsPageview: seen });
  dispatch(setSearchMerchListOverride({ productType: 'SHOW', merchListName: 'short' }));
  await dispatch(getSearchResultsList(query()));
  expect(read(getItems)).toHaveLength(3);
  expect(seen).toHaveBeenCalledWith(undefined, { merchListName: 'short' });
});

test('a search of the app lists its rows whatever is switched', async () => {
  const { dispatch, read } = await openShop();
  dispatch(toggleFeatures({ [FEATURES.OPTIMIZED_SEARCH_RESULTS]: true }));
  await dispatch(getSearchResultsList(searchFor('SHOW')));
  expect(read(getSearchResults).items.length).toBeGreaterThan(0);
});

test('rows without their products are completed from the catalogue', async () => {
  const { dispatch, read } = await openShop();
  dispatch(toggleFeatures({ [FEATURES.OPTIMIZED_SEARCH_RESULTS]: true }));
  await dispatch(getOptimizedSearchResultsList(searchFor('SHOW')));
  while (!read(getSearchResults).items.length) await new Promise((resolve) => setTimeout(resolve, 5));
  dispatch(setFilterSearchResults({ filters: [{ category: 'SHOWCATEGORIES', id: 260, checked: true }] }));
  expect(names(read(getSearchResults).filteredItems).sort()).toEqual([
    'Nobody in the Box',
    'Pocket Miracles',
    'The Floating Lady',
    'The Last Card',
  ]);
});
