import { referenceData } from '../data/travel';
import { readItemId } from '../ids';
import { at, type JsonRecord, list, numberAt, textAt } from '../json';
import type { Product } from '../products';
import { canBeHad, offerOf } from '../records/offer';
import { nightlyPrices } from '../records/prices';
import { productRecord, skusOf } from '../records/product';
import { skuRow } from '../records/rows';
import { type Handler, Refusal, type Route, type ServiceRequest } from '../service';
import type { State } from '../state';
import { addDays, type Day, dayOf, today } from '../time';
import { rowOfProduct } from './search';
import { monthAhead } from './searchQuery';

const productsIn = (code: string, { lists, products }: State): Product[] =>
  (lists[code] ?? []).flatMap((id) => products[id] ?? []);

/** One list under its own code, several as children of a nameless one. */
const listsResponse: Handler = (request, state) => {
  const { root } = request;
  const held = list(at(root, 'ContextItems.OrderItem')).map((line) => textAt(line, '@ProductId'));
  const most = numberAt(root, 'ResultsDirectives.Page.@ResultsPerPage') || numberAt(root, '@DefaultMaxProducts');
  const lists = list(at(root, 'ListSelection.ListCode')).map((code) => ({
    code: String(code),
    products: productsIn(String(code), state)
      .filter(({ id }) => !held.includes(String(id)))
      .slice(0, most || undefined),
  }));
  const results = lists.map(({ code, products }) => ({
    '@Code': code,
    '@Name': code.replace(/[._]/g, ' '),
    '@MoreProductsLink': `/lists/${encodeURIComponent(code)}`,
    '@MoreProductsLinkLabel': 'See all',
    Items: products.length
      ? { Item: products.map((product, index) => listItem(product, index + 1, request, state)) }
      : undefined,
  }));
  const shown = new Set(lists.flatMap(({ products }) => products));
  const productInfo = at(root, 'ResultsDirectives.IncludeRefInfo.IncludeProductInfo.ProductInfo');
  return {
    MerchandisingResult: results.length === 1 ? results[0] : { Children: { MerchandisingResult: results } },
    RefInfo: { Products: { Product: [...shown].map((product) => productRecord(product, state, productInfo)) } },
  };
};

const listItem = (product: Product, rank: number, request: ServiceRequest, state: State): JsonRecord => {
  const month = monthAhead(request.now, request.owner);
  const from = textAt(request.root, 'AvailabilityQuery.DateCriteria.StartDate') || month.from;
  const oneNight = `${addDays(dayOf(from), 1)}T00:00:00`;
  const until =
    textAt(request.root, 'AvailabilityQuery.DateCriteria.EndDate') ||
    (product.type === 'HOTEL' ? oneNight : month.until);
  const row = rowOfProduct(product, { ...month, from, until }, state);
  return {
    '@ProductId': product.id,
    '@ItemId': row['@ItemId'],
    '@Rank': rank,
    '@StartDate': readItemId(textAt(row, '@ItemId'))?.start ?? from,
    Promotions: row.Promotions,
  };
};

const months = 'JANUARY FEBRUARY MARCH APRIL MAY JUNE JULY AUGUST SEPTEMBER OCTOBER NOVEMBER DECEMBER'.split(' ');

const daysOfMonth = (year: number, month: number): Day[] => {
  const first = new Date(Date.UTC(year, month)).toISOString().slice(0, 10);
  return Array.from({ length: new Date(Date.UTC(year, month + 1, 0)).getUTCDate() }, (_, day) => addDays(first, day));
};

