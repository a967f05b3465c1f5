import type { Product } from '@/api/types/products';
import type { SearchRow } from '@/api/types/productSummaries';
import { hotelAreas, hotelOperators, restaurantAreas, venues } from '@/core/config/marketData';
import type { PriceRange, SearchResultItem } from './search.types';

/*
 * What a shopper can filter results by. The service's own categories, such as the genres of shows, are laid over this
 * table once a response has brought them.
 */

/** A row of a search, or a product of the catalogue. */
export type FilteredItem = Pick<
  SearchResultItem,
  | 'ProductId'
  | 'ProductPriceFull'
  | 'CustomerRating'
  | 'Rating'
  | 'PropertyName'
  | 'LocatedWithin'
  | 'TransportationType'
  | 'ProductCategories'
  | 'ProductCategoryIds'
  | 'Provider'
  | 'Content'
  | 'hasPromotions'
> &
  Pick<Product, '@PropertyName'>;

export type FilterCondition = (item: FilteredItem, options?: PriceRange) => boolean;

export interface FilterOption {
  name: string;
  condition: FilterCondition;
  RE?: RegExp;
}

export type FilterTable = Readonly<Record<string, Readonly<Record<string, FilterOption>>>>;

// Conditions

export const ALWAYS_TRUE: FilterCondition = () => true;

/** From `min` to below `max`. Null, false and "" count as 0, and nothing at all passes no band. */
const band =
  (read: (item: FilteredItem) => unknown, min: number, max = Infinity): FilterCondition =>
  (item) => {
    const value = Number(read(item));
    return value >= min && value < max;
  };

const price = (item: FilteredItem) => item.ProductPriceFull;
const guestRating = (item: FilteredItem) => item.CustomerRating;
const stars = (item: FilteredItem) => item.Rating;

const priceUpTo =
  (max: number): FilterCondition =>
  (item) =>
    Number(price(item)) <= max;

const ratedAbove =
  (min: number): FilterCondition =>
  (item) =>
    Number(guestRating(item)) > min;

export const priceRangeFilterCondition: FilterCondition = (item, range) => {
  const value = Number(price(item));
  return range !== undefined && value >= range.min && value <= range.max;
};

/** What a main course costs, by the restaurant's own word; false when it gives none. */
export const restaurantPrice = ({ Content }: Pick<SearchRow, 'Content'>): number | false => {
  const entry =
    Content?.Details?.Detail?.find(({ Name }) => Name === 'Entrees from') ??
    Content?.Categories?.Category?.find((category) => category['@Name'] === 'Entrees from');
  if (!entry) return false;
  const value = 'Value' in entry ? entry.Value : undefined;
  return Number((value || entry.ShortDescription || '').replace('$', ''));
};

/** Both ends count, so that a price of exactly $15 is found under either band. */
const entreesFrom =
  (min: number, max = Infinity): FilterCondition =>
  (item) => {
    const value = Number(restaurantPrice(item));
    return value >= min && value <= max;
  };

export const restaurantHotelConditionFactory =
  (venue: string): FilterCondition =>
  (item) =>
    item.PropertyName === venue || item['@PropertyName'] === venue;

export const restaurantLocationConditionFactory =
  (area: string): FilterCondition =>
  (item) =>
    item.LocatedWithin === area || item.Content?.LocatedWithin === area;

export const hotelLocationConditionFactory =
  (area: string): FilterCondition =>
  (item) =>
    item.Content?.LocatedWithin === area;

export const providerConditionFactory =
  (code: string): FilterCondition =>
  (item) =>
    item.Provider?.Name?.toLowerCase().includes(code) ?? false;

/** Whether a product's transportation names one kind, alone or in a list. */
export const searchStringObject =
  (kind: RegExp): FilterCondition =>
  ({ TransportationType }) =>
    TransportationType !== undefined && kind.test(TransportationType);

// The table

const any = (name = 'Any') => ({ any: { name, condition: ALWAYS_TRUE } });
const priceRange = { priceRange: { name: 'Price Range', condition: priceRangeFilterCondition } };

const transportation = (name: string): FilterOption => {
  const RE = new RegExp(`(^|[\\s,])${name}(,|\\s|$)`);
  return { name, RE, condition: searchStringObject(RE) };
};

const optionsFrom = <Entry>(entries: readonly Entry[], read: (entry: Entry) => readonly [id: string, FilterOption]) =>
  Object.fromEntries(entries.map(read));

