import { type hotelAreas, hotelOperators } from '@/core/config/marketData';
import type { Listing, Promotion, Sku } from '../../products';
import { amenityCategories, amenityDetails, roomOptions } from '../hotels';
import { stayTerms } from '../terms';
import { addressOf, pick, picture, reviewsAt } from './pick';

interface Facts {
  /** Number of the main picture. */
  picture: number;
  area: (typeof hotelAreas)[number]['label'];
  stars: number;
  /** Of the simplest room. */
  price: number;
  /** What one sees from the best rooms. */
  view: string;
}

const texts: Readonly<Record<string, readonly [facts: Facts, description: string]>> = {
  'The Solana': [
    { picture: 1, area: 'On The Strip', stars: 4.5, price: 245, view: 'the fountains' },
    'Every evening at seven the fountains play, and the whole lobby stops to look. Four theaters are under the same roof.',
  ],
  'Twin Palms Towers': [
    { picture: 2, area: 'On The Strip', stars: 4, price: 189, view: 'the glass bridge' },
    'Two towers, and a glass bridge between them that half the guests refuse to cross. The other half has breakfast on it.',
  ],
  'Terrace Gardens Resort': [
    { picture: 3, area: 'Off Strip', stars: 4, price: 169, view: 'your own terrace' },
    'Every room has a garden, and every garden has somebody who waters it. The pyramid is cool in August, which was the idea.',
  ],
  'The Arch': [
    { picture: 4, area: 'On The Strip', stars: 4.5, price: 229, view: 'the Strip on both sides' },
    'You drive through it before you check into it. The suites at the very top sway a little, and they say so when you book.',
  ],
  'Corona Beach Club Hotel': [
    { picture: 5, area: 'On The Strip', stars: 4, price: 209, view: 'the wave pool' },
    'A beach two hundred miles from the sea, with waves on the hour. Towels are never counted here.',
  ],
  'The Sail': [
    { picture: 6, area: 'Lakeside', stars: 5, price: 310, view: 'the lake at sunset' },
    'The elevator needs forty seconds to the roof, and the bar up there needs no lights. Ask for a room on the lake side.',
  ],
  'The Grand Alameda': [
    { picture: 7, area: 'Old Town', stars: 4, price: 149, view: 'the old reservoir' },
    'The oldest big hotel in town still has a doorman called Ernesto. Its rooms were made larger in spring, two out of three at a time.',
  ],
  'The Marlow': [
    { picture: 8, area: 'On The Strip', stars: 4.5, price: 199, view: 'the theater district' },
    'Green tiles, brass and a library bar where phones stay in pockets. The late checkout is as late as you like on Sundays.',
  ],
  'Casa Adobe': [
    { picture: 9, area: 'Canyon Rd', stars: 3.5, price: 139, view: 'the cactus garden' },
    'Thick walls, low doors and a hundred and ten cacti, all of them named. There is no television, and nobody has asked for one.',
  ],
  'Palace of the Four Winds': [
    { picture: 10, area: 'On The Strip', stars: 5, price: 420, view: 'the golden domes' },
    'Onion domes, marble and a carpet that takes two people a day to brush. Children get a map, and need it.',
  ],
  'Copper Hill Lodge': [
    { picture: 11, area: 'North Hills', stars: 3, price: 109, view: 'Copper Hill' },
    'Half an hour out of town the stars begin. Rooms look at the hills and the road looks at nothing, so bring all that you need.',
  ],
  'Starlite Motor Hotel': [
    { picture: 12, area: 'Off Strip', stars: 2, price: 69, view: 'the neon sign' },
    'Park in front of your own door, as people did in 1958. The sign can be seen from planes, and the ice machine is famous.',
  ],
  'Agave House': [
    { picture: 9, area: 'Old Town', stars: 4, price: 165, view: 'the courtyard' },
    'Nine rooms around a courtyard, and a cook who wants to know at breakfast what you would like for dinner.',
  ],
  'Amber Court': [
    { picture: 8, area: 'Convention Center', stars: 2.5, price: 84, view: 'Convention Park' },
    'Plain, clean and two minutes from the convention hall. They iron shirts until midnight.',
  ],
  'Aurelia Tower': [
    { picture: 2, area: 'Airport', stars: 3.5, price: 119, view: 'the airport lights' },
    'Fifty-two floors of apartments with kitchens that people really use. There is a market on the ground floor.',
  ],
  'Bellweather Inn': [
    { picture: 12, area: 'South Valley', stars: 3, price: 99, view: 'the orchard' },
    'The rooms are small, and the porch is as long as the house. Rocking chairs can’t be reserved, whatever the neighbors tell you.',
  ],
  'Blue Heron Landing': [
    { picture: 5, area: 'Lakeside', stars: 3.5, price: 129, view: 'the reeds' },
    'Canoes lie in front of the door and are yours. Herons walk across the lawn as if they had booked it.',
  ],
  'Cactus Wren Lodge': [
    { picture: 11, area: 'Canyon Rd', stars: 1.5, price: 79, view: 'the dry river' },
    'Eleven cabins under old cottonwoods, and birds that start at five. Earplugs are at the front desk.',
  ],
  'Halcyon Suites': [
    { picture: 7, area: 'South Valley', stars: 3, price: 95, view: 'the southern valley' },
    'Built for those who stay for a month, and good for those who stay for a night.',
  ],
  'Hotel Paloma': [
    { picture: 9, area: 'Old Town', stars: 3, price: 89, view: 'the plaza' },
    'A pink house with a mariachi on the stairs on Saturdays. Light sleepers ask for the second floor, at the back.',
  ],
};

