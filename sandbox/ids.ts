import type { CityTime } from './time';

/** What an item id says: a ticket type at a start, or a room type for a stay, in a quantity, for one shopper. */
export interface Item {
  sku: number;
  start: CityTime;
  /** Departure of a stay; tickets have none. */
  end?: CityTime;
  /** Tickets or rooms. */
  quantity: number;
  /** Who sleeps in each room. */
  rooms?: readonly RoomGuests[];
  /** First characters of the session id that first asked for it. */
  owner: string;
  /** At the price for shoppers who signed up for member deals. */
  memberDeal?: boolean;
  /** Counts up when the service gives the same thing a new id. */
  renewal?: number;
}

export interface RoomGuests {
  adults: number;
  childAges: readonly number[];
}

/** Without punctuation: "202703051930"; a stay's days without times. */
const short = (time: CityTime, length: 8 | 12) => time.replace(/\D/g, '').slice(0, length);

const long = (digits: string): CityTime => {
  const [, year, month, day, hour = '00', minute = '00'] = /^(\d{4})(\d\d)(\d\d)(?:(\d\d)(\d\d))?$/.exec(digits) ?? [];
  return `${year}-${month}-${day}T${hour}:${minute}:00`;
};

/** "1011.202703051930.2.3f9a", rooms "2011.20270305.20270307.2+7_2.3f9a". Readable, so that no table is needed. */
export const itemIdOf = ({ sku, start, end, quantity, rooms, owner, memberDeal, renewal }: Item): string => {
  const parts = end
    ? [sku, short(start, 8), short(end, 8), roomsText(rooms ?? []), owner]
    : [sku, short(start, 12), quantity, owner];
  return [parts.join('.'), memberDeal && '-md', renewal && `~${renewal}`].filter(Boolean).join('');
};

const roomsText = (rooms: readonly RoomGuests[]) =>
  rooms.map(({ adults, childAges }) => [adults, ...childAges].join('+')).join('_');

const ticketId = /^(\d+)\.(\d{12})\.(\d+)\.(\w*)(-md)?(?:~(\d+))?$/;
const stayId = /^(\d+)\.(\d{8})\.(\d{8})\.([\d+_]+)\.(\w*)(-md)?(?:~(\d+))?$/;

/** Nothing for a text that is no item id. */
export const readItemId = (text: string): Item | undefined => {
  const ticket = ticketId.exec(text);
  if (ticket) {
    const [, sku, start = '', quantity, owner = '', deal, renewal] = ticket;
    return { sku: Number(sku), start: long(start), quantity: Number(quantity), owner, ...tail(deal, renewal) };
  }
  const stay = stayId.exec(text);
  if (!stay) return undefined;
  const [, sku, start = '', end = '', guests = '', owner = '', deal, renewal] = stay;
  const rooms = guests.split('_').map((room) => {
    const [adults = 0, ...childAges] = room.split('+').map(Number);
    return { adults, childAges };
  });
  const item = { sku: Number(sku), start: long(start), end: long(end), quantity: rooms.length, rooms, owner };
  return { ...item, ...tail(deal, renewal) };
};

const tail = (deal?: string, renewal?: string) => ({
  ...(deal && { memberDeal: true }),
  ...(renewal && { renewal: Number(renewal) }),
});

/** The same for every quantity, occupancy and shopper. Begins with a letter, which keeps records keyed by it in order. */
export const equivalencyKeyOf = ({ sku, start, end }: Item): string =>
  end ? `K${sku}${short(start, 8)}${short(end, 8)}` : `K${sku}${short(start, 12)}`;

/** One performance of a product: its seats are shared by all its ticket types. */
export const performanceKeyOf = (productId: number, start: CityTime): string => `${productId}.${short(start, 12)}`;

/** What is counted as sold: a ticket type at a start, or a room type in one night. */
export const stockKeyOf = (sku: number, start: CityTime): string => `${sku}.${start.slice(0, 16)}`;
