import { catalogue } from './data/catalogue';
import { experiments } from './data/experiments';
import { accounts, orders } from './data/people';
import type { Terms } from './data/terms';
import { giftCards, promos } from './data/vouchers';
import type { Item } from './ids';
import type { Json, JsonRecord } from './json';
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
  /** Variation by experiment name, by user id. */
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

export interface Product {
  id: number;
  type: string;
  /** May hold HTML entities, as the service's names do. */
  name: string;
  /** Shown, but not sold. */
  unsellable?: boolean;
  /** Found by no search for words. */
  unlisted?: boolean;
  /** The lower, the more popular. */
  weight: number;
  venue?: string;
  area?: string;
  provider?: string;
  address?: { street: string; postalCode: string; latitude: number; longitude: number };
  /** Its first sentence also stands alone. */
  description: string;
  /** Rows of the details table, and facts that filters read. */
  details?: Readonly<Record<string, string>>;
  highlights?: string;
  categories?: readonly number[];
  /** What a category says of this product, by its id: "Entrees from" says "$25". */
  categoryTexts?: Readonly<Record<number, string>>;
  /** Names of pictures in the catalogue's artwork, the main one first. */
  pictures: readonly string[];
  /** Writes the tags of its pictures in lower case. */
  looseTags?: boolean;
  videos?: number;
  stars?: number;
  /** How many reviews the service holds, and what they give on average (1 to 5). */
  reviews?: { count: number; average: number };
  /** Bought so many minutes ago, and so often today. */
  lastPurchaseMinutes?: number;
  ordersToday?: number;
  schedule?: Schedule;
  /** Share of its tickets or rooms that is usually sold. From 0.4 on, some performances and nights are sold out. */
  demand?: number;
  /** Dearer on Friday and Saturday, cheaper late at night. */
  flexiblePrices?: boolean;
  /** How long it lasts; 90 unless told otherwise. */
  minutes?: number;
  /** Tickets are good for a whole day. */
  untimed?: boolean;
  hours?: readonly OpeningHours[];
  promotions?: readonly Promotion[];
  house?: House;
  /** Tickets stop selling so many minutes before the start; 60 unless told otherwise. */
  cutoffMinutes?: number;
  /** Or at this time of their day, "17:30". */
  salesEnd?: string;
  resortFee?: { fee: number; details: string };
  freeCancellationDays?: number;
  characteristics?: readonly string[];
  featuredOffer?: string;
  partner?: boolean;
  /** What the service asks the guests, and where it fetches them. */
  guests?: GuestQuestions;
  /** Minutes before the start, by place. */
  pickups?: Readonly<Record<string, number>>;
  terms?: Terms;
}

/** A product of the sample data with what is sold of it. */
export interface Listing extends Product {
  skus: readonly Omit<Sku, 'productId'>[];
}

export interface Schedule {
  /** Days from today on which the run begins and ends. */
  fromDay?: number;
  untilDay?: number;
  /** Weekdays 1 (Monday) to 7; times "19:30". */
  rules: readonly { weekdays: readonly number[]; times: readonly string[] }[];
}

export interface OpeningHours {
  weekday: string;
  open?: string;
  close?: string;
  allDay?: boolean;
}

export interface Promotion {
  id: string;
  name: string;
  type: string;
  text?: string;
  terms?: readonly string[];
  featured?: boolean;
  views?: number;
  highlightedViews?: number;
  highlightedThreshold?: number;
  weight?: number;
  /** The ticket types that it is for; all of them unless told otherwise. */
  skus?: readonly number[];
  /** Off every price, in percent, for shoppers who signed up for member deals. */
  memberPercent?: number;
}

/** The seats of a house: rows out of the large seat map. */
export interface House {
  rows: readonly HouseRow[] | 'all';
  /** Six small seats stand in the place of each. */
  crowded?: boolean;
  /** How many are sold before anybody books here, from 0 to 1. */
  taken?: number;
  /** Seats by row and number ("A5") that are always refused, and one that stands apart from its neighbours. */
  refused?: readonly string[];
  split?: readonly string[];
}

export interface HouseRow {
  section: string;
  row: string;
  seats: number;
}

export interface GuestQuestions {
  /** Who is asked: every guest, the first one, or all but the first. */
  who: 'all' | 'first' | 'others';
  fields: readonly string[];
}

export interface Sku {
  id: number;
  productId: number;
  name: string;
  description?: string;
  picture?: string;
  /** Stands on tickets and cart lines, and may hold markup. */
  notes?: string;
  /** For one ticket, or one room and night. */
  price: number;
  basePrice?: number;
  /** What the same costs elsewhere. */
  crossOut?: { price: number; description: string };
  fee?: number;
  tax?: number;
  /** Tickets for each performance, or rooms for each night. With `sections` it is the number of their seats. */
  capacity?: number;
  /** Of these, gone at every start before anybody books here. */
  soldBefore?: number;
  colour?: string;
  childRate?: boolean;
  minimum?: number;
  maxGuests?: number;
  /** Guests above two pay so much a night. */
  extraPerson?: number;
  /** Sections of the house in which it has its seats; without them it is general admission. */
  sections?: readonly string[];
  fulfillment?: readonly string[];
  options?: readonly RoomOption[];
  /** Tickets of a booking: a page with all of them, a picture of a code, or the code alone. */
  tickets?: 'link' | 'picture' | 'code';
  /** Kind of limousine ride. */
  service?: 'AIRPORT_TRANSFER_ROUNDTRIP' | 'AIRPORT_TRANSFER_ONE_WAY' | 'HOURLY';
  /** The order service refuses it with this code. */
  refuse?: string;
  /** Costs so much more from its first validation on. */
  raise?: number;
}

export interface RoomOption {
  name: string;
  description: string;
  choices: readonly { value: string; description: string }[];
}

export interface Category {
  id: number;
  groupId: number;
  name: string;
  code: string;
  rank: number;
}

export interface CategoryGroup {
  id: number;
  code: string;
  name: string;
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
 * What goes wrong with a call. Only `delayMs`, `merge` and `loseResponse` let the call do its work; with any other member
 * the state stays as it was.
 */
export interface Fault {
  /** Last segment of the path, or the element of a SOAP request. */
  call: string;
  times?: number;
  /** Calls that still pass before it. */
  skip?: number;
  delayMs?: number;
  status?: number;
  /** Sent as the body, as it stands. */
  raw?: string;
  hangUp?: boolean;
  /** Breaks the connection, too, but only when the work is done. */
  loseResponse?: boolean;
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
