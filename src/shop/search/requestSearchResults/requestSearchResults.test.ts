import { type Action, phases } from '@/core/actionKit';
import { OrbelDate } from '@/core/dates';
import { clearAllFilters } from '@/experiments/snippets/extras/search/requestSearchResults.actions';
import {
  clearCategoryFilters,
  clearFilters,
  setFilterSearchResults,
  setFilterSingleDaySearchResults,
  setMemberDealsSignUp,
  setSearchParams,
} from './requestSearchResults.actions';
import { CONSTANTS } from './requestSearchResults.constants';
import { requestSearchResultsReducer, type SearchMeta, type SearchResultsState } from './requestSearchResults.reducer';
import type { FilterEntry } from './search.types';

const initial = requestSearchResultsReducer(undefined, { type: 'NONE' });
const reduceAll = (actions: readonly Action[], from = initial): SearchResultsState =>
  actions.reduce(requestSearchResultsReducer, from);

const query = (startDate: string): SearchMeta => ({ productType: 'SHOW', startDate, endDate: startDate });
const [first, second] = [query('2027-03-05'), query('2027-03-06')];
const forThree: SearchMeta = { ...first, roomInfo: [{}, {}, {}] };
/** Word for word the query that results are held with. */
const firstAsHeld = { ...first, merchListName: undefined };
const request = (meta: SearchMeta) => ({ type: CONSTANTS.GET_SEARCH_RESULTS, meta });
const start = (meta: SearchMeta) => phases.start(request(meta));
const found = (meta: SearchMeta, ...ids: number[]) => {
  const orderItems = ids.map((id) => ({ '@ProductId': id }));
  return phases.next(request(meta), { orderItems, query: { ...meta, merchListName: undefined } });
};
const nothing = (meta: SearchMeta) => phases.next(request(meta), { query: meta });
const failed = (meta: SearchMeta, text = 'Bad server response') => phases.throw(request(meta), new Error(text));
const page = (meta: SearchMeta): SearchMeta => ({ ...meta, backgroundPage: 1 });

test.each<[string, Action[], string, number[]]>([
  ['a response', [start(first), found(first, 1)], 'complete', [1]],
  ['a response without a hit', [start(first), found(first, 1), start(second), found(second)], 'complete', []],
  ['the response of an earlier search', [start(first), start(second), found(first, 1)], 'processing', []],
  ['responses in the wrong order', [start(first), start(second), found(second, 2), found(first, 1)], 'complete', [2]],
  [
    'a return to the held results while others are on their way',
    [start(first), found(first, 1), start(second), start(firstAsHeld), found(second, 2), found(firstAsHeld, 1)],
    'complete',
    [1],
  ],
  [
    'a return to the held results after a failure',
    [start(first), found(first, 1), start(second), failed(second), start(firstAsHeld), found(firstAsHeld, 1)],
    'complete',
    [1],
  ],
  ['no service', [start(first), failed(first, 'Failed to fetch')], 'networkError', []],
  ['a refusal after a response', [start(first), found(first, 1), start(second), failed(second)], 'error', [1]],
  ['a response without rows', [start(first), nothing(first)], 'error', []],
  [
    'the late failure of an earlier search',
    [start(first), start(second), found(second, 2), failed(first)],
    'complete',
    [2],
  ],
  [
    'the late emptiness of an earlier search',
    [start(first), start(second), found(second, 2), nothing(first)],
    'complete',
    [2],
  ],
  ['a further page', [start(first), found(first, 1), found(page(first), 1, 2)], 'complete', [1, 2]],
  [
    'a page of an earlier search',
    [start(first), found(first, 1), start(second), found(page(first), 1, 2)],
    'processing',
    [1],
  ],
  [
    'the late response of a search for fewer rooms',
    [start(first), start(forThree), found(forThree, 3), found(first, 1)],
    'complete',
    [3],
  ],
  ['the late failure of a search for fewer rooms', [start(first), start(forThree), failed(first)], 'processing', []],
])('results after %s', (_, actions, fetchState, ids) => {
  const state = reduceAll(actions);
  expect([state.fetchState, state.items.map((item) => item['@ProductId'])]).toEqual([fetchState, ids]);
});

