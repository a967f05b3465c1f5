import type { Listing, Product, State } from '../state';
import { attractions } from './attractions';
import { categories, categoryGroups } from './categories';
import { filler } from './filler';
import { hotels } from './hotels';
import { others } from './others';
import { shows } from './shows';
import { tours } from './tours';

const listings: readonly Listing[] = [...shows, ...hotels, ...tours, ...attractions, ...others, ...filler];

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
