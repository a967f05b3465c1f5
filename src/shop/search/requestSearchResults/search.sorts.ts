import { type SortId, sortNames } from '@/core/config/sortNames';
import {
  type Compare,
  compareByFieldsFnFactory,
  compareValues,
  type SortField,
  sortValueOf,
} from '@/core/util/compare';
import type { SearchResultItem } from './search.types';

/*
 * The sorts that a shopper can choose for search results.
 */

export interface SortDefinition {
  name: string;
  fields: SortField[];
  compareFn?: Compare;
}

type SortKey = keyof SearchResultItem;

/** Keys in the order in which they count, with "-" for a descending one. What can be bought always comes first. */
const sort = (id: SortId, ...keys: (SortKey | `-${SortKey}`)[]): SortDefinition => ({
  name: sortNames[id],
  fields: ['-Sellable', ...keys].map((key) => ({ id: key.replace('-', ''), descending: key.startsWith('-') })),
});

export const sortDefinitions: Readonly<Record<SortId, SortDefinition>> = {
  popular: sort('popular', 'DailyWeight', 'ProductName'),
  'price-no-title': sort('price-no-title', 'Price', 'ProductName'),
  priceWWWLowToHigh: sort('priceWWWLowToHigh', 'Price', 'ProductName'),
  priceWWWHighToLow: sort('priceWWWHighToLow', '-Price', 'ProductName'),
  price: sort('price', 'Price', 'ProductName'),
  'price-high-to-low': sort('price-high-to-low', '-Price', 'ProductName'),
  name: sort('name', 'ProductName', 'Price'),
  'hotel-name': sort('hotel-name', 'ProductName', 'Price'),
  location: sort('location', 'PropertyName', 'ProductName'),
  genre: sort('genre', 'ProductCategories', 'ProductName'),
  'customer-rating': sort('customer-rating', '-MeetsReviewThreshold', '-CustomerRating', 'ProductName'),
  'star-rating': sort('star-rating', '-Rating', 'ProductName'),
  vibe: sort('vibe', 'Vibe', 'ProductName'),
  'transportation-type': sort('transportation-type', 'TransportationType', 'ProductName'),
  'tour-location': sort('tour-location', 'Locations', 'ProductName'),
  cuisine: sort('cuisine', 'Cuisine', 'ProductName'),
  'price-range': sort('price-range', 'PriceRange', 'ProductName'),
};

export const isSortId = (id: unknown): id is SortId => typeof id === 'string' && Object.hasOwn(sortDefinitions, id);

/** Sort ids by the names under which links and snippets still know them. */
export const oldSorts: Readonly<Record<string, SortId>> = {
  Popular: 'popular',
  'Price - Low to High': 'price',
  'Price - High to Low': 'price-high-to-low',
  Name: 'name',
  Location: 'location',
  Genre: 'genre',
  'Customer Rating': 'customer-rating',
  Vibe: 'vibe',
  'Transportation Type': 'transportation-type',
  'Tour Location': 'tour-location',
};

/** Always the same comparator for a sort. Whole lists are sorted faster by `sortRows`. @public */
export const getCompareFn = (sortId: SortId): Compare => {
  const definition = sortDefinitions[sortId];
  return (definition.compareFn ??= compareByFieldsFnFactory(definition.fields));
};

/**
 * The rows in the order of a sort. The values to compare are read once from each row, not at each comparison: phones run
 * the app without a just-in-time compiler, where that halves the time of a long list.
 */
export const sortRows = <Row extends object>(rows: readonly Row[], sortId: SortId): Row[] => {
  const keys = sortDefinitions[sortId].fields.map(({ id, descending, transformer = sortValueOf }) => ({
    values: rows.map((row) => transformer(row, id)),
    direction: descending ? -1 : 1,
  }));
  const compare = (a: number, b: number): number => {
    for (const { values, direction } of keys) {
      const order = compareValues(values[a], values[b], direction);
      if (order !== 0) return order;
    }
    return 0;
  };
  return [...rows.keys()].sort(compare).flatMap((place) => rows[place] ?? []);
};
