import type { SearchRow } from '@/api/types/productSummaries';
import type { SearchQuery, SearchResult } from '@/api/types/searches';
import { rootReducer } from '@/app/native.rootReducer';
import { createRootReducer } from '@/app/root.reducer';
import type { Action } from '@/core/actionKit';
import { OrbelDate } from '@/core/dates';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import type { AppState } from '@/core/store/state';
import { getRouteForProductIdFactory } from '@/experiments/snippets/extras/search/productLinks.selectors';
import { urlFilterOptionsSelector } from '@/experiments/snippets/extras/search/searchCategories.selectors';
import { getSearchResultsSlideShowImages } from '@/experiments/snippets/extras/search/searchPictures.selectors';
import {
  daysAvailableForProductSelector,
  itemByProductIdSelector,
  productCustomerRatingFactorySelector,
  timesAvailabileForProductSelector,
} from '@/experiments/snippets/extras/search/searchProducts.selectors';
import { getProducts } from '@/experiments/snippets/extras/search/searchResults.selectors';
import { primaryImageForProductBySize } from '@/shop/catalog/catalogData/pictures';
import { CONSTANTS as REVIEWS } from '@/shop/catalog/productReviews/reviews.constants';
import { setFilterSingleDaySearchResults, setSearchParams } from './requestSearchResults.actions';
import { CONSTANTS } from './requestSearchResults.constants';
import type { SearchResultsState } from './requestSearchResults.reducer';
import { _ratingTitleDeterminer, getPricingByProductId } from './searchProducts.selectors';
import { getCurrentItems } from './searchRows.selectors';
import { getSortId } from './searchState.selectors';

const reduce = createRootReducer({}, rootReducer);

/** The state after the response to a search and the given actions. */
const after = (response: SearchResult, query: SearchQuery = {}, ...actions: readonly Action[]) => {
  const meta: SearchQuery = { productType: 'SHOW', startDate: '2027-03-05', endDate: '2027-03-12', ...query };
  const request = { type: CONSTANTS.GET_SEARCH_RESULTS, meta };
  const payload = { ...response, query: { ...meta, merchListName: undefined } };
  const start: Action = { ...request, phase: 'start' };
  const all = [start, { ...request, payload }, ...actions];
  return all.reduce(reduce, reduce(undefined, { type: 'NONE' }));
};

const figures = (Products: object): Action => ({ type: REVIEWS.GET_REVIEW_STATISTICS, payload: { Products } });

test('a rating comes from the latest figures, else from the row, and changes nothing but its row', () => {
  const row = { CustomerRating: 4.25, TotalReviews: '1,021' };
  const orderItems = [
    { '@ProductId': 1, ...row },
    { '@ProductId': 2, ...row },
  ];
  const before = after({ orderItems });
  const state = reduce(before, figures({ 1: { AverageOverallRating: '3.0', TotalReviewCount: 20 } }));
  const [first, second] = getCurrentItems(before);
  expect(first).toMatchObject({ CustomerRating: '4.3', MeetsReviewThreshold: true });
  const rated = [1, 2].map((productId) => itemByProductIdSelector(state, { productId }));
  expect(rated).toEqual([expect.objectContaining({ CustomerRating: '3.0', MeetsReviewThreshold: false }), second]);
  expect(rated[1]).toBe(second);
  expect(productCustomerRatingFactorySelector(state)(1)).toBe('3.0');
});

test('prices are for one piece, from all that the row is for', () => {
  const offer: SearchRow = { Price: 99, BasePrice: 150, Availability: [{ Quantity: 2 }] };
  const orderItems = [
    { '@ProductId': 1, ...offer },
    { '@ProductId': 2, ...offer, CrossOutPrice: 80, Capacity: { SoldPercent: 71.9 } },
  ];
  expect(getCurrentItems(after({ orderItems }))).toMatchObject([
    { avgPrice: 49, highPrice: 75, soldPercent: undefined },
    { avgPrice: 49, highPrice: 80, soldPercent: 71 },
  ]);
});

test('a price tells all fees of a show where it is to', () => {
  const orderItems = [{ '@ProductId': 1, ProductTypeCode: 'SHOW' as const, Price: 49.6, BasePrice: 60, Fee: 5 }];
  const props = { productId: 1, orderProcessingFee: 2.95 };
  expect(getPricingByProductId(after({ orderItems }), props)).toEqual({ price: 50, basePrice: 60 });
  const allIn = after({ orderItems }, {}, toggleFeatures(['150375275']));
  expect(getPricingByProductId(allIn, props)).toEqual({ price: 58, basePrice: 68 });
});

test('the preferred hotel comes first, also when it has no room', () => {
  const state = after({ orderItems: [{ '@ProductId': 1 }, { '@ProductId': 2 }] }, { productType: 'HOTEL' });
  const firstFor = (preferredProductId: string) =>
    getCurrentItems(state, { productType: 'HOTEL', params: { preferredProductId } })[0];
  expect(firstFor('2')).toMatchObject({ '@ProductId': 2, isPreferred: true });
  expect(firstFor('77')).toMatchObject({ id: '77', soldOut: true });
});

