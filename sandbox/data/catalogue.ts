import type { Listing, Product, State } from '../state';
import { attractions } from './attractions';
import { categories, categoryGroups } from './categories';
import { cityAttractions } from './city/attractions';
import { cityHotels } from './city/hotels';
import { cityShows } from './city/shows';
import { cityTours } from './city/tours';
import { clubs } from './clubs';
import { hotels } from './hotels';
import { others } from './others';
import { restaurants } from './restaurants';
import { shows } from './shows';
import { tours } from './tours';

/** The first few have what tests and screens need to be reached by name; the rest makes a city of them. */
const listings: readonly Listing[] = [
  ...shows,
  ...hotels,
  ...tours,
  ...attractions,
  ...clubs,
  ...restaurants,
  ...others,
  ...cityShows,
  ...cityHotels,
  ...cityTours,
  ...cityAttractions,
];

const products: readonly Product[] = listings.map(({ skus, ...product }) => product);

const byId = <T extends { id: number }>(records: readonly T[]): Record<number, T> =>
  Object.fromEntries(records.map((record) => [record.id, record]));

const popular = (type: string) =>
  products
    .filter((product) => product.type === type)
    .sort((a, b) => a.weight - b.weight)
    .map(({ id }) => id);

/** Everything that is for sale, with the lists in which the seller arranges it. */
export const catalogue: Pick<State, 'products' | 'skus' | 'categories' | 'categoryGroups' | 'lists'> = {
  products: byId(products),
  skus: byId(listings.flatMap(({ id, skus }) => skus.map((sku) => ({ ...sku, productId: id })))),
  categories: byId(categories),
  categoryGroups: byId(categoryGroups),
  lists: {
    'Mobile Show Search': popular('SHOW'),
    'Control Hotel Search': popular('HOTEL'),
    azd_all_tours: popular('TOUR'),
    Mobile_Attractions_Search: popular('ATTRACTION'),
    short: [101, 102, 103],
    opaque_hotels: [202],
    'sponsoredListings.HOTEL': [204, 205],
    'guestInfo.transportation': [811],
  },
};
