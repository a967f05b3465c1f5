import { filterDefinitions } from './search.filters';
import type { FilterEntry } from './search.types';

/** What the shopper has checked, by product type. */
export type CheckedFilters = Readonly<Record<string, readonly FilterEntry[] | undefined>>;

const anyOf = (...categories: string[]): FilterEntry[] =>
  categories.map((category) => ({ id: 'any', category, checked: true }));

export const initialFilters: CheckedFilters = {
  SHOW: anyOf('SHOWPRICES', 'SHOWCATEGORIES'),
  TOUR: anyOf('TOURPRICES', 'TRANSPORTATION', 'Ardenza Tour Areas', 'LOCATIONS'),
  HOTEL: anyOf('HOTEL', 'HOTEL_GUEST_RATING', 'STAR_RATING', 'Miscellaneous'),
  ATTRACTION: anyOf('Attraction type'),
  RESTAURANT: anyOf('Cuisine', 'HOTEL', 'LOCATION', 'RESTAURANTPRICES'),
};

const isOneOf = (filter: FilterEntry, { id, category }: FilterEntry) =>
  filter.category === category && filter.id === id;

/** The filters of a product type after one of them has been checked or unchecked. */
export const applyFilter = (filters: readonly FilterEntry[], change: FilterEntry): readonly FilterEntry[] => {
  const { id, category, checked } = change;
  const others = filters.filter((filter) => filter.category !== category);
  const ofCategory = filters.filter((filter) => filter.category === category);
  if (id === 'any') {
    if (!checked) return filters;
    return [...others, ...ofCategory.map((filter) => ({ id: filter.id, category, checked: false })), change];
  }
  if (checked) return [...filters.filter((filter) => !isOneOf(filter, { id: 'any', category })), change];

  const left = [...filters.filter((filter) => !isOneOf(filter, change)), change];
  const hasChoice = left.some((filter) => filter.category === category && filter.checked);
  return hasChoice || !filterDefinitions[category]?.any ? left : [...left, { id: 'any', category, checked: true }];
};
