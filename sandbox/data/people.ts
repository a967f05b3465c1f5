import { itemIdOf, type Item } from '../ids';
import type { Account, BookedOrder } from '../state';
import { addDays, type Day } from '../time';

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
    orders: ['S00004', 'S00003', 'S00002', 'S00001'],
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

const owner = 'ann0';

/** Ann's history, seen from a day: two tickets soon, a tour later, a past stay and a cancelled visit. */
export const ordersOn = (today: Day): Record<string, BookedOrder> => {
  const order = (confirmation: string, ordered: number, total: number, item: Item, rest?: Partial<BookedOrder>) => ({
    confirmation,
    ordered: `${addDays(today, ordered)}T11:24:00`,
    status: 'SUCCESS',
    total,
    items: [{ itemId: itemIdOf(item), confirmation: `${confirmation}-1` }],
    ...rest,
  });
  const at = (day: number, time: string) => `${addDays(today, day)}T${time}:00`;
  const show: Item = { sku: 1011, start: at(5, '19:30'), quantity: 2, owner };
  const seats = ['4', '5'].map((seat) => ({ '@Section': 'A', '@Row': 'C', '@Seat': seat }));
  const orders = [
    order('S00001', -3, 203.95, show, { items: [{ itemId: itemIdOf(show), confirmation: 'S00001-1', seats }] }),
    order('S00002', -2, 469, { sku: 3011, start: at(20, '07:00'), quantity: 1, owner }),
    order('S00003', -45, 337.8, {
      sku: 2011,
      start: at(-30, '00:00'),
      end: at(-28, '00:00'),
      quantity: 1,
      rooms: [{ adults: 2, childAges: [] }],
      owner,
    }),
    order('S00004', -1, 160, { sku: 4021, start: at(10, '14:00'), quantity: 2, owner }, { status: 'CANCELLED' }),
  ];
  return Object.fromEntries(orders.map((booked) => [booked.confirmation, booked]));
};
