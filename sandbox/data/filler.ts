import { hotelAreas, hotelOperators, tourAreas, venues } from '@/core/config/marketData';
import type { Listing, Product } from '../state';
import { everyDay } from '../time';
import { amenityDetails, roomOptions, stayTerms } from './hotels';
import { tourTerms } from './tours';

/** The same choice for the same place in the list, so that the catalogue never changes by itself. */
const pick = <T>(choices: readonly [T, ...T[]], place: number): T => choices[place % choices.length] ?? choices[0];

const first = ['Velvet', 'Silver', 'Midnight', 'Wandering', 'Electric', 'Little', 'Northern', 'Crimson'] as const;
const second = ['Parade', 'Harbour', 'Lantern', 'Sparrow', 'Clockwork', 'Garden', 'Thunder'] as const;

/** Two words that meet only once in the first 56 names. */
const madeUp = (place: number) => `${pick(first, place)} ${pick(second, place)}`;

const picture = (kind: string, count: number, place: number) =>
  `${kind}-${String((place % count) + 1).padStart(2, '0')}.jpg`;

/** On both sides of the twenty reviews from which on a rating counts; and one product without any. */
const reviewsAt = (place: number): Product['reviews'] => {
  const count = pick([60, 21, 20, 0], place);
  return count ? { count, average: pick([4.8, 4.4, 3.9, 3.2, 2.3, 4.6, 1.6], place) } : undefined;
};

const addressAt = (place: number) => ({
  street: `${100 + place * 7} ${pick(['Grand Avenue', 'Mint Street', 'Shore Road', 'Canyon Road'], place)}`,
  postalCode: String(93501 + (place % 9)),
  latitude: 34.96 + (place % 11) / 100,
  longitude: -117.06 + (place % 13) / 100,
});

/** Pictures have names of their own; products beyond them get made-up ones. */
const nameAt = (names: readonly string[], place: number, kind = '') => names[place] ?? madeUp(place) + kind;

const showNames = [
  'Silk &amp; Ember',
  'The Last Card',
  'Neon Hearts Live',
  'Brick Wall Comedy Late Night',
  'Follies of the Night',
  'Aquaria',
  'Candlelight Piano',
  'The Floating Lady',
  'Moon Dancers',
  'Drums of Fire',
  'Golden Voices',
  'Plume',
  'Circus Incandia',
  'Look Into the Light',
  'Strings by a Thousand Candles',
  'Lumen',
];

const genres = [255, 260, 257, 259, 263, 1023, 256, 260, 1025, 257, 254, 255, 1022, 265, 256, 1306] as const;

const show = (place: number): Listing => {
  const id = 110 + place;
  const name = nameAt(showNames, place);
  const venue = venues[place % 12];
  const price = pick([34, 54.99, 72, 99.5, 128, 49, 215, 87], place);
  return {
    id,
    type: 'SHOW',
    name,
    weight: 10 + place,
    venue,
    area: pick(['On The Strip', 'Old Town', 'Off Strip'], place),
    // One place that the map cannot show.
    address: place === 20 ? undefined : addressAt(place),
    description: `${name} has played here since spring, and people come back with their friends.`,
    shortDescription: pick(
      ['An evening to remember.', 'Music, light and good company.', 'Ninety minutes of surprise.'],
      place,
    ),
    details: {
      'Venue Name': `${venue} Theatre`,
      'Property Name': venue ?? '',
      'Show Length': '90 minutes',
      'Age Restriction': '',
    },
    categories: [pick(genres, place)],
    pictures: [picture('show', 16, place), picture('show', 16, place + 5)],
    reviews: reviewsAt(place),
    ordersToday: (place * 7) % 23,
    schedule: {
      rules: [
        {
          weekdays: pick([everyDay, [2, 3, 4, 5, 6], [5, 6, 7], [1, 2, 3, 4]], place),
          times: [pick(['19:00', '20:00', '21:30'], place)],
        },
      ],
    },
    skus: [
      {
        id: id * 10 + 1,
        name: 'General admission',
        price,
        basePrice: place % 3 ? undefined : price * 1.25,
        fee: 6,
        capacity: 240,
      },
      { id: id * 10 + 2, name: 'First rows', price: price + 30, fee: 6, capacity: 60, soldBefore: (place * 11) % 61 },
    ],
  };
};

const hotelNames = venues.slice(0, 12);

