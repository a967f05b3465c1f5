/*
 * Turns a small table of names, facts and descriptions into the restaurant listings of the
 * catalogue. What the table leaves out mostly follows from an entry's place in it, such as the id,
 * weight, venue, picture and reviews. Only the first restaurant gets a schedule and a ticket type;
 * the others are shown but not sold.
 */
import { venues } from '@/core/config/marketData';
import type { Listing } from '../products';
import { everyDay } from '../time';
import { addressOf, pick, picture, reviewsAt } from './city/pick';

/**
 * Names for the opening hours. The booking schedule has its weekdays as numbers and takes
 * `everyDay` instead.
 */
const openDaily = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

interface Facts {
  area: string;
  /**
   * Leaves out the ids in `prices`, which are added when the listing is built: Altura Rooftop ends
   * up with 1420, 1430, 1440 and 1441.
   */
  categories: readonly number[];
  /** What its price categories say, by their ids. */
  prices: Readonly<Record<number, string>>;
}

/**
 * The order counts: a restaurant put in front shifts the ids of all others and takes over the
 * bookable place.
 */
const texts: Readonly<Record<string, readonly [facts: Facts, description: string]>> = {
  'Altura Rooftop': [
    { area: 'Old Town', categories: [1420, 1430], prices: { 1440: '$35', 1441: '$60' } },
    'Steaks, candles and the whole city below your table. The wind turns at nine, so take the seat with the back to the bar.',
  ],
  'Omakase Twelve': [
    { area: 'Lakeside', categories: [1421, 1431], prices: { 1440: '$25' } },
    'Twelve seats, twelve courses, and no menu. The fish arrives by plane in the afternoon and is gone by ten.',
  ],
  'Ember &amp; Oak': [
    { area: 'Market District', categories: [1423, 1431], prices: { 1440: '$15' } },
    'All of it has been over the fire, the salad too. Come hungry and wear something that you can wash.',
  ],
  'Patio Luz': [
    { area: 'Canyon Rd', categories: [1422], prices: { 1442: '$12' } },
    'One long table under a hundred bulbs, where strangers pass the salsa. Doña Luz decides when you have had enough.',
  ],
  'The Second Breakfast': [
    { area: 'Old Town', categories: [1423], prices: { 1442: '$14' } },
    'Pancakes until midnight, in booths that were saved from a train. The coffee is bottomless, and so is the jukebox.',
  ],
  'Cantina del Faro': [
    { area: 'Lakeside', categories: [1422, 1430], prices: { 1440: '$18', 1441: '$32' } },
    'Fish tacos beside a lighthouse that has never seen a ship. Its lamp goes on when the kitchen is ready for you.',
  ],
};

/**
 * The sixth entry has place 5, which gives id 606, weight 6, `venues[20]` and picture 2 (5 % 4 +
 * 1). Place 0 is falsy, so the first entry takes the bookable branch. Its ticket type 6011 is
 * written out, not derived from 601.
 */
export const restaurants: readonly Listing[] = Object.entries(texts).map(
  ([name, [{ area, categories, prices }, description]], place) => ({
    id: 601 + place,
    type: 'RESTAURANT',
    name,
    weight: 1 + place,
    venue: venues[place * 4],
    area,
    address: addressOf(name),
    description,
    details: { 'Price Range': pick(['$$$', '$$$', '$$', '$'], place), 'Kid Friendly': 'Yes', 'Has Bar': 'Yes' },
    categories: [...categories, ...Object.keys(prices).map(Number)],
    categoryTexts: prices,
    pictures: [picture('restaurant', (place % 4) + 1)],
    reviews: reviewsAt(place + 11),
    hours: openDaily.map((weekday) => ({ weekday, open: '17:00', close: '23:00' })),
    // Tables can be booked through one provider alone.
    ...(place
      ? { unsellable: true, skus: [] }
      : {
          provider: 'OpenTable',
          schedule: { rules: [{ weekdays: everyDay, times: ['17:30', '18:30', '19:30', '20:30'] }] },
          skus: [{ id: 6011, name: 'Table', price: 0, capacity: 12 }],
        }),
  }),
);
