import { catalogue } from './data/catalogue';
import { experiments } from './data/experiments';
import { accounts, orders } from './data/people';
import { giftCards, promos } from './data/vouchers';
import type { Item } from './ids';
import type { Json, JsonRecord } from './json';
import type { Category, CategoryGroup, Product, Sku } from './products';
import type { CityTime } from './time';

/** Everything the stand-in holds: plain records, so that a test can read and change any of them by its path. */
export interface State {
  products: Record<number, Product>;
  skus: Record<number, Sku>;
  categories: Record<number, Category>;
  categoryGroups: Record<number, CategoryGroup>;
  /** Merchandising lists by their code: product ids in the order shown. */
  lists: Record<string, readonly number[]>;
  /** Tickets or room-nights sold, by `stockKeyOf`. Only bookings change it. */
  sold: Record<string, number>;
  /** By `performanceKeyOf`, then by seat id. */
  seats: Record<string, Record<number, SeatHold | 'sold'>>;
  /** By cart id in upper case. */
  carts: Record<string, Cart>;
  /** By e-mail address in lower case. */
  accounts: Record<string, Account>;
  /** By access token. */
  tokens: Record<string, { email: string; expires: number }>;
  mails: { to: string; subject: string; link: string; used?: boolean }[];
  /** Booked orders by confirmation number. */
  orders: Record<string, BookedOrder>;
  /** Balances by card number. */
  giftCards: Record<string, number>;
  /** For payment sheets, handed out and not used yet. */
  paymentTokens: string[];
  promos: Record<string, Promo>;
  experiments: Experiment[];
  /** Variation by experiment name, by user id. Those of "everybody" count for whoever has no other one. */
  assignments: Record<string, Record<string, string>>;
  clock: { offsetMs: number; frozenAt?: number };
  switches: Switches;
  faults: Fault[];
  log: LogEntry[];
  /** Analytics hits in order of arrival. */
  hits: Record<string, string>[];
  /** Last number given out, for ids and confirmation numbers. */
  serial: number;
}

export interface SeatHold {
  /** Session start of the shopper, as in item ids. */
  holder: string;
  sku: number;
  memberDeal?: boolean;
  lockId: string;
  expires: number;
  relocks: number;
}

export interface Cart {
  id: string;
  /** Item ids, which say everything about their lines. */
  items: string[];
  promo?: string;
  /** Booking details as validated, by item id. */
  guests: Record<string, JsonRecord>;
  /** Ticket types whose higher price has come into force. */
  raised?: number[];
  /** Prices, fees, taxes and the total that the shopper was last told. */
  told?: { lines: Record<string, { price: number; fee: number; tax: number }>; total: number };
  /** Confirmation number. */
  booked?: string;
}

export interface Account {
  email: string;
  password?: string;
  firstName: string;
  lastName: string;
  phone?: string;
  cards: readonly StoredCard[];
  /** Ids such as "fb-1" of the sign-in services it is linked to. */
  thirdParty: readonly string[];
  /** Confirmation numbers. */
  orders: string[];
}

export interface StoredCard {
  id: string;
  number: string;
  month: number;
  year: number;
  postalCode: string;
  countryCode: string;
  isDefault?: boolean;
}

/** Times may count from today, as `datedFrom` reads them. */
export interface BookedOrder {
  confirmation: string;
  ordered: CityTime;
  status: string;
  total: number;
  items: readonly { item: Item; confirmation: string; seats?: readonly JsonRecord[] }[];
}

export interface Promo {
  /** Off the order: dollars, or a share of it in percent. */
  dollars?: number;
  percent?: number;
  /** Order total it needs. */
  minimum?: number;
  expired?: boolean;
}

export interface Experiment {
  name: string;
  description: string;
  labels?: readonly string[];
  bundleSplitter?: boolean;
  /** Changes what the service sends, not what the app shows. */
  serverSide?: boolean;
  variations: readonly {
    name: string;
    labels?: readonly string[];
    paths?: readonly string[];
    /** Scripts that change the screens, as somebody wrote them. */
    snippet?: readonly string[];
  }[];
}

export interface Switches {
  /** Writes expiry times and order dates with the city's offset. */
  zoned: boolean;
  tokenMinutes: number;
  lockMinutes: number;
  refuseRelock: boolean;
}

/**
 * What goes wrong with a call. Only `delayMs`, `until`, `workMs`, `merge` and `loseResponse` let the call do its work; with
 * any other member the state stays as it was.
 */
export interface Fault {
  /** Last segment of the path, or the element of a SOAP request. */
  call: string;
  times?: number;
  /** Calls that still pass before it. */
  skip?: number;
  /** Sends the response later. */
  delayMs?: number;
  /** Sends it once this has settled: `holdBack` sets it. */
  until?: Promise<void>;
  /** Does the work itself later: until then the state stays as it was. */
  workMs?: number;
  status?: number;
  /** Sent as the body, as it stands. */
  raw?: string;
  hangUp?: boolean;
  /** The work is done, but the connection breaks, or a gateway gives up with this status. Neither waits for `workMs`. */
  loseResponse?: boolean | 502 | 503 | 504;
  redirect?: string;
  /** Of the whole request, or of the line with a product. */
  errors?: readonly { code: string; text: string; product?: number }[];
  merge?: JsonRecord;
}

export interface LogEntry {
  n: number;
  at: string;
  call: string;
  method: string;
  host: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: Json;
  status: number;
  /** The service account that a SOAP request names. */
  account?: string;
  /** Why the request would not have pleased the real service. */
  problem?: string;
}

/** A new state each time, so that nothing a test changes outlives a reset. */
export const freshState = (): State =>
  structuredClone({
    ...catalogue,
    sold: {},
    seats: {},
    carts: {},
    accounts,
    tokens: {},
    mails: [],
    orders,
    giftCards,
    paymentTokens: [],
    promos,
    experiments,
    assignments: {},
    clock: { offsetMs: 0 },
    switches: { zoned: false, tokenMinutes: 24 * 60, lockMinutes: 15, refuseRelock: false },
    faults: [],
    log: [],
    hits: [],
    serial: 0,
  });
