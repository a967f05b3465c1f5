import type { Listing } from '../products';
import { addressOf, pick, picture, reviewsAt } from './city/pick';

interface Facts {
  weekdays: readonly number[];
  /** Entry. */
  women: number;
  men: number;
  categories: readonly number[];
}

const texts: Readonly<Record<string, readonly [facts: Facts, description: string]>> = {
  Pulse: [
    { weekdays: [4, 5, 6, 7], women: 20, men: 30, categories: [1400, 1410, 1411] },
    'Two floors, two kinds of music, and a roof to get your breath back on.',
  ],
  'Lagoon Pool Club': [
    { weekdays: [5, 6, 7], women: 15, men: 25, categories: [1401, 1410] },
    'The dance floor is four feet deep and heated. Lockers are free, and so are the flamingos.',
  ],
  'Basement Nine': [
    { weekdays: [3, 4, 5, 6], women: 10, men: 10, categories: [1400, 1413] },
    'No sign, no list, no photos. Down the stairs behind the laundromat, until the bass tells you that you are there.',
  ],
  'La Rueda': [
    { weekdays: [2, 4, 6], women: 12, men: 12, categories: [1400, 1412] },
    'Lessons begin at nine, and by eleven you have changed partners six times. Leave the flip-flops at the hotel.',
  ],
  'The Velvet Elevator': [
    { weekdays: [5, 6], women: 35, men: 50, categories: [1401, 1411] },
    'It stops between the 40th and the 41st floor, and the party is in there. Jackets are required, even in July.',
  ],
  'Polaris Rooftop': [
    { weekdays: [1, 2, 3, 4, 5, 6, 7], women: 18, men: 24, categories: [1401, 1413] },
    'Blankets, slow records and all the stars that the Strip has left over. Bring somebody to talk to.',
  ],
};

export const clubs: readonly Listing[] = Object.entries(texts).map(
  ([name, [{ weekdays, women, men, categories }, description]], place) => {
    const id = 501 + place;
    return {
      id,
      type: 'CLUB',
      name,
      weight: 1 + place,
      venue: pick(['The Sail', 'Corona Beach Club Hotel', 'Red Door Arcade', 'Foundry Row', 'Aurelia Tower'], place),
      area: pick(['On The Strip', 'Lakeside', 'Old Town'], place),
      address: addressOf(name),
      description,
      details: {
        'Male entry from': `$${men}`,
        'Female entry from': `$${women}`,
        'Age Restriction': '21',
        'Dress code': pick(['Elegant', 'Swimwear', 'N/A'], place),
        'Payment options': pick(['Cards, cash', 'Cards only'], place),
      },
      categories,
      pictures: [picture('club', (place % 2) + 1), picture('club', ((place + 1) % 2) + 1)],
      reviews: reviewsAt(place + 6),
      ordersToday: 3 + 5 * place,
      schedule: { rules: [{ weekdays, times: [place % 2 ? '21:00' : '22:30'] }] },
      minutes: 300,
      demand: place ? 0.6 : undefined,
      skus: [
        { id: id * 10 + 1, name: 'Entry, ladies', price: women, capacity: 200 },
        { id: id * 10 + 2, name: 'Entry, gentlemen', price: men, capacity: 200 },
      ],
    };
  },
);