/** The lowest rate of each night that can still be had, a calendar for each month. */
const rateCalendar: Handler = ({ root, now, owner }, state) => {
  const criteria = at(root, 'SearchRequest.ProductsCriteria');
  const asked = list(at(criteria, 'SkuCriteria.@SkuId')).flatMap((id) => state.skus[Number(id)] ?? []);
  const product = state.products[numberAt(criteria, 'ProductCriteria.@ProductId')];
  const rooms = asked.length || !product ? asked : skusOf(product, state);
  const memberDeal = textAt(root, 'SearchRequest.UserProfileInfo.@Status') === 'IDENTIFIED';
  const guests = { adults: 2, childAges: [] };
  const rateOf = (night: Day): JsonRecord[] => {
    const stay = { start: `${night}T00:00:00`, end: `${addDays(night, 1)}T00:00:00`, rooms: [guests] };
    const rates = rooms.flatMap((sku) => {
      const offer = offerOf({ sku: sku.id, quantity: 1, owner, ...stay, ...(memberDeal && { memberDeal }) }, state);
      return offer && canBeHad(offer, state, now) ? nightlyPrices(offer, guests).map(({ rate }) => rate) : [];
    });
    return rates.length ? [{ '@date': stay.start, '@roundedRate': Math.round(Math.min(...rates)) }] : [];
  };
  const first = months.indexOf(textAt(root, '@StartMonth'));
  if (first < 0) throw new Refusal('500', 'Unknown @StartMonth');
  return {
    RateCalendar: Array.from({ length: numberAt(root, '@NumberOfMonths') || 1 }, (_, month) => {
      const nights = daysOfMonth(numberAt(root, '@StartYear'), first + month).filter((night) => night >= today(now));
      return { MonthlyRates: { MonthlyRate: nights.flatMap(rateOf) } };
    }),
  };
};

/** The same thing in another quantity, whose id says so. Too many, or too few, give no item. */
const updateQuantity: Handler = ({ root, now }, state) => {
  const item = readItemId(textAt(root, 'ItemId'));
  const quantity = numberAt(root, 'Quantity');
  const rooms = item?.rooms && Array.from({ length: quantity }, (_, index) => item.rooms?.[index] ?? item.rooms?.[0]);
  const offer =
    item && offerOf({ ...item, quantity, ...(rooms && { rooms: rooms.flatMap((room) => room ?? []) }) }, state);
  if (!offer) throw new Refusal('500', `Unknown item ${textAt(root, 'ItemId')}`);
  const fits = quantity >= (offer.sku.minimum ?? 1) && canBeHad(offer, state, now);
  return fits ? { OrderItem: skuRow(offer, state, now) } : {};
};

export const merchandisingRoutes: readonly Route[] = [
  {
    call: 'requestMerchandisingList',
    request: 'MerchandisingListRequest',
    needs: ['ListSelection.ListCode'],
    clientInfo: true,
    response: 'MerchandisingResponse',
    handle: listsResponse,
  },
  {
    call: 'requestCrossSell',
    request: 'CrossSellRequest',
    needs: ['ListSelection.ListCode'],
    clientInfo: true,
    response: 'MerchandisingResponse',
    handle: listsResponse,
  },
  {
    call: 'requestRateCalendar',
    request: 'RateCalendarRequest',
    needs: ['@StartMonth', '@StartYear', 'SearchRequest.ClientInfo.Tags.Tag', 'SearchRequest.ProductsCriteria'],
    response: 'RateCalendarResponse',
    handle: rateCalendar,
  },
  {
    call: 'updateItemQuantity',
    request: 'UpdateItemQuantityRequest',
    needs: ['ItemId', 'Quantity'],
    clientInfo: true,
    response: 'UpdateItemQuantityResponse',
    handle: updateQuantity,
  },
  {
    call: 'requestAncillaryData',
    request: 'AncillaryDataRequest',
    needs: ['AncillaryDataName'],
    response: 'AncillaryDataResponse',
    handle: ({ root }) => {
      const entries = referenceData[textAt(root, 'AncillaryDataName')];
      if (!entries) throw new Refusal('500', 'Unknown ancillary data');
      const Element = entries.map(({ id, name, city }) => ({
        '@Id': id,
        '@Name': name,
        Properties: city ? { Property: [{ '@Name': 'CityName', $: city }] } : undefined,
      }));
      return { AncillaryData: { Elements: { Element } } };
    },
  },
  {
    call: 'requestEmailSubscription',
    request: 'EmailSubscriptionRequest',
    needs: ['EmailSubscription.EmailAddress'],
    response: 'EmailSubscriptionResponse',
    handle: () => ({ Status: 'OK' }),
  },
];