export const filterDefinitions: FilterTable = {
  SALES: {
    'special-offers': { name: 'Show tours with special offers', condition: (item) => item.hasPromotions === true },
  },
  TOURPRICES: {
    ...any(),
    upto99: { name: 'Up to $99', condition: band(price, 0, 100) },
    '100to199': { name: '$100 to $199', condition: band(price, 100, 200) },
    '200to299': { name: '$200 to $299', condition: band(price, 200, 300) },
    '300to399': { name: '$300 to $399', condition: band(price, 300, 400) },
    '400andup': { name: '$400 and up', condition: band(price, 400) },
    ...priceRange,
  },
  HOTEL: {
    ...any(),
    ...optionsFrom(venues, (name) => [name, { name, condition: restaurantHotelConditionFactory(name) }]),
  },
  LOCATION: {
    ...any(),
    ...optionsFrom(restaurantAreas, ({ label, value }) => [
      label,
      { name: label, condition: restaurantLocationConditionFactory(value) },
    ]),
  },
  RESTAURANTPRICES: {
    ...any(),
    '0to15': { name: '$15 or less', condition: entreesFrom(-Infinity, 15) },
    '15to25': { name: '$15 to $25', condition: entreesFrom(15, 25) },
    '25to35': { name: '$25 to $35', condition: entreesFrom(25, 35) },
    '35andup': { name: '$35 or more', condition: entreesFrom(35) },
    ...priceRange,
  },
  SHOWPRICES: {
    ...any(),
    '0to55': { name: '$0 - $55', condition: band(price, 0, 55) },
    '55to100': { name: '$55 - $100', condition: band(price, 55, 100) },
    '100to200': { name: '$100 - $200', condition: band(price, 100, 200) },
    '200andup': { name: '$200 and up', condition: band(price, 200) },
    ...priceRange,
  },
  ATTRACTIONPRICES: priceRange,
  HOTELPRICES: {
    ...any(),
    '100anddown': { name: 'Under $100', condition: priceUpTo(100) },
    '200anddown': { name: 'Under $200', condition: priceUpTo(200) },
    '300anddown': { name: 'Under $300', condition: priceUpTo(300) },
    '400anddown': { name: 'Under $400', condition: priceUpTo(400) },
    ...priceRange,
  },
  'Attraction type': any(),
  SHOWCATEGORIES: any('All Categories'),
  Insider: any('All Categories'),
  Cuisine: any(),
  GUESTRATING: {
    '5stars': { name: '5', condition: ratedAbove(4.5) },
    '4stars': { name: '4', condition: ratedAbove(3.5) },
    '3stars': { name: '3', condition: ratedAbove(2.5) },
    '2stars': { name: '2', condition: ratedAbove(1.5) },
    '1star': { name: '1', condition: band(guestRating, 0) },
  },
  'Ardenza Tour Areas': any('All Tour Areas'),
  LOCATIONS: any('All Locations'),
  AMENITIES: {},
  HOTEL_LOCATION: optionsFrom(hotelAreas, ({ id, label }) => [
    id,
    { name: label, condition: hotelLocationConditionFactory(label) },
  ]),
  PROVIDER: optionsFrom(hotelOperators, ({ id, label, code }) => [
    id,
    { name: label, condition: providerConditionFactory(code) },
  ]),
  STAR_RATING: {
    ...any(),
    '5stars': { name: '5', condition: (item) => Number(stars(item)) === 5 },
    '4stars': { name: '4', condition: band(stars, 4, 5) },
    '3stars': { name: '3', condition: band(stars, 3, 4) },
    '2stars': { name: '2', condition: band(stars, 2, 3) },
    '1star': { name: '1', condition: band(stars, 1, 2) },
  },
  HOTEL_GUEST_RATING: {
    ...any(),
    fourToFive: { name: '4 - 5', condition: band(guestRating, 4) },
    threeToFour: { name: '3 - 4', condition: band(guestRating, 3, 4) },
    twoToThree: { name: '2 - 3', condition: band(guestRating, 2, 3) },
    oneToTwo: { name: '1 - 2', condition: band(guestRating, 1, 2) },
    zeroToOne: { name: '0 - 1', condition: band(guestRating, 0, 1) },
  },
  TRANSPORTATION: {
    ...any(),
    airplane: transportation('Airplane'),
    atv: transportation('ATV'),
    boat: transportation('Boat'),
    bus: transportation('Bus'),
    helicopter: transportation('Helicopter'),
    horse: transportation('Horse'),
    limousine: transportation('Limousine'),
    racecar: transportation('Race Car'),
    raft: transportation('Raft'),
    suv: transportation('SUV'),
  },
  Miscellaneous: {
    HAS_FREE_PARKING: {
      name: 'Free Parking',
      condition: (item) => item.ProductCategories?.includes('Free Parking') ?? false,
    },
  },
};
