import type { SortId } from '@/core/config/sortNames';
import {
  arrayCompareFn,
  getCompareFn,
  numberCastComparator,
  sortArrayByRank,
  sortCartItemsForDisplay,
  sortRows,
} from './search.sorts';
import type { SearchResultItem } from './search.types';

const row = (ProductName: string, more: SearchResultItem = {}) => ({ ProductName, Sellable: true, ...more });

test.each<[string, SortId, SearchResultItem[], string]>([
  [
    'names as a reader would',
    'name',
    ['The Lion', 'Magic', 'Theatre One', 'Jazz', 'étude'].map((name) => row(name)),
    'Jazz,The Lion,Magic,Theatre One,étude',
  ],
  [
    'without a price last, and what is not sold after all others',
    'price',
    [
      row('no price'),
      row('gone', { Sellable: false, Price: 1 }),
      row('dear', { Price: 90 }),
      row('cheap', { Price: 9 }),
    ],
    'cheap,dear,no price,gone',
  ],
  [
    'without a price last, also from dear to cheap',
    'price-high-to-low',
    [row('no price'), row('cheap', { Price: 9 }), row('dear', { Price: 90 })],
    'dear,cheap,no price',
  ],
  [
    'ratings of a few after those of many',
    'customer-rating',
    [
      row('few', { CustomerRating: '4.8', MeetsReviewThreshold: false }),
      row('many', { CustomerRating: '3.9', MeetsReviewThreshold: true }),
      row('none', { CustomerRating: '', MeetsReviewThreshold: false }),
    ],
    'many,few,none',
  ],
  [
    'without a genre last',
    'genre',
    [
      row('none', { ProductCategories: [] }),
      row('b', { ProductCategories: ['Comedy', 'Magic'] }),
      row('a', { ProductCategories: ['Comedy'] }),
    ],
    'a,b,none',
  ],
  [
    'by name where nothing tells how popular they are',
    'popular',
    [row('b'), row('a'), row('top', { DailyWeight: 1 })],
    'top,a,b',
  ],
])('search results: %s', (_, sortId, rows, expected) => {
  expect(String(sortRows(rows, sortId).map(({ ProductName }) => ProductName))).toBe(expected);
  expect(rows.sort(getCompareFn(sortId))).toEqual(sortRows(rows, sortId));
});

test('comparators', () => {
  expect([numberCastComparator('10', '9'), numberCastComparator('A', 'B'), numberCastComparator('10', 'A')]).toEqual([
    1, -1, -1,
  ]);
  expect([arrayCompareFn([1, 2], [1, 2, 3]), arrayCompareFn([1, 3], [1, 2]), arrayCompareFn([1], [1])]).toEqual([
    -1, 1, 0,
  ]);
  expect(sortArrayByRank([{ '@Rank': '10' }, { '@Rank': 3 }])).toEqual([{ '@Rank': 3 }, { '@Rank': '10' }]);
  expect(sortArrayByRank(undefined)).toBeUndefined();
});

test('the cart: by start, then insurances and merchandise by name', () => {
  const items = [
    { '@ProductTypeCode': 'TRIP_INSURANCE', '@ProductName': 'Travel Protection', StartDate: '2027-03-01T00:00:00' },
    { '@ProductTypeCode': 'SHOW', '@ProductName': 'show', StartDate: '2027-03-05T19:30:00' },
    { '@ProductTypeCode': 'MERCHANDISE', '@ProductName': 'Art Print' },
    { '@ProductTypeCode': 'HOTEL', '@ProductName': 'undated' },
    { '@ProductTypeCode': 'HOTEL', '@ProductName': 'hotel', StartDate: '2027-03-03T00:00:00' },
  ] as const;
  const names = sortCartItemsForDisplay(items).map((item) => item['@ProductName']);
  expect(names).toEqual(['hotel', 'show', 'undated', 'Art Print', 'Travel Protection']);
});
