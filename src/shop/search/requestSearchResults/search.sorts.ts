import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { sortNames, type SortId } from '@/core/config/sortNames';
import { orbelDateFromServerString } from '@/core/dates';
import { isObject } from '@/core/util/isRecord';
import type { SearchResultItem } from './search.types';

/*
 * How lists are ordered: the sorts that a shopper can choose for search results, and the comparators of every other list.
 */

type Compare = (a: unknown, b: unknown) => number;

export interface SortField {
  /** The member to compare; without one, the compared values themselves. */
  id?: string;
  descending?: boolean;
  transformer?: (record: unknown, id?: string) => unknown;
  /** Kept here once it has been built. */
  compareFn?: Compare;
}

export interface SortDefinition {
  name: string;
  fields: SortField[];
  compareFn?: Compare;
}

// The sorts of search results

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

/** Always the same comparator for a sort. Whole lists are sorted faster by `sortRows`. */
export const getCompareFn = (sortId: SortId): Compare => {
  const definition = sortDefinitions[sortId];
  return (definition.compareFn ??= compareByFieldsFnFactory(definition.fields));
};

/**
 * The rows in the order of a sort. The values to compare are read once from each row, not at each comparison: phones run
 * the app without a just-in-time compiler, where that halves the time of a long list.
 */
export const sortRows = <Row extends object>(rows: readonly Row[], sortId: SortId): Row[] => {
  const keys = sortDefinitions[sortId].fields.map(({ id, descending, transformer = standardTransformer }) => ({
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

// Comparators. Each gives -1, 0 or 1.

/** Numbers by their size, texts by their letters; what is neither less nor greater counts as equal. */
export const standardCompareFn: Compare = (a, b) => {
  if (a === undefined || a === null || b === undefined || b === null) return 0;
  if (a < b) return -1;
  return a > b ? 1 : 0;
};

/** "9" before "10": by number where both are one, else as they stand. */
export const numberCastComparator: Compare = (a, b) => {
  const [first, second] = [Number(a), Number(b)];
  return Number.isNaN(first) || Number.isNaN(second) ? standardCompareFn(a, b) : standardCompareFn(first, second);
};

/** By the first difference. A list goes before one that it is the beginning of. */
export const arrayCompareFn = (a: readonly unknown[], b: readonly unknown[]): number => {
  const end = Math.min(a.length, b.length);
  let i = 0;
  while (i < end && a[i] === b[i]) i++;
  if (i === a.length && i === b.length) return 0;
  return standardCompareFn(a[i], b[i]) || (a.length < b.length ? -1 : 1);
};

/** Compares one member of two records. */
export const compareFnFactory = ({ id, descending, transformer = standardTransformer }: SortField): Compare => {
  const direction = descending ? -1 : 1;
  return (x, y) => compareValues(transformer(x, id), transformer(y, id), direction);
};

/** What is missing or an empty list goes last, in either direction. */
const compareValues = (a: unknown, b: unknown, direction: number): number => {
  if (isMissing(a) || isMissing(b)) return Number(isMissing(a)) - Number(isMissing(b));
  if (!Array.isArray(a) || !Array.isArray(b)) return direction * standardCompareFn(a, b);
  if (a.length === 0 || b.length === 0) return Number(a.length === 0) - Number(b.length === 0);
  return direction * arrayCompareFn(a, b);
};

const isMissing = (value: unknown): boolean => value === undefined || value === null;

/** By the first field that tells two records apart. */
export const compareByFieldsFnFactory =
  (fields: SortField[]): Compare =>
  (x, y) => {
    for (const field of fields) {
      field.compareFn ??= compareFnFactory(field);
      const order = field.compareFn(x, y);
      if (order !== 0) return order;
    }
    return 0;
  };

const standardTransformer = (record: unknown, id?: string): unknown => {
  const value = id === undefined ? record : isObject(record) ? record[id] : undefined;
  return typeof value === 'string' ? scrubbed(value) : value;
};

/** Texts are ordered as a reader would: without accents, capitals or a leading "The". */
export const scrubStringForSort = (text: string): string =>
  text.replace(/[èê]/gi, 'e').replace(/à/gi, 'a').replace(/^the /i, '').toLowerCase();

/** Every sort compares the names. Enough room for those of a few responses. */
const MOST_SCRUBBED = 5000;
const scrubbedTexts = new Map<string, string>();

const scrubbed = (text: string): string => {
  const known = scrubbedTexts.get(text);
  if (known !== undefined) return known;
  if (scrubbedTexts.size >= MOST_SCRUBBED) scrubbedTexts.clear();
  const result = scrubStringForSort(text);
  scrubbedTexts.set(text, result);
  return result;
};

// Lists

/** A list of categories as the service ranks them; nothing for what is no list. */
export const sortArrayByRank = <Ranked extends { '@Rank'?: Id }>(
  list: readonly Ranked[] | null | undefined,
): Ranked[] | undefined =>
  Array.isArray(list) ? [...list].sort((a, b) => standardCompareFn(Number(a['@Rank']), Number(b['@Rank']))) : undefined;

const closingTypes: readonly unknown[] = [PRODUCT_TYPE.TRIP_INSURANCE, PRODUCT_TYPE.MERCHANDISE];
const isClosing = (item: OrderItem) => closingTypes.includes(item['@ProductTypeCode']);

const byName = compareFnFactory({ id: '@ProductName' });
const startOf = ({ StartDate }: OrderItem) => (StartDate ? orbelDateFromServerString(StartDate).getTime() : undefined);
const byTime = compareFnFactory({});

/**
 * The order in which the cart's items are shown and numbered: by start, and after them insurances and merchandise by
 * name. Forms name a traveler by the item's place in it.
 */
export const cartItemsSortFn = (a: OrderItem, b: OrderItem): number => {
  if (isClosing(a) !== isClosing(b)) return isClosing(a) ? 1 : -1;
  return isClosing(a) ? byName(a, b) : byTime(startOf(a), startOf(b));
};

export const sortCartItemsForDisplay = (items: readonly OrderItem[]): OrderItem[] => {
  if (!Array.isArray(items)) throw new Error('cartItems is not an array');
  return [...items].sort(cartItemsSortFn);
};
