/*
 * Holds the sandbox's sample shoppers and their past orders as plain records: accounts by email
 * address, orders by confirmation. An account stores only confirmations, so an order is found in
 * two steps, through the account's list and then in `orders`. Dates are offsets from today, such
 * as "+5T19:30:00". `itemIdOf` needs a four-digit year, so they have to become calendar dates
 * before an item id is made.
 */
import type { Item } from '../ids';
import type { Account, BookedOrder } from '../state';
import type { CityTime } from '../time';

/**
 * Shared by Ann and Ben. Fay and Gail have no password, only ids under `thirdParty`.
 */
const password = 'sandbox-pass-1';

/** "f-1" and "g-1" are the shoppers of the browser's sign-in sheets. */
export const accounts: Record<string, Account> = {
  'ann@example.com': {
    email: 'ann@example.com',
    password,
    firstName: 'Ann',
    lastName: 'Okafor',
    phone: '7605550143',
    cards: [
      { id: '7', number: '4111111111111111', month: 4, year: 2031, postalCode: '93509', countryCode: 'US' },
      {
        id: '8',
        number: '5555555555554444',
        month: 12,
        year: 2030,
        postalCode: 'K1A 0B1',
        countryCode: 'CA',
        isDefault: true,
      },
    ],
    thirdParty: [],
    orders: ['S00005', 'S00004', 'S00002', 'S00001', 'S00006', 'S00007', 'S00003', 'S00008'],
  },
  'ben@example.com': {
    email: 'ben@example.com',
    password,
    firstName: 'Ben',
    lastName: 'Lind',
    cards: [],
    thirdParty: [],
    orders: [],
  },
  'fay@example.com': {
    email: 'fay@example.com',
    firstName: 'Fay',
    lastName: 'Shopper',
    cards: [],
    thirdParty: ['fb-1', 'f-1'],
    orders: [],
  },
  'gail@example.com': {
    email: 'gail@example.com',
    firstName: 'Gail',
    lastName: 'Shopper',
    cards: [],
    thirdParty: ['gg-1', 'g-1'],
    orders: [],
  },
};

/** A time so many days from today. */
const on = (day: number, time = '00:00'): CityTime => `${day < 0 ? '' : '+'}${day}T${time}:00`;

/**
 * The owner is left out because `order` sets it to "ann0" on every item. An item's place gives it
 * its own confirmation: the three of S00005 become S00005-1 to S00005-3. The total is typed in and
 * not summed, so it has to be changed along with the items.
 */
type Bought = Omit<Item, 'owner'>;

/** Bought so many days from today, by now or before. */
const order = (confirmation: string, day: number, total: number, ...items: readonly Bought[]): BookedOrder => ({
  confirmation,
  ordered: on(day, '11:24'),
  status: 'SUCCESS',
  total,
  items: items.map((item, index) => ({
    item: { ...item, owner: 'ann0' },
    confirmation: `${confirmation}-${index + 1}`,
    // The seats of row C that are left in every house.
    seats: item.sku === 1011 ? ['4', '5'].map((seat) => ({ '@Section': 'A', '@Row': 'C', '@Seat': seat })) : undefined,
  })),
});

/** Ann's history: all that can be bought, soon, today and long ago. */
const history = [
  order('S00001', -3, 203.95, { sku: 1011, start: on(5, '19:30'), quantity: 2 }),
  order('S00002', -2, 469, { sku: 3011, start: on(20, '07:00'), quantity: 1 }),
  order('S00003', -45, 337.8, { sku: 2011, start: on(-30), end: on(-28), quantity: 1 }),
  { ...order('S00004', -1, 160, { sku: 4021, start: on(10, '14:00'), quantity: 2 }), status: 'CANCELLED' },
  order(
    'S00005',
    0,
    212.95,
    // Good all day.
    { sku: 4011, start: on(0), quantity: 2 },
    { sku: 1081, start: on(1, '21:30'), quantity: 2 },
    { sku: 4131, start: on(2, '18:00'), quantity: 2 },
  ),
  order('S00006', -8, 378, { sku: 2041, start: on(12), end: on(15), quantity: 1 }),
  order('S00007', -20, 1360, { sku: 7011, start: on(40), quantity: 2 }),
  order('S00008', -90, 84.95, { sku: 1021, start: on(-71, '20:00'), quantity: 2 }),
];

/**
 * Ann's account lists these same keys in another order, so a new entry in `history` has to be
 * added there too. Of two orders with one confirmation, the later would win.
 */
export const orders: Record<string, BookedOrder> = Object.fromEntries(
  history.map((booked) => [booked.confirmation, booked]),
);
