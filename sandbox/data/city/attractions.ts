import { venues } from '@/core/config/marketData';
import type { Listing } from '../../products';
import { everyDay } from '../../time';
import { counterTerms, gateTerms } from '../terms';
import { addressOf, pick, pictures, reviewsAt } from './pick';

interface Facts {
  /** Number of the main picture. */
  picture: number;
  category: number;
  /** One has none yet. */
  price?: number;
}

const texts: Readonly<Record<string, readonly [facts: Facts, description: string]>> = {
  'The Great Wheel': [
    { picture: 1, category: 1056, price: 28.5 },
    'Half an hour for one turn, and the best minute is the one at the top. Cabins with a bar leave on the hour.',
  ],
  'Night Flight Zipline': [
    { picture: 2, category: 1281, price: 49 },
    'Face down and head first over eleven lanes of traffic. Your shoes fly behind you in a bag of their own.',
  ],
  'Deep Blue Tunnel': [
    { picture: 3, category: 1050, price: 36 },
    'A shark swims over your head, and it has seen better-looking people than you. Feeding is at two.',
  ],
  'The Comet Coaster': [
    { picture: 4, category: 1054, price: 24 },
    'Three loops, one of them in the dark. The photo at the end is terrible, and everybody buys it.',
  ],
  'Halo Observation Deck': [
    { picture: 5, category: 1056, price: 32 },
    'On clear days you see three states, on the others you stand in a cloud. In one corner the floor is made of glass.',
  ],
  'The Neon Garden': [
    { picture: 6, category: 1051, price: 22 },
    'Where the signs of old casinos go when they are switched off. At dusk somebody switches them on again.',
  ],
  'Glass House Garden': [
    { picture: 7, category: 1050, price: 18 },
    'Four thousand roses under one roof, in the middle of a desert. Open your umbrella when the bell rings: it rains at noon.',
  ],
  'Free Fall Wind Tunnel': [
    { picture: 8, category: 1054, price: 79 },
    'Skydiving without the plane or the height. Ten minutes of lessons, two of flying, and most people stand in line again.',
  ],
  'Museum of the Night': [
    { picture: 5, category: 1051, price: 15 },
    'Four floors about all that Ardenza has ever done after dark. It opens at five in the afternoon, naturally.',
  ],
  'Neon Targets': [
    { picture: 6, category: 1055, price: 35 },
    'An old bowling alley, pistols that shoot light, and targets that answer back. Nobody has beaten Doris from the front desk.',
  ],
  'Ardenza Explorer Pass': [
    { picture: 1, category: 1286, price: 110 },
    'Five doors, three days, one card. It pays for itself at the fourth door.',
  ],
  'House of Echoes': [
    { picture: 8, category: 1050 },
    'Eleven rooms that reply to what you say, some of them the day after. The date of the opening is still being discussed.',
  ],
};

export const cityAttractions: readonly Listing[] = Object.entries(texts).map(
  ([name, [{ picture, category, price }, description]], place) => {
    const id = 410 + place;
    const area = pick(['On The Strip', 'Lakeside', 'Old Town'], place);
    const isAtCounter = place % 3 === 1;
    return {
      id,
      type: 'ATTRACTION',
      name,
      weight: 10 + place,
      venue: pick(venues, place + 12),
      area,
      address: addressOf(name),
      description,
      details: { Location: area, 'Age Restriction': pick(['', '10', ''], place) },
      categories: [category],
      pictures: pictures('attraction', 8, picture),
      reviews: reviewsAt(place + 3),
      ordersToday: (place * 13 + 4) % 31,
      lastPurchaseMinutes: pick([20, 610, undefined], place),
      schedule: { rules: [{ weekdays: everyDay, times: ['10:00', '12:00', '14:00', '16:00', '18:00', '20:00'] }] },
      minutes: 60,
      demand: 0.5,
      unsellable: !price,
      promotions:
        place % 4 === 2
          ? [{ id: `P${id}`, name: 'Free photo', type: 'VALUE_ADD', text: 'One print for each party, at the exit.' }]
          : undefined,
      terms: isAtCounter ? counterTerms : gateTerms,
      skus: price
        ? [
            { id: id * 10 + 1, name: 'Adult', price, basePrice: place % 4 === 2 ? price + 6 : undefined, capacity: 80 },
            { id: id * 10 + 2, name: 'Child under 12', price: Math.round(price * 0.7), capacity: 40, childRate: true },
          ].map((sku) => ({
            ...sku,
            notes: isAtCounter ? 'A waiver is signed before you start.' : undefined,
            fulfillment: [isAtCounter ? 'WILL_CALL' : 'PRINT_AT_HOME'],
            tickets: isAtCounter ? undefined : 'picture',
          }))
        : [],
    };
  },
);
