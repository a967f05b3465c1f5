import type { SortId } from '@/core/config/sortNames';
import { getCompareFn, sortRows } from './search.sorts';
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