const filter = (text: string): FilterEntry => {
  const [category = '', id = ''] = text.replace('-', '').split(' ');
  return { id, category, checked: !text.startsWith('-') };
};
const change = (text: string, productType = 'SHOW') =>
  setFilterSearchResults({ filters: text.split(', ').map(filter), productType });
const shown = ({ filters }: SearchResultsState, productType = 'SHOW') =>
  filters[productType]?.map(({ id, category, checked }) => `${checked ? '' : '-'}${category} ${id}`).join(', ');

test.each([
  ['a choice takes the place of "any"', 'SHOWCATEGORIES 263', 'SHOWPRICES any, SHOWCATEGORIES 263'],
  [
    '"any" takes back the choices of its category',
    'SHOWCATEGORIES 263, SHOWCATEGORIES any',
    'SHOWPRICES any, -SHOWCATEGORIES 263, SHOWCATEGORIES any',
  ],
  [
    'without a choice left, "any" is back',
    'SHOWCATEGORIES 263, -SHOWCATEGORIES 263',
    'SHOWPRICES any, -SHOWCATEGORIES 263, SHOWCATEGORIES any',
  ],
  ['"any" cannot be unchecked', '-SHOWPRICES any', 'SHOWPRICES any, SHOWCATEGORIES any'],
])('filters: %s', (_, changes, expected) => {
  expect(shown(reduceAll([change(changes)]))).toBe(expected);
});

test('filters are cleared by category, by product type, or all', () => {
  const productType = 'SHOW';
  const chosen = reduceAll([change('SHOWPRICES 0to55, SHOWCATEGORIES 263'), change('GUESTRATING 5stars', 'CLUB')]);
  const categories = ['SHOWCATEGORIES'];
  expect(shown(reduceAll([clearCategoryFilters({ categories, productType })], chosen))).toBe('SHOWPRICES 0to55');
  const cleared = reduceAll([clearFilters({ productType })], chosen);
  expect([shown(cleared), shown(cleared, 'CLUB')]).toEqual([
    'SHOWPRICES any, SHOWCATEGORIES any',
    'GUESTRATING 5stars',
  ]);
  expect(reduceAll([clearAllFilters()], chosen).filters).toEqual(initial.filters);
});

test('sort, category and day are kept until another one is chosen', () => {
  const selectedDate = new OrbelDate(2027, 2, 5);
  const state = reduceAll([
    setSearchParams({ sortId: 'price' }),
    setSearchParams({ filterId: 263 }),
    setFilterSingleDaySearchResults({ selectedDate }),
    setMemberDealsSignUp({ memberDeal: true }),
    setMemberDealsSignUp({ memberDeal: false }),
  ]);
  const kept = { sortId: 'price', filterId: 263, selectedDate: selectedDate.getTime(), memberDeal: true };
  expect(state).toMatchObject(kept);
  expect(reduceAll([setSearchParams({ sortId: 'price', filterId: 263 })], state)).toBe(state);
});

test.each<[string, () => unknown]>([
  ['Undefined sortId or filterId in payload', () => setSearchParams({})],
  // @ts-expect-error a name is no id
  ['Unknown sortId: Popular', () => setSearchParams({ sortId: 'Popular' })],
  // @ts-expect-error the category is missing
  ['filter does not have either a id or a category', () => setFilterSearchResults({ filters: [{ id: 'any' }] })],
  ['Unknown id: 7 & unknown category: SHOWPRICES', () => change('SHOWPRICES 7')],
  ['Unknown id: any & unknown category: NONE', () => change('NONE any')],
])('refuses a choice that nobody could make: %s', (complaint, make) => {
  expect(make).toThrow(new TypeError(complaint));
});
