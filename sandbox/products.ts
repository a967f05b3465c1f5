import type { Terms } from './data/terms';

/** What the seller sells: the records of the sample data. */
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

interface HouseRow {
  section: string;
  row: string;
  seats: number;
}

interface GuestQuestions {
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
