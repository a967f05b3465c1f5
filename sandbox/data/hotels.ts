import type { Listing, RoomOption } from '../products';
import { stayTerms } from './terms';

/** What the details table of a hotel says of each amenity that it has. */
const amenities: Readonly<Record<string, string>> = {
  'In-room Internet access': 'Free in all rooms',
  'Free Parking': 'Self-parking for hotel guests',
  'Health club or fitness equipment': 'Open day and night',
  Pool: 'Heated, 8 AM to 9 PM',
  'Pets allowed': 'Dogs up to 50 pounds, $25 a night',
  Spa: 'By appointment',
  'Business center': 'In the lobby',
  'Wheelchair accessible rooms': 'On every floor',
  'Multilingual staff': 'English, Spanish and Mandarin',
  // The service's own spelling.
  'Compllimentary breakfast': '7 to 10:30 AM',
};

/** The details table of a hotel that has so many of them, another choice for each place in a list. */
export const amenityDetails = (count: number, place = 0): Record<string, string> =>
  Object.fromEntries(
    Object.entries(amenities).map(([name, text], index) => [name, (7 * index + place) % 10 < count ? text : 'N/A']),
  );

const beds = [
  { value: 'bedType: One king', description: 'One king bed' },
  { value: 'bedType: Two queens', description: 'Two queen beds' },
  { value: 'bedType: One queen', description: 'One queen bed' },
  { value: 'bedType: King and sofa', description: 'A king bed and a sofa bed' },
];

/** What can be wished for a room with this description. One that names no beds comes with any. */
export const roomOptions = (room: string): readonly RoomOption[] => {
  const own = beds.filter(({ description }) => room.startsWith(description));
  return [
    {
      name: 'smokingPreference',
      description: 'Smoking preference',
      choices: [
        { value: 'smokingPreference: Smoking', description: 'Smoking' },
        { value: 'smokingPreference: Non-Smoking', description: 'Non-smoking' },
        { value: 'smokingPreference: No preference', description: 'No preference' },
      ],
    },
    { name: 'bedType', description: 'Beds', choices: own.length ? own : beds },
  ];
};

const searchable: Readonly<Record<string, number>> = { 'Free Parking': 1312, Pool: 1313, 'Pets allowed': 1314 };

/** The categories by which hotels with these amenities are found. */
export const amenityCategories = (details: Readonly<Record<string, string>>): number[] =>
  Object.entries(searchable).flatMap(([name, id]) => (details[name] === 'N/A' ? [] : id));

