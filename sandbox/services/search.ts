import { itemIdOf } from '../ids';
import { at, type Json, type JsonRecord, numberAt, textAt } from '../json';
import type { Product, Sku } from '../products';
import { canBeHad, type Offer, offerOf } from '../records/offer';
import { insurancePrice, pricesOf } from '../records/prices';
import { categoryInfo, productRecord, skuRecord, skusOf } from '../records/product';
import { performanceRow, productFields, productRow, skuRow } from '../records/rows';
import { type Handler, Refusal, type Route, type ServiceRequest } from '../service';
import type { State } from '../state';
import { addDays, type CityTime, cityTime, dayOf, everyDay, performancesOf, today, weekdayOf } from '../time';
import { nonsenseIn, readQuery, readSearch, type Search } from './searchQuery';

const searchResponse = (search: Search, state: State, problems: string[]): JsonRecord => {
  const nonsense = nonsenseIn(search);
  if (nonsense) {
    problems.push(nonsense);
    throw new Refusal('500', nonsense);
  }
  const skus = search.skuIds.flatMap((id) => state.skus[Number(id)] ?? []);
  const products = search.skuIds.length
    ? skus.flatMap(({ productId }) => state.products[productId] ?? [])
    : productsFor(search, state);
  const rows = search.skuIds.length
    ? skus.flatMap((sku) => rowOfSku(sku, search, state))
    : products.flatMap((product) => rowsOf(product, search, state));
  const shown = rows.filter((row) => search.withUnavailable || row['@IsAvailable']);
  const calendar = products.flatMap((product) => calendarOf(product, search, state) ?? []);
  return {
    Results: {
      OrderItem: sorted(shown, search, state),
      // The app reads no rows from a response without it.
      RefInfo: {
        Products: { Product: products.map((product) => productRecord(product, state, search.productInfo)) },
        Skus: { Sku: products.flatMap((product) => skusOf(product, state)).map(skuRecord) },
        ...categoryInfo(products, state),
        ProductMetrics: search.withOrderCounts
          ? { ProductMetricsDetail: { ProductOrderCount: products.map(orderCount) } }
          : undefined,
      },
      AdditionalDateAvailability: calendar.length ? { ProductAvailability: calendar } : undefined,
    },
  };
};

export const orderCount = ({ id, ordersToday = 0 }: Product) => ({ ProductId: id, OrderCount: ordersToday });

/** A known merchandising list limits and orders the products of a type; without one the most popular come first. */
const productsFor = ({ productIds, type, category, listCode, opaque }: Search, state: State): Product[] => {
  if (productIds.length) return productIds.flatMap((id) => state.products[Number(id)] ?? []);
  const held = state.lists[listCode]?.flatMap((id) => state.products[id] ?? []) ?? byPopularity(state);
  return held.filter(
    (product) =>
      product.type === type &&
      isOpaque(product) === opaque &&
      (!category || product.categories?.includes(Number(category))),
  );
};

export const byPopularity = ({ products }: State): Product[] =>
  Object.values(products).sort((a, b) => a.weight - b.weight || a.name.localeCompare(b.name));

const isOpaque = ({ characteristics }: Product) => characteristics?.includes('Opaque') ?? false;

const rowsOf = (product: Product, search: Search, state: State): readonly JsonRecord[] => {
  const { now, productIds } = search;
  // The search for a free table names no level, and wants one row for each time.
  const level = product.type === 'RESTAURANT' && productIds.length ? 'EVENT_DATE' : search.level;
  if (level === 'PRODUCT') return [rowOfProduct(product, search, state)];
  const offers = startsOf(product, search).map((start) => offersAt(product, start, search, state));
  if (product.type === 'HOTEL' || level !== 'EVENT_DATE')
    return offers.flat().map((offer) => skuRow(offer, state, now));
  return offers.flatMap((tickets) => {
    const cheapest = cheapestOf(tickets, state, now);
    return cheapest ? [performanceRow(cheapest, tickets, state, now)] : [];
  });
};

