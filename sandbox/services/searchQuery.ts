import type { RoomGuests } from '../ids';
import { at, type Json, list, numberAt, textAt } from '../json';
import type { ServiceRequest } from '../service';
import { addDays, type CityTime, today } from '../time';

/** What a search asks for, whether it came as a record or in the address. */
export interface Search {
  now: number;
  owner: string;
  productIds: readonly string[];
  skuIds: readonly string[];
  type: string;
  category: string;
  listCode: string;
  /** What one row stands for: "PRODUCT", "EVENT_DATE", "SKU", or each ticket type when it is empty. */
  level: string;
  from: CityTime;
  until: CityTime;
  /** The dates on which availability is listed beside the rows. */
  calendar: { from: CityTime; until: CityTime; by: string };
  units: readonly RoomGuests[];
  withUnavailable: boolean;
  memberDeal: boolean;
  sortBy: string;
  descending: boolean;
  opaque: boolean;
  withOrderCounts: boolean;
  /** The fields of products that it names. */
  productInfo?: Json;
}

export const readSearch = ({ root, query, now, owner }: ServiceRequest): Search => {
  const directives = at(root, 'ResultsDirectives');
  const calendar = at(directives, 'IncludeAdditionalDateAvailability');
  const from = textAt(root, 'DateCriteria.StartDate');
  const until = textAt(root, 'DateCriteria.EndDate');
  return {
    now,
    owner,
    productIds: idsAt(root, 'ProductCriteria.@ProductId'),
    skuIds: idsAt(root, 'SkuCriteria.@SkuId'),
    type: textAt(root, 'ProductsCriteria.ProductTypeCriteria.@ProductTypeCode'),
    category: textAt(root, 'ProductsCriteria.ProductTypeCriteria.Categories.CategoryId'),
    listCode: String(list(at(root, 'MerchandisingListCriteria.ListCode'))[0] ?? ''),
    level: textAt(directives, 'Aggregate.@Level'),
    from,
    until,
    calendar: {
      from: textAt(calendar, 'DateCriteria.StartDate') || from,
      until: textAt(calendar, 'DateCriteria.EndDate') || until,
      by: textAt(calendar, 'DateAggregation'),
    },
    units: list(at(root, 'QuantityCriteria.InventoryUnit') ?? {}).map(guestsOf),
    withUnavailable: textAt(root, 'AvailabilityCriteria.IncludeUnavailable') === 'true',
    memberDeal: textAt(root, 'UserProfileInfo.@Status') === 'IDENTIFIED',
    sortBy: textAt(directives, 'Sort.@By'),
    descending: textAt(directives, 'Sort.@Order') === 'DESC',
    opaque: query.get('opaque') === 'true',
    productInfo: at(directives, 'IncludeRefInfo.IncludeProductInfo.ProductInfo'),
    withOrderCounts: at(directives, 'IncludeRefInfo.IncludeProductMetricsInfo') !== undefined,
  };
};

const idsAt = (root: Json, path: string) =>
  list(at(root, 'ProductsCriteria')).flatMap((criterion) => list(at(criterion, path)).map(String));

const guestsOf = (unit: Json): RoomGuests => ({
  adults: numberAt(unit, 'GuestCriteria.AdultType.@Quantity') || 1,
  childAges: list(at(unit, 'GuestCriteria.ChildType')).map((child) => numberAt(child, '@Age')),
});

export const readQuery = ({ query, now, owner }: Pick<ServiceRequest, 'query' | 'now' | 'owner'>): Search => {
  const said = (name: string) => query.get(name) ?? '';
  const [from = '', until = '', by = ''] = said('date_avail').replace('true:', '').split(',');
  return {
    now,
    owner,
    productIds: [],
    skuIds: [],
    type: said('product_type'),
    category: '',
    listCode: said('merch_list'),
    level: said('aggregate'),
    from: said('start_date'),
    until: said('end_date'),
    calendar: { from: from || said('start_date'), until: until || said('end_date'), by },
    units: [{ adults: Number(said('quantity')) || 1, childAges: [] }],
    withUnavailable: said('include_unavail') === 'true',
    memberDeal: said('user_profile_status') === 'IDENTIFIED',
    sortBy: '',
    descending: false,
    opaque: said('opaque') === 'true',
    withOrderCounts: false,
  };
};

/** The month from today, for listings that name no dates. */
export const monthAhead = (now: number, owner: string): Search => {
  const from = `${today(now)}T00:00:00`;
  const until = `${addDays(today(now), 30)}T23:59:59`;
  const query = new URLSearchParams({ start_date: from, end_date: until, aggregate: 'PRODUCT' });
  return readQuery({ query, now, owner });
};

/** What no search can be about, if anything. */
export const nonsenseIn = ({ from, until, units }: Search): string | undefined => {
  const isTime = (text: string) => /^\d{4}-\d\d-\d\dT\d\d:\d\d/.test(text);
  if (!isTime(from) || !isTime(until) || from > until) return `No time from ${from} until ${until}`;
  return units.some(({ childAges }) => childAges.some(Number.isNaN)) ? 'A child without an age' : undefined;
};
