import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { add } from '@/core/util/money';
import { formatNumber } from '@/core/util/number.formatter';
import type { DeferredFee } from '../types/bookings';
import type { OrderItem, OrderItemType } from '../types/orderItems';
import type { Product } from '../types/products';
import type { AggregatedInformation, FromPricing, ProductSummary } from '../types/productSummaries';
import { findFromPricingForProduct, flattenProductAggregatedInfo } from './product.helpers';

/*
 * What is read from the lines of a cart or an order, and from the rows of a search.
 */

// Packages of a flight and a hotel

const AIR_ITEM = 'AirOrderItem';
const HOTEL_ITEM = 'HotelOrderItem';

const componentsOf = (item: OrderItem): readonly OrderItem[] => item.Components?.OrderItem ?? EMPTY_LIST;
const componentOfType = (item: OrderItem, type: OrderItemType): OrderItem =>
  componentsOf(item).find((component) => component['@xsi.type'] === type) ?? EMPTY_RECORD;

export const isAirHotelItem = (item?: OrderItem): boolean => {
  if (item?.['@xsi.type'] !== 'PackageOrderItem') return false;
  const types = new Set(componentsOf(item).map((component) => component['@xsi.type']));
  return types.size === 2 && types.has(AIR_ITEM) && types.has(HOTEL_ITEM);
};

export const getAirHotelComponents = (item: OrderItem): { airItem: OrderItem; hotelItem: OrderItem } => ({
  airItem: componentOfType(item, AIR_ITEM),
  hotelItem: componentOfType(item, HOTEL_ITEM),
});

export const packageGuestCount = (item: OrderItem): number | undefined =>
  getAirHotelComponents(item).airItem.Availability?.[0]?.Quantity;

// Resort fees, which are paid at the hotel

export const resortFee = (item: OrderItem): DeferredFee =>
  item.BookingDetails?.DeferredFees?.DeferredFee?.find(({ Name }) => Name?.toLowerCase() === 'resort fee') ??
  EMPTY_RECORD;

/** Of all rooms, for all nights. */
export const sumResortFees = (items: readonly OrderItem[]): number => {
  const stays = items.flatMap((item) => {
    const components = componentsOf(item);
    return components.length > 1 ? components.filter((component) => component['@xsi.type'] === HOTEL_ITEM) : [item];
  });
  const fees = stays.map((stay) => {
    const { Availability: nights = [] } = stay;
    return nights.length * (nights[0]?.Quantity ?? 0) * (resortFee(stay).FeeValue ?? 0);
  });
  return add(...fees);
};

export interface ResortFeeInfo {
  name: string;
  fee: number;
  /** What is paid for. */
  details: string[];
}

export const resortFeeInfoForItem = (item: OrderItem): ResortFeeInfo | null => {
  const stay = isAirHotelItem(item) ? getAirHotelComponents(item).hotelItem : item;
  const { '@ProductName': name } = stay;
  const { FeeValue: fee, FeeDetails = '' } = resortFee(stay);
  const details = FeeDetails.split(',').filter((detail) => detail.trim());
  return name && fee && details.length > 0 ? { name, fee, details } : null;
};

export const resortFeeInfo = (items: readonly OrderItem[]): ResortFeeInfo[] =>
  items.flatMap((item) => resortFeeInfoForItem(item) ?? []);

// Seats and terms

export interface AssignedSeat {
  section: string;
  row: string;
  seat: string;
}

/** The seats of an item, in their order in the house: always the same list for the same item. */
export const assignedSeatsForOrderItem = (item: OrderItem): readonly AssignedSeat[] =>
  item['@SupportsAssignedSeats'] === true ? seatsOf(item) : EMPTY_LIST;

const seatsOf = memoizeEach(({ BookingDetails }: OrderItem): AssignedSeat[] => {
  // One for all comparisons: `localeCompare` would make one for each.
  const { compare } = new Intl.Collator(undefined, { numeric: true });
  return (BookingDetails?.SeatAssignments?.EventSeat ?? [])
    .map((seat) => ({
      section: without(/sec(tion)?\s?/i, seat['@Section']),
      row: without(/row\s?/i, seat['@Row']),
      seat: without(/seat\s?/i, seat['@Seat']),
    }))
    .sort((a, b) => compare(placeOf(a), placeOf(b)));
});

/** "Section 101" as "101". */
const without = (word: RegExp, text: unknown) => (typeof text === 'string' ? text.replace(word, '') : '');
const placeOf = ({ section, row, seat }: AssignedSeat) => `${section} ${row} ${seat}`;

export const termsWithTypeCodes = (item: OrderItem, typeCodes: readonly string[] = []): string[] =>
  (item.BookingDetails?.Terms?.Term ?? []).flatMap(({ '@TypeCode': code = '', $: text }) =>
    text && typeCodes.includes(code) ? [text] : [],
  );

// Rows of lists

/** A search row that has been merged with its product from the catalogue. */
type MergedRow = OrderItem & Product;

type LegacyRow<Row> = Row & Omit<ProductSummary, keyof FromPricing> & FromPricing & AggregatedInformation;

/** The row with the fields that lists show as plain members of it. Lists are long, and a spread would take far longer. */
export const addLegacyTransform = <Row extends MergedRow>(row: Row): LegacyRow<Row> => {
  const { Content } = row;
  const fields = {
    LocatedWithin: Content?.LocatedWithin,
    ProductBaseFull: row['@BaseFromPrice'],
    CustomerRating: Content?.CustomerRating,
    Rating: Content?.Rating,
    TotalReviews: formatNumber(Content?.CustomerReviewCount, 0),
    ProductId: row['@Id'] ?? row['@ProductId'],
    ProductName: row.Name ?? row['@ProductName'],
  };
  const offer = Object.assign(
    flattenProductAggregatedInfo({ orderItem: row }),
    findFromPricingForProduct({ orderItems: [row], productId: row['@ProductId'] ?? row['@Id'] }),
  );
  return Object.assign({}, row, detailFields(row), Object.assign(fields, offer));
};

/** @public */
export const addLegacyTransforms = <Row extends MergedRow>(rows: readonly Row[]): LegacyRow<Row>[] =>
  rows.map(addLegacyTransform);

const detailFields = ({ Content }: MergedRow): Record<string, string | undefined> =>
  Object.fromEntries((Content?.Details?.Detail ?? []).map(({ Name = '', Value }) => [fieldName(Name), Value]));

const entryFields: Readonly<Record<string, string>> = {
  'Male entry from': 'MaleEntry',
  'Female entry from': 'FemaleEntry',
};

/** "Tour length" as "TourLength", "Age/Height/Weight restrictions" as "AgeHeightWeightRestrictions". */
const fieldName = (detail: string): string =>
  entryFields[detail] ??
  detail
    .replaceAll('/', ' ')
    .replace(/\w\S*/g, (word) => word.charAt(0).toUpperCase() + word.slice(1))
    .replace(/\s+/g, '');
