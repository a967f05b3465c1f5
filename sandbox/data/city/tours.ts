import { tourAreas } from '@/core/config/marketData';
import type { Listing } from '../../products';
import { everyDay } from '../../time';
import { tourTerms } from '../terms';
import { addressOf, pick, pictures, reviewsAt } from './pick';

type Vehicle = readonly [name: string, category: number];

const bus: Vehicle = ['Bus', 904];
const suv: Vehicle = ['SUV', 910];

interface Facts {
  /** Number of the main picture. */
  picture: number;
  vehicle: Vehicle;
  times: readonly string[];
  hours: number;
  price: number;
}

const texts: Readonly<Record<string, readonly [facts: Facts, description: string]>> = {
  'Sunrise on the Canyon Rim': [
    { picture: 1, vehicle: bus, times: ['03:30'], hours: 9, price: 119 },
    'It is cold, it is dark, and then the whole canyon turns red. Coffee is served at the exact moment.',
  ],
  'Canyon by Helicopter': [
    { picture: 2, vehicle: ['Helicopter', 905], times: ['09:00', '14:00'], hours: 4, price: 449 },
    'Twelve minutes in, the ground simply ends. You land on a ledge that no trail has ever found.',
  ],
  'Balloons at Dawn': [
    { picture: 3, vehicle: suv, times: ['05:00'], hours: 5, price: 299 },
    'You help with the ropes, and then nobody says anything for an hour. Where you land is up to the wind, and the car finds you.',
  ],
  'Dune Buggy Adventure': [
    { picture: 4, vehicle: ['ATV', 902], times: ['08:00', '16:30'], hours: 3, price: 179 },
    'Follow the guide over the first dune, and your own ideas over the rest. You will find sand for days.',
  ],
  'Green River Kayak Day': [
    { picture: 5, vehicle: ['Boat', 903], times: ['07:30'], hours: 8, price: 149 },
    'Eleven quiet miles between walls of rock, with two beaches that only paddlers know. Beginners are fine, sunscreen is a must.',
  ],
  'Stargazing Camp': [
    { picture: 6, vehicle: suv, times: ['18:00'], hours: 6, price: 95 },
    'An astronomer, three telescopes and chili over the fire. In August you watch the meteors lying down.',
  ],
  'Stone Arch Hike': [
    { picture: 7, vehicle: bus, times: ['06:30'], hours: 7, price: 89 },
    'Four miles there, under the arch, and four miles back. The guide carries the water and knows where the shade is at noon.',
  ],
  'City Lights by Open Bus': [
    { picture: 8, vehicle: bus, times: ['19:30', '21:30'], hours: 2, price: 39 },
    'The upper deck, the warm air, and a driver who used to be a stand-up comedian. Hop off wherever it smells good.',
  ],
  'Ghost Towns and Silver': [
    { picture: 1, vehicle: ['Horse', 906], times: ['07:00'], hours: 10, price: 135 },
    'Three towns, one of them with an inhabitant. He sells lemonade, and has the only key to the mine.',
  ],
  'White Water Before Lunch': [
    { picture: 5, vehicle: ['Raft', 909], times: ['06:00'], hours: 6, price: 165 },
    'Nine rapids, the last of them called Grandmother. Dry clothes are waiting, and so are pancakes.',
  ],
  'Fast Lap at Dry Lake': [
    { picture: 4, vehicle: ['Race Car', 908], times: ['10:00', '13:30'], hours: 3, price: 329 },
    'Six laps at the wheel, two beside somebody who can really drive. The second ones are quieter than you would think.',
  ],
  'Four Canyons by Airplane': [
    { picture: 2, vehicle: ['Airplane', 901], times: ['08:30', '12:30'], hours: 3, price: 259 },
    'Everybody has a window, and the pilot takes the bends that helicopters are not allowed to. Sit on the left.',
  ],
  'Sunset at the Arch by Limousine': [
    { picture: 7, vehicle: ['Limousine', 907], times: ['16:00'], hours: 5, price: 210 },
    'A long white car on a long red road, and a table for your party under the arch. The driver plays the cello, if asked.',
  ],
  'Inside the Copper Dam': [
    { picture: 5, vehicle: bus, times: ['09:30', '13:00'], hours: 5, price: 59 },
    'Down 53 stories, through a door that weighs a ton, to where the river hums. Engineers cry here, and children press buttons.',
  ],
};

export const cityTours: readonly Listing[] = Object.entries(texts).map(([name, [facts, description]], place) => {
  const id = 310 + place;
  const { picture, times, hours, price } = facts;
  const [vehicle, transportation] = facts.vehicle;
  const destination = pick(tourAreas, place);
  return {
    id,
    type: 'TOUR',
    name,
    weight: 10 + place,
    area: destination.label,
    provider: pick(['Slow Road Tours', 'Red Kite Aviation', 'Juniper &amp; Sons'], place),
    address: addressOf(name),
    description,
    details: {
      'Tour length': String(hours * 60),
      'Transportation type': vehicle,
      Locations: destination.label,
      Location: destination.label,
      'Meals included': pick(['Lunch', 'N/A', 'Breakfast and snacks'], place),
    },
    categories: [destination.value, pick([891, 890], place), transportation],
    pictures: pictures('tour', 8, picture),
    reviews: reviewsAt(place + 2),
    ordersToday: (place * 7) % 15,
    lastPurchaseMinutes: pick([75, undefined, 260], place),
    schedule: { rules: [{ weekdays: pick([everyDay, [1, 3, 5, 6], [5, 6, 7]], place), times }] },
    minutes: hours * 60,
    demand: 0.55,
    promotions:
      place % 4 ? undefined : [{ id: `P${id}`, name: 'Book early', type: 'DISCOUNT', terms: ['While places last.'] }],
    pickups: { 'The Arch': 45, 'The Marlow': 30, 'Hotel Paloma': 15 },
    terms: tourTerms,
    skus: [
      { id: id * 10 + 1, name: 'Adult', price, basePrice: place % 4 ? undefined : Math.round(price * 1.2) },
      ...(price < 150
        ? [{ id: id * 10 + 2, name: 'Child, 5 to 12', price: Math.round(price * 0.6), childRate: true }]
        : []),
    ].map((sku) => ({
      ...sku,
      fee: 10,
      capacity: 24,
      tickets: 'code',
      notes: `${hours} hours, with pick-up at your hotel.`,
    })),
  };
});