const listings: readonly Listing[] = [
  {
    id: 201,
    type: 'HOTEL',
    name: 'Quiet Fox',
    weight: 1,
    area: 'On The Strip',
    provider: 'Solvane Hotels',
    address: { street: '40 Grand Avenue', postalCode: '93509', latitude: 35.005, longitude: -117.012 },
    description:
      'A hotel of two hundred rooms in which nobody shouts. Thick doors, a long pool, and breakfast until noon.',
    highlights: 'Breakfast until noon  A pool of 55 yards  Ten minutes on foot to four theaters',
    details: amenityDetails(10),
    pictures: ['hotel-08.jpg', 'hotel-08-room.jpg', 'hotel-07-room.jpg'],
    stars: 4.5,
    reviews: { count: 1296, average: 4.6 },
    lastPurchaseMinutes: 50,
    ordersToday: 18,
    resortFee: { fee: 39.5, details: 'wifi, gym, pool' },
    freeCancellationDays: 2,
    characteristics: ['BEST_RATE'],
    promotions: [
      {
        id: 'P201',
        name: 'Spring stay plus $25 credit',
        type: 'SALE',
        text: 'Eat and drink for 25 dollars on us.',
        terms: ['One credit for each stay.'],
      },
      { id: 'P202', name: 'Insider pricing', type: 'INSIDER', text: 'For our members.', memberPercent: 12 },
    ],
    terms: stayTerms('Spring stay plus $25 credit'),
    skus: [
      {
        id: 2011,
        name: 'King',
        description: 'One king bed, 345 square feet, a view of the garden.',
        picture: 'hotel-08-room.jpg',
        price: 149,
        basePrice: 179,
        crossOut: { price: 219, description: 'Usual price of a night' },
      },
      {
        id: 2012,
        name: 'Two Queens',
        description: 'Two queen beds, 390 square feet.',
        picture: 'hotel-07-room.jpg',
        price: 159,
        basePrice: 189,
      },
      {
        id: 2013,
        name: 'Suite',
        description: 'A bedroom, a living room and a door between them.',
        picture: 'hotel-10-room.jpg',
        price: 289,
        basePrice: 329,
        crossOut: { price: 379, description: 'Usual price of a night' },
      },
    ].map((sku) => ({
      ...sku,
      tax: 19.9,
      capacity: 12,
      soldBefore: 8,
      maxGuests: 4,
      extraPerson: 30,
      options: roomOptions(sku.description),
    })),
  },
  {
    id: 202,
    type: 'HOTEL',
    name: 'Hidden hotel on the Strip',
    unlisted: true,
    weight: 12,
    area: 'On The Strip',
    address: { street: 'Named after booking', postalCode: '93509', latitude: 35.004, longitude: -117.011 },
    description: 'You learn its name when you have booked. We promise four stars and the address.',
    details: amenityDetails(4),
    pictures: ['hotel-02.jpg', 'hotel-02-room.jpg'],
    stars: 4,
    reviews: { count: 214, average: 4.1 },
    characteristics: ['Opaque'],
    terms: stayTerms(),
    skus: [
      {
        id: 2021,
        name: 'Room chosen by the hotel',
        description: 'At least 300 square feet, and a bed for two. The rest is a surprise.',
        picture: 'hotel-02-room.jpg',
        price: 88,
        basePrice: 140,
        tax: 11,
        capacity: 20,
        maxGuests: 2,
      },
    ],
  },
  {
    id: 203,
    type: 'HOTEL',
    name: 'Full House Inn',
    weight: 15,
    area: 'Airport',
    provider: 'Quillon Stays',
    address: { street: '1 Runway Road', postalCode: '93519', latitude: 34.96, longitude: -117.03 },
    description:
      'Clean rooms beside the runway, and a diner that opens when the first plane lands. Book early: it is called that for a reason.',
    details: amenityDetails(2, 3),
    pictures: ['hotel-12.jpg', 'hotel-12-room.jpg'],
    stars: 2,
    reviews: { count: 420, average: 2.9 },
    terms: stayTerms(),
    skus: [
      {
        id: 2031,
        name: 'Standard',
        description: 'One double bed on the quiet side, which is relative.',
        picture: 'hotel-12-room.jpg',
        price: 59,
        tax: 7,
        capacity: 10,
        maxGuests: 2,
        refuse: '301',
      },
      {
        id: 2032,
        name: 'Standard with a view',
        description: 'The same bed, and planes that land behind the curtain.',
        picture: 'hotel-05-room.jpg',
        price: 69,
        tax: 8,
        capacity: 10,
        soldBefore: 10,
        maxGuests: 2,
      },
    ],
  },
  {
    id: 204,
    type: 'HOTEL',
    name: 'The Lamplighter',
    weight: 18,
    area: 'Old Town',
    address: { street: '18 Lamp Street', postalCode: '93501', latitude: 35.033, longitude: -117.006 },
    description: 'Twenty-six rooms over a bookshop, each with a reading lamp that deserves the name.',
    details: amenityDetails(5, 2),
    pictures: ['hotel-09.jpg', 'hotel-09-room.jpg'],
    stars: 3,
    reviews: { count: 560, average: 4.3 },
    freeCancellationDays: 1,
    terms: stayTerms(),
    skus: [
      {
        id: 2041,
        name: 'Reader’s room',
        description: 'A queen bed, an armchair and eleven books that you may keep.',
        picture: 'hotel-09-room.jpg',
        price: 112,
        basePrice: 126,
        tax: 14,
        capacity: 26,
        maxGuests: 2,
      },
    ],
  },
  {
    id: 205,
    type: 'HOTEL',
    name: 'Copper Kettle Resort',
    weight: 25,
    area: 'Lakeside',
    provider: 'Solvane Hotels',
    address: { street: '2 Kettle Bay', postalCode: '93502', latitude: 35.07, longitude: -116.96 },
    description: 'A resort on the lake with its own beach, its own boat and its own opinion about breakfast.',
    details: amenityDetails(8),
    pictures: ['hotel-05.jpg', 'hotel-05-room.jpg'],
    stars: 5,
    reviews: { count: 2034, average: 4.5 },
    resortFee: { fee: 25, details: 'beach, boat' },
    characteristics: ['DROP_WATCH'],
    featuredOffer: 'SPOTLIGHT',
    partner: true,
    promotions: [
      {
        id: 'P205',
        name: 'Third night free',
        type: 'ERF',
        text: 'Stay for three nights and pay for two.',
        views: 40,
        highlightedViews: 900,
        highlightedThreshold: 100,
      },
      {
        id: 'P206',
        name: 'Breakfast on the boat',
        type: 'VALUE_ADD',
        text: 'Once for each stay, at seven or at nine.',
      },
    ],
    terms: stayTerms('Third night free'),
    skus: [
      {
        id: 2051,
        name: 'Lake view',
        description: 'Two queen beds and a balcony with a telescope.',
        picture: 'hotel-05-room.jpg',
        price: 245,
        basePrice: 290,
        tax: 31,
        capacity: 40,
        maxGuests: 4,
        extraPerson: 45,
      },
    ],
  },
];

export const hotels: readonly Listing[] = listings.map((hotel) => ({
  ...hotel,
  categories: amenityCategories(hotel.details ?? {}),
}));
