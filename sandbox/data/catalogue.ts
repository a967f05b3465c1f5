import type { Listing, Product } from '../products';
import type { State } from '../state';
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

/**
 * Products with low numbers are made for a purpose, and stay as they are; the rest makes a city of them.
 *
 * - Shows: 101 seats at six prices, two films; 102 adult and child, tickets at the box office; 103 eleven odd seats and a
 *   balcony; 104 begins in six weeks; 105 not sold any more; 106 sold out; 107 dearer in the cart; 108 gone in the cart;
 *   109 four ticket types without seats, of which one is scarce and one sold out; 122 three thousand seats.
 * - Hotels: 201 three rooms with options, resort fee and member price; 202 named after the booking; 203 gone in the cart,
 *   or sold out; 204 sponsored; 205 at the top of the list.
 * - Tours: 301 wants the weight of every guest; 302 a child's price, sales end at 9:30.
 * - Attractions: 401 good all day; 402 tickets on a page; 411 picked up at a counter; 421 without a price.
 */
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