const hotel = (place: number): Listing => {
  const id = 210 + place;
  const name = nameAt(hotelNames, place, ' Hotel');
  const price = pick([79, 99, 149, 189, 245, 310, 420, 129, 100], place);
  const room = picture('hotel', 12, place).replace('.jpg', '-room.jpg');
  return {
    id,
    type: 'HOTEL',
    name,
    weight: 30 + place,
    area: hotelAreas[place % hotelAreas.length]?.label,
    provider: place % 3 ? undefined : `${hotelOperators[(place / 3) % 2]?.label} Resorts`,
    address: addressAt(place + 3),
    description: `${name} keeps its doors open all night and its coffee hot all morning.`,
    shortDescription: pick(
      ['A good bed in a good place.', 'Quiet rooms, short ways.', 'A pool, a bar, a view.'],
      place,
    ),
    details: amenityDetails(place % 11),
    categories: place % 2 ? [1312] : [1313],
    pictures: [picture('hotel', 12, place), room],
    stars: pick([3, 4, 5, 2, 4.5, 3.5, 1], place),
    reviews: reviewsAt(place + 1),
    ordersToday: (place * 5) % 17,
    resortFee: place % 4 ? undefined : { fee: 29.5, details: 'wifi, pool' },
    freeCancellationDays: place % 2 ? 3 : undefined,
    terms: stayTerms,
    skus: [
      { id: id * 10 + 1, name: 'Standard room', price, basePrice: price + 20, capacity: 60, options: roomOptions },
      { id: id * 10 + 2, name: 'Corner room', price: price + 45, capacity: 20 },
    ].map((sku) => ({ ...sku, picture: room, tax: Math.round(price * 0.13), maxGuests: 4, extraPerson: 20 })),
  };
};

const tourNames = [
  'Sunrise on the Canyon Rim',
  'Canyon by Helicopter',
  'Balloons at Dawn',
  'Dune Buggy Adventure',
  'Green River Kayak Day',
  'Stargazing Camp',
  'Stone Arch Hike',
  'City Lights by Open Bus',
];

type Vehicle = readonly [name: string, category: number];

const vehicles: readonly [Vehicle, ...Vehicle[]] = [
  ['Bus', 904],
  ['Helicopter', 905],
  ['Airplane', 901],
  ['ATV', 902],
  ['Boat', 903],
  ['SUV', 910],
  ['Horse', 906],
  ['Limousine', 907],
  ['Race Car', 908],
  ['Raft', 909],
];

const tour = (place: number): Listing => {
  const id = 310 + place;
  const name = nameAt(tourNames, place, ' Trail');
  const [vehicle, transportation] = pick(vehicles, place);
  const destination = tourAreas[place % tourAreas.length];
  return {
    id,
    type: 'TOUR',
    name,
    weight: 10 + place,
    area: destination?.label,
    provider: pick(['Slow Road Tours', 'Red Kite Aviation'], place),
    address: addressAt(place + 6),
    description: `${name}: a small group, a good guide, and back in time for dinner.`,
    shortDescription: 'A day out of the city.',
    details: {
      'Tour length': String(pick([240, 390, 600], place)),
      'Transportation type': vehicle,
      Locations: destination?.label ?? '',
      Location: destination?.label ?? '',
    },
    categories: [...(destination ? [destination.value] : []), pick([890, 891], place), transportation],
    pictures: [picture('tour', 8, place), picture('tour', 8, place + 3)],
    reviews: reviewsAt(place + 2),
    ordersToday: place % 6,
    schedule: { rules: [{ weekdays: pick([everyDay, [1, 3, 5], [6, 7]], place), times: ['08:00'] }] },
    minutes: 390,
    promotions:
      place % 4 ? undefined : [{ id: `P${id}`, name: 'Book early', type: 'DISCOUNT', terms: ['While places last.'] }],
    pickupPlaces: ['The Arch - 7:15 AM', 'The Marlow - 7:30 AM'],
    terms: tourTerms,
    skus: [{ id: id * 10 + 1, name: 'Adult', price: pick([79, 149, 249, 329, 449], place), fee: 10, capacity: 24 }],
  };
};

const attractionNames = [
  'The Great Wheel',
  'Night Flight Zipline',
  'Deep Blue Tunnel',
  'The Comet Coaster',
  'Halo Observation Deck',
  'The Neon Garden',
  'Glass House Garden',
  'Free Fall Wind Tunnel',
];

const attraction = (place: number): Listing => {
  const id = 410 + place;
  const name = nameAt(attractionNames, place, ' Maze');
  return {
    id,
    type: 'ATTRACTION',
    name,
    weight: 10 + place,
    venue: venues[place % 12],
    area: pick(['On The Strip', 'Lakeside'], place),
    address: addressAt(place + 9),
    description: `${name} opens in the morning and is at its best after dark.`,
    shortDescription: 'An hour well spent.',
    details: { Location: pick(['On The Strip', 'Lakeside'], place), 'Age Restriction': '' },
    categories: [pick([1056, 1281, 1050, 1054, 1056, 1051, 1050, 1054, 1055, 1286], place)],
    pictures: [picture('attraction', 8, place), picture('attraction', 8, place + 2)],
    reviews: reviewsAt(place + 3),
    ordersToday: place % 9,
    schedule: { rules: [{ weekdays: everyDay, times: ['10:00', '14:00', '18:00'] }] },
    // One that has no price yet.
    unsellable: place === 11,
    skus:
      place === 11
        ? []
        : [{ id: id * 10 + 1, name: 'Ticket', price: pick([19, 28.5, 36, 55, 110], place), capacity: 80 }],
  };
};

const places = (count: number) => Array.from({ length: count }, (_, place) => place);

/** The rest of a city: enough of everything to scroll, to sort and to reach each filter. */
export const filler: readonly Listing[] = [
  ...places(30).map(show),
  ...places(20).map(hotel),
  ...places(12).map(tour),
  ...places(12).map(attraction),
];