test('lists with different properties stay the same objects while both are on screen', () => {
  const rows = [1, 2].map((id) => ({ '@ProductId': id, ProductCategoryIds: [id] }));
  const state = after({ orderItems: rows }, { productType: 'HOTEL' });
  const later = reduce(state, toggleFeatures(['7']));
  const lists = (now: AppState) => [1, 2].map((categoryId) => getProducts(now, { categoryId }));
  const hotels = (now: AppState) =>
    ['1', '2'].map((preferredProductId) =>
      getCurrentItems(now, { productType: 'HOTEL', params: { preferredProductId } }),
    );
  const before = [...lists(state), ...hotels(state)];
  [...lists(later), ...hotels(later)].forEach((list, i) => expect(list).toBe(before[i]));
});

test('a link to a product has the month from the chosen day on, else the dates of the search', () => {
  const dates = (...actions: Action[]) => {
    const find = getRouteForProductIdFactory(after({ orderItems: [] }, {}, ...actions));
    return find({ productId: 1, productName: 'Silk & Ember', routeName: 'Details' }).params;
  };
  const selectedDate = new OrbelDate(2027, 2, 7);
  const product = { productID: 1, productName: 'silk-ember' };
  expect(dates(setFilterSingleDaySearchResults({ selectedDate }))).toEqual({
    ...product,
    startDate: '20270307',
    endDate: '20270406',
  });
  expect(dates()).toEqual({ ...product, startDate: '20270305', endDate: '20270312' });
});

test('days and times of a product, each once and in order', () => {
  const Availability = [
    { DayOfWeek: 7, Time: '19:30' },
    { DayOfWeek: '5', Time: '08:00' },
    { DayOfWeek: 5, Time: '19:30' },
  ];
  const state = after({ orderItems: [], additionalDateAvailability: [{ Product: { Id: 1 }, Availability }] });
  expect(daysAvailableForProductSelector(state)(1)).toEqual(['Fri', 'Sun']);
  expect(timesAvailabileForProductSelector(state)(1)).toEqual(['8:00 a.m.', '7:30 p.m.']);
});

test('pictures: the main one in the best size, and each of the slide show once', () => {
  const image = (Path: string, size: string, ...Tag: string[]) => ({
    Path,
    '@Size': size,
    '@IsPrimary': Path !== 'side',
    Tags: { Tag },
  });
  const Image = [image('side', 'SQUARELARGE', 'SLIDESHOW'), image('main', 'MEDIUM', 'GLOBAL', 'SLIDESHOW')];
  const product = { '@ProductId': 1, Content: { Images: { Image } } };
  expect(primaryImageForProductBySize(product).path).toBe('main');
  const images = getSearchResultsSlideShowImages(after({ orderItems: [product] }))(1);
  expect(images.map(({ Path }) => Path)).toEqual(['main', 'side']);
});

test.each([
  [2.99, 'Okay'],
  [3, 'Good!'],
  [4.3, 'Excellent!'],
  ['4.7', 'Exceptional!'],
  [-1, ''],
  [undefined, ''],
])('a rating of %s is "%s"', (rating, title) => {
  expect(_ratingTitleDeterminer(rating)).toBe(title);
});

test('a sort by its id or its old name, else the chosen one', () => {
  const find = getSortId(after({ orderItems: [] }, {}, setSearchParams({ sortId: 'price' })));
  const params = ['genre', 'Customer Rating', 'constructor', undefined];
  expect(params.map((sortIdParam) => find({ sortIdParam }))).toEqual(['genre', 'customer-rating', 'price', 'price']);
});

test.each<[SearchQuery['productType'], SearchResultsState['urlParams'], string[]]>([
  ['TOUR', { minPrice: '300', maxPrice: '500' }, ['300to399', '400andup']],
  ['TOUR', { maxPrice: '100' }, ['upto99']],
  ['SHOW', { maxPrice: '60' }, ['0to55', '55to100']],
  ['HOTEL', { maxPrice: '60' }, []],
  ['SHOW', { searchCat: ['Genre:Comedy', 'Genre:Nothing'] }, ['263']],
])('filters of a link to %s %j', (productType, urlParams, expected) => {
  const refInfo = {
    searchCategories: [{ '@Id': 263, '@Code': 'Comedy', '@GroupId': 1 }],
    searchCategoryGroups: [{ '@Id': 1, '@Code': 'Genre', '@Name': 'Genre' }],
  };
  const state = after({ orderItems: [], refInfo }, { productType });
  const requestSearch = { ...state.search.requestSearch, urlParams };
  const options = urlFilterOptionsSelector({ ...state, search: { ...state.search, requestSearch } });
  expect(options.map(({ filterId }) => filterId)).toEqual(expected);
});