/** The product's cheapest offer in the window, else its next one, which then counts as not available. */
export const rowOfProduct = (product: Product, search: Search, state: State): JsonRecord => {
  const { now } = search;
  const offers = startsOf(product, search).flatMap((start) => offersAt(product, start, search, state));
  const cheapest = cheapestOf(offers, state, now);
  if (cheapest) return productRow(cheapest, offers, state, now);
  const [next] = startsOf(product, { ...search, until: `${addDays(today(now), 365)}T23:59:59` });
  const later = next ? offersAt(product, next, search, state) : [];
  const offer = cheapestOf(later, state, now);
  const row = offer ? productRow(offer, later, state, now) : productFields(product);
  return { ...row, DailyWeight: product.weight, '@IsAvailable': false };
};

/** One row for the whole quantity asked for, or none: the app leaves out what does not match it. */
const rowOfSku = (sku: Sku, search: Search, state: State): JsonRecord[] => {
  const product = state.products[sku.productId];
  const [start] = product ? startsOf(product, search) : [];
  if (!product || !start) return [];
  const offer = offerFor(sku, product, start, search, search.units[0]?.adults ?? 1, state);
  return offer && canBeHad(offer, state, search.now) ? [skuRow(offer, state, search.now)] : [];
};

/** Performances that are not over yet; a stay starts on the day asked for. */
const startsOf = ({ type, schedule, untimed }: Product, { now, from, until }: Search): CityTime[] => {
  if (type === 'HOTEL') return [`${dayOf(from)}T00:00:00`];
  const starts = schedule ? performancesOf(schedule, now, from, until) : [];
  return untimed ? starts : starts.filter((start) => start > cityTime(now));
};

/** Every ticket type for one ticket, whatever quantity the search names; rooms and tables as asked for. */
const offersAt = (product: Product, start: CityTime, search: Search, state: State): Offer[] =>
  skusOf(product, state).flatMap((sku) => {
    const party = product.type === 'RESTAURANT' ? (search.units[0]?.adults ?? 1) : 1;
    return offerFor(sku, product, start, search, party, state) ?? [];
  });

const offerFor = (sku: Sku, product: Product, start: CityTime, search: Search, tickets: number, state: State) => {
  const { owner, units: rooms, until } = search;
  const memberDeal = search.memberDeal && product.promotions?.some(({ memberPercent }) => memberPercent);
  const item = { sku: sku.id, start, owner, ...(memberDeal && { memberDeal }) };
  if (product.type !== 'HOTEL') return offerOf({ ...item, quantity: tickets }, state);
  const nextDay = addDays(dayOf(start), 1);
  const end = `${dayOf(until) > nextDay ? dayOf(until) : nextDay}T00:00:00`;
  return offerOf({ ...item, end, quantity: rooms.length, rooms }, state);
};

/** Children's rates and tickets that are only sold in groups are no price to start from, unless there is no other. */
const cheapestOf = (offers: readonly Offer[], state: State, now: number): Offer | undefined => {
  const rank = (offer: Offer) => [
    canBeHad(offer, state, now) ? 0 : 1,
    offer.sku.childRate || offer.sku.minimum ? 1 : 0,
    pricesOf(offer).Price,
  ];
  return offers
    .map((offer) => ({ offer, rank: rank(offer) }))
    .reduce<{ offer: Offer; rank: number[] } | undefined>((best, next) => {
      const order = next.rank
        .map((value, index) => value - (best?.rank[index] ?? Infinity))
        .find((value) => value !== 0);
      return (order ?? 0) < 0 ? next : best;
    }, undefined)?.offer;
};

