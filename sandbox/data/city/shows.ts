import { venues } from '@/core/config/marketData';
import type { Listing, Promotion, Sku } from '../../products';
import { everyDay } from '../../time';
import { seatedSkus } from '../houses';
import { boxOfficeTerms, showTerms } from '../terms';
import { addressOf, pick, pictures, reviewsAt } from './pick';

/** In the order of their pictures, which begin anew after the sixteenth. */
const texts = {
  'Silk &amp; Ember':
    'Eight aerialists, two ribbons of silk and one live quartet. Ninety minutes without a net, and hardly a word.',
  'The Last Card':
    'She asks you to think of a card, and then she asks you to forget it. Both turn out to be part of the trick.',
  'Neon Hearts Live':
    'The songs you danced to at school, louder than at school. Nobody has ever sat down again after the second one.',
  'Three Minutes Each':
    'A dozen comedians, a kitchen timer and no mercy. Whoever is still talking when it rings buys the front row a drink.',
  'Follies of the Night':
    'Twenty-two dancers come down a staircase that was built for a queen. This is the revue that the city had before it had a Strip.',
  Aquaria:
    'The stage is a lake until somebody runs across it. Divers, swimmers and a violinist who never gets wet, though you might.',
  'Candlelight Piano':
    'No microphone, no spotlight, two hundred candles. The pianist looks at the moon in the window and decides what to play.',
  'The Floating Lady':
    'Her grandfather invented it in 1931, and it still cannot be done. A magic show in velvet, with an orchestra under the floor.',
  'Moon Dancers':
    'A ballet about a lighthouse keeper who falls in love with the tide. Bring a jacket: the mist on the water is real.',
  'Drums of Fire': 'You will feel this one before you hear it. Nine drummers, and sparks as far as the third row.',
  'Golden Voices':
    'One singer brings six legends of soul back for an evening, dresses included. Two of the band have played with the originals.',
  Plume:
    'Old-fashioned cabaret for grown-ups, with dry jokes and three thousand feathers. They are counted again every Monday.',
  'Circus Incandia':
    'Fire, flight and no animals, under a big top that seats three thousand. The ring is so close to everybody that nobody knows how.',
  'Look Into the Light':
    'You have just told your friends that you would never volunteer. The hypnotist is polite, patient and already looking at you.',
  'Strings by a Thousand Candles':
    'Film scores, Vivaldi and one song that the audience votes for at the door. The last candle goes out with the last note.',
  Lumen:
    'Dancers in suits of light, on a floor that replies to every step. Forty-five minutes, and children are allowed to shout.',
  'Upside Down in Love':
    'Two trapeze artists quarrel, part and make up thirty feet above the bar. It is based on a true marriage: theirs.',
  'Pocket Miracles':
    'Close-up magic at a table for forty, with your coins and your wedding ring. Both are returned, usually to you.',
  'Saltwater Radio':
    'A surf band from the desert that has never seen the sea. They take requests on napkins, and play the ones they can read.',
  'The Late Complaint':
    'Bring a grievance, and four improvisers turn it into a musical. Landlords and airlines come up most evenings.',
  'Ladies of the Mezzanine':
    'High kicks, low jokes and a brass band on the balcony. The ladies have run this house themselves since 1988.',
  'The Tide Clock':
    'A storm in a theater, with puppets on the rafters and water up to the second step. Written for children, and loved by sailors.',
  'Eighty-Eight Keys to the City':
    'Half concert, half gossip: a pianist tells how Ardenza was built, and who paid for it. The best stories come after the break.',
  'Nobody in the Box':
    'Five cabinets, one detective, and an assistant who is gone before the story starts. The case ends differently each night.',
  'Snow in June':
    'A musical about a desert town that wakes up white. It snows on the audience too, and the snow tastes of vanilla.',
  'Thunder Upstairs':
    'Tap dancers live above a drummer, and neither side gives in. There are earplugs for small children, free of charge.',
  'The King of Pepper Street':
    'He has the hair, the hips and all forty-one hits. On Sundays he also marries couples, between two songs.',
  'Peacock Alley':
    'A supper club in a former hat factory. The magician waits on your table, and the contortionist fits under it.',
  'Half Past the Moon':
    'Cannonballs, clowns and a very old elephant made of wood. The circus school next door lends half of the cast.',
  'Counting Backwards':
    'From ten to one, and then you hear what your friends have filmed. The gentlest hypnosis show in town, say those who remember it.',
};