const roomPicture = (number: number) => picture('hotel', ((number - 1) % 12) + 1).replace('.jpg', '-room.jpg');

const beds = ['One king bed', 'Two queen beds', 'A king bed and a sofa bed', 'One queen bed'] as const;

const rooms = (id: number, place: number, { picture: main, price, view }: Facts): Omit<Sku, 'productId'>[] => {
  const kinds = [
    { name: `${pick(['Classic', 'Garden', 'Courtyard'], place)} Room`, price, basePrice: price + 20, size: 280 },
    { name: 'Deluxe Room with a View', price: price + 45, size: 340, outlook: `, and ${view} in front of the window` },
    {
      name: 'Corner Suite',
      price: Math.round(price * 1.9),
      size: 610,
      outlook: `, a living room, and ${view} from the bath`,
    },
  ];
  return kinds
    .slice(0, 2 + (place % 2))
    .map(({ size, outlook = '', ...kind }, index) => ({
      ...kind,
      id: id * 10 + index + 1,
      description: `${pick(beds, place + index)} on ${size + 10 * (place % 7)} square feet${outlook}.`,
      picture: roomPicture(main + 5 * index),
      capacity: [60, 20, 6][index],
      tax: Math.round(kind.price * 0.13),
      maxGuests: 4,
      extraPerson: 20,
    }))
    .map((room) => ({ ...room, options: roomOptions(room.description) }));
};

const deals: readonly Omit<Promotion, 'id'>[] = [
  { name: 'Third night half price', type: 'DISCOUNT', text: 'Stay for three nights and pay for two and a half.' },
  { name: '20% off plus $30 to eat', type: 'BONUS', text: 'The credit is good in every restaurant of the house.' },
  { name: 'Breakfast for two', type: 'VALUE_ADD', text: 'Every morning, until eleven.' },
  { name: 'Late checkout on Sundays', type: 'CUSTOM', text: 'Keep your room until 4 PM.' },
];

export const cityHotels: readonly Listing[] = Object.entries(texts).map(([name, [facts, description]], place) => {
  const id = 210 + place;
  const details = amenityDetails(Math.round(2 * facts.stars), place);
  const deal = place % 3 === 1 ? deals[((place - 1) / 3) % deals.length] : undefined;
  return {
    id,
    type: 'HOTEL',
    name,
    weight: 30 + place,
    area: facts.area,
    provider: place % 3 ? undefined : `${hotelOperators[(place / 3) % 2]?.label} Resorts`,
    address: addressOf(name),
    description,
    details,
    categories: amenityCategories(details),
    pictures: [picture('hotel', facts.picture), roomPicture(facts.picture), roomPicture(facts.picture + 5)],
    stars: facts.stars,
    reviews: reviewsAt(place + 5),
    ordersToday: (place * 11 + 5) % 27,
    lastPurchaseMinutes: pick([35, undefined, 8, 400], place),
    demand: pick([0.5, 0.75, 0.6], place),
    resortFee: place % 4 ? undefined : { fee: 29.5, details: 'wifi, pool' },
    freeCancellationDays: place % 2 ? 3 : undefined,
    promotions: deal && [{ ...deal, id: `P${id}`, terms: ['For stays that begin this season.'] }],
    terms: stayTerms(deal?.name),
    skus: rooms(id, place, facts),
  };
});