/** The days on which a product can be had, month and day without leading zeros: the app compares them as texts. */
export const calendarOf = (product: Product, search: Search, state: State): JsonRecord | undefined => {
  const { now, calendar } = search;
  const isFree = (start: CityTime) =>
    offersAt(product, start, { ...search, until: start }, state).some((offer) => canBeHad(offer, state, now));
  const free = calendarStarts(product, search).filter(isFree);
  const [first] = free;
  if (!first) return undefined;
  const entries =
    calendar.by === 'MINUTE' ? free : free.filter((start, index) => dayOf(start) !== dayOf(free[index - 1] ?? ''));
  return {
    Product: { Id: product.id },
    Availability: entries.map((start) => ({
      Month: Number(start.slice(5, 7)),
      Day: Number(start.slice(8, 10)),
      Year: Number(start.slice(0, 4)),
      DayOfWeek: weekdayOf(start),
      Time: start.slice(11, 16),
    })),
    FirstAvailability: first,
  };
};

const everyNight = { rules: [{ weekdays: everyDay, times: ['00:00'] }] };

const calendarStarts = (product: Product, search: Search) =>
  product.type === 'HOTEL'
    ? performancesOf(everyNight, search.now, search.calendar.from, search.calendar.until)
    : startsOf(product, { ...search, ...search.calendar });

const sortFields: Readonly<Record<string, string>> = {
  PRICE: 'Price',
  PRODUCT_NAME: '@ProductName',
  SKU_NAME: '@SkuName',
  START_DATE: 'StartDate',
  WEIGHT: 'DailyWeight',
};

/** Without an order asked for: products as they were found, performances by time, rooms and tickets by price. */
const sorted = (
  rows: readonly JsonRecord[],
  { sortBy, descending, level }: Search,
  { products }: State,
): JsonRecord[] => {
  const ratingOf = (row: JsonRecord) => products[Number(row['@ProductId'])]?.reviews?.average;
  if (sortBy === 'RATING') return [...rows].sort((a, b) => compareValues(ratingOf(a), ratingOf(b), descending));
  const own = sortFields[sortBy];
  if (!own && level === 'PRODUCT') return [...rows];
  const fields = own ? [own] : ['StartDate', 'Price'];
  return [...rows].sort(
    (a, b) => fields.map((field) => compareValues(a[field], b[field], descending)).find((order) => order !== 0) ?? 0,
  );
};

/** Rows without a value come last, in either direction. */
const compareValues = (a: Json, b: Json, descending: boolean) => {
  if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined);
  const order = typeof a === 'number' && typeof b === 'number' ? a - b : String(a).localeCompare(String(b));
  return descending ? -order : order;
};

/** Event protection for what is in the cart. */
const insuranceResponse = ({ root, owner, now }: ServiceRequest): JsonRecord => {
  const coverage = at(root, 'InsuranceCriteria.Coverage');
  const covered = numberAt(coverage, 'Amount') || numberAt(coverage, 'Order.Total') || 0;
  const start = textAt(root, 'DateCriteria.StartDate') || cityTime(now);
  const row = {
    '@ItemId': itemIdOf({ sku: 8311, start, quantity: 1, owner }),
    '@xsi.type': 'TripInsuranceOrderItem',
    '@ProductTypeCode': 'TRIP_INSURANCE',
    Total: insurancePrice(covered),
    OfferId: 'sandbox-offer',
    OfferHTML: '<p>Get your money back when illness or weather keeps you from your event.</p>',
  };
  return { Results: { OrderItem: [row], RefInfo: {} } };
};

const searchByRecord: Handler = (request, state) => {
  const search = readSearch(request);
  return search.type === 'TRIP_INSURANCE'
    ? insuranceResponse(request)
    : searchResponse(search, state, request.problems);
};

export const searchRoutes: readonly Route[] = [
  {
    call: 'requestSearch',
    request: 'SearchRequest',
    needs: ['DateCriteria.StartDate', 'DateCriteria.EndDate'],
    clientInfo: true,
    response: 'SearchResponse',
    handle: searchByRecord,
  },
  {
    call: 'requestSearch',
    method: 'GET',
    response: 'SearchResponse',
    handle: (request, state) => searchResponse(readQuery(request), state, request.problems),
  },
];