const genres = [255, 260, 256, 259, 263, 255, 257, 260, 1023, 257, 254, 1025, 1022, 265, 257, 1306] as const;

/** The houses with seats, by the place of their show, with the prices of their sections. */
const houses: Readonly<Record<number, Parameters<typeof seatedSkus>[1]>> = {
  0: [[119, 149], [89, 119], [89, 119], [59], [79, 99], [59]],
  5: [[145], [112], [112], [78], [96], [78]],
  10: [[94, 110], [94, 110], [94, 110], [52], [68], [52]],
  12: [[185], [140], [140], [75], [98], [75]],
};

const deals: readonly Omit<Promotion, 'id'>[] = [
  { name: 'Spring Lights Sale', type: 'SALE', text: 'A quarter off until the end of the month.' },
  { name: 'Free drink with every ticket', type: 'VALUE_ADD', text: 'At the bar in the foyer, before the show.' },
  { name: 'Buy three, bring a fourth', type: 'BONUS', text: 'The fourth ticket of your party costs nothing.' },
  { name: 'Neighbors’ Night', type: 'CUSTOM', text: 'Tuesdays belong to the people who live here.' },
  { name: 'Early week, lower price', type: 'DISCOUNT', text: 'Monday to Wednesday, on every seat.' },
];

const schedules = [
  [{ weekdays: everyDay, times: ['19:00', '21:30'] }],
  [
    { weekdays: [2, 3, 4, 5, 6], times: ['20:00'] },
    { weekdays: [6, 7], times: ['15:00'] },
  ],
  [{ weekdays: [4, 5, 6, 7], times: ['18:30', '21:00'] }],
  [{ weekdays: everyDay, times: ['20:30'] }],
  [{ weekdays: [1, 2, 3, 4], times: ['19:30'] }],
] as const;

/** Open seating, some of it better than the rest. */
const openSkus = (id: number, place: number): Omit<Sku, 'productId'>[] => {
  const price = pick([54, 72, 38, 99.5, 65, 28, 84], place);
  const fulfillment = place % 3 ? ['PRINT_AT_HOME'] : ['WILL_CALL'];
  const tickets = place % 3 ? 'picture' : undefined;
  return [
    { name: 'Open Seating', price, basePrice: place % 2 ? undefined : Math.round(price * 1.25), capacity: 240 },
    { name: 'Open Seating, Front Rows', price: price + 30, capacity: 60, notes: 'Doors open half an hour earlier.' },
    { name: 'Table for Two', price: 2 * price + 40, capacity: 12, notes: 'One ticket is for the whole table.' },
  ]
    .slice(0, 2 + (place % 2))
    .map((sku, index) => ({ ...sku, id: id * 10 + index + 1, fee: 6, fulfillment, tickets }));
};

export const cityShows: readonly Listing[] = Object.entries(texts).map(([name, description], place) => {
  const id = 110 + place;
  const venue = pick(venues, place + 3);
  const minutes = pick([90, 75, 100, 60, 110], place);
  const deal = place % 3 ? undefined : deals[(place / 3) % deals.length];
  const house = houses[place];
  return {
    id,
    type: 'SHOW',
    name,
    weight: 10 + place,
    venue,
    area: pick(['On The Strip', 'Old Town', 'Off Strip'], place),
    // One place that the map cannot show.
    address: place === 20 ? undefined : addressOf(name),
    description,
    details: {
      'Venue Name': `${venue} Theater`,
      'Property Name': venue,
      'Show Length': `${minutes} minutes`,
      'Age Restriction': pick(['', '5', '', '16', '21'], place),
    },
    categories: [pick(genres, place)],
    pictures: pictures('show', 16, place + 1),
    reviews: reviewsAt(place),
    ordersToday: (place * 17 + 37) % 60,
    lastPurchaseMinutes: pick([12, 190, 44, undefined, 1500, 7], place),
    schedule: { rules: pick(schedules, place) },
    minutes,
    demand: pick([0.55, 0.65, 0.45, 0.7, 0.35], place),
    flexiblePrices: true,
    promotions: deal && [{ ...deal, id: `P${id}`, terms: ['Not together with other offers.'] }],
    terms: place % 3 || house ? showTerms : boxOfficeTerms,
    house: house && { rows: 'all', taken: 0.3 + (place % 3) / 20, crowded: place === 12 },
    skus: house ? seatedSkus(id, house) : openSkus(id, place),
  };
});
