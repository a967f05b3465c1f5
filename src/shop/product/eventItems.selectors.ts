import { filterIsAvailable, getAveragePrice, totalQuantity } from '@/api/records/product.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuInfo } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import { ALL_IN_PRICES, FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { compareFnFactory } from '@/core/util/compare';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { lowestPriceSeenSelector } from '@/shop/account/myAccount.selectors';
import { getProductInfo, getProductType, getRawEventItems, getSkuInfo } from './productState.selectors';

/*
 * What is on offer for the open product: performances, departures or rooms, with the prices of one ticket or night.
 */

export type EventItem = OrderItem & {
  skuInfo?: SkuInfo;
  /** Of one piece, in whole dollars. */
  avgPrice?: number;
  /** The same before a discount. */
  highPrice?: number;
};

// Prices of one piece

interface AvailabilityMetrics {
  qty: number;
  avgExtraPersonCharge: number;
}

export const getAvailabilityMetrics = (item: OrderItem): AvailabilityMetrics => {
  const { Availability = [] } = item;
  const charges = Availability.reduce((sum, { ExtraPersonCharge = 0 }) => sum + ExtraPersonCharge, 0);
  return {
    qty: totalQuantity(item),
    avgExtraPersonCharge: Availability.length > 0 ? charges / Availability.length : 0,
  };
};

export const getHighPrice = (
  { CrossOutPricing, BasePrice = NaN }: OrderItem,
  { qty }: Pick<AvailabilityMetrics, 'qty'>,
): number | undefined =>
  known(Math.round(CrossOutPricing ? (CrossOutPricing.Price ?? NaN) : qty > 0 ? BasePrice / qty : BasePrice));

const known = (price: number): number | undefined => (Number.isNaN(price) ? undefined : price);

export const getEventItems = createSelector([getRawEventItems, getSkuInfo], (items, skuInfo): readonly EventItem[] =>
  items.length === 0
    ? EMPTY_LIST
    : items.map((item) => {
        const metrics = getAvailabilityMetrics(item);
        // Thirty fields: in browsers a spread takes many times as long; phones would be a little faster with it.
        return Object.assign({}, item, {
          skuInfo: skuInfo[item['@SkuId'] ?? ''],
          avgPrice: known(getAveragePrice(item, metrics)),
          highPrice: getHighPrice(item, metrics),
        });
      }),
);

// One of them, or some

const firstBy = (field: '@ItemId' | '@SkuId') =>
  createSelector([getEventItems], (items) => {
    const byId = new Map<Id | undefined, EventItem>();
    for (const item of items) if (!byId.has(item[field])) byId.set(item[field], item);
    return byId;
  });

export const byItemId = firstBy('@ItemId');
const bySkuId = firstBy('@SkuId');

export const getSkuInfoById = (state: AppState, { skuId }: { skuId?: Id }): EventItem =>
  bySkuId(state).get(skuId) ?? EMPTY_RECORD;

export const getLastPurchase = (state: AppState) => getRawEventItems(state)[0]?.LastPurchase;

/** By the day on which they start: "2020-03-05". */
export const groupByDay = <Item extends OrderItem>(items: readonly Item[]): Record<string, Item[] | undefined> => {
  const days: Record<string, Item[] | undefined> = {};
  for (const item of items) (days[item.StartDate?.split('T')[0] ?? ''] ??= []).push(item);
  return days;
};

// The price of the product, and of one item

const byPrice = compareFnFactory({ id: 'avgPrice' });

/** The cheapest one that can be bought; of a product that is sold out, the cheapest there was. */
export const getLowestPriceItem = createSelector(
  [getEventItems, (state: AppState) => getFeature(state)(FEATURES.DISABLE_FILTER_SOLD_OUT_FROM_LOWEST_PRICE)],
  (items, withSoldOut): EventItem | undefined => {
    const available = withSoldOut ? items : filterIsAvailable(items);
    return [...(available.length > 0 ? available : items)].sort(byPrice)[0];
  },
);

export interface WithFee {
  /** Of one order, as the product type is configured. */
  orderProcessingFee?: number;
}

export interface Pricing {
  avgPrice?: number | null;
  highPrice?: number | null;
}

/** All fees are part of the price while that is switched on. */
export const pricingOf = (
  { avgPrice, highPrice, Fee = 0 }: EventItem,
  orderProcessingFee: number | undefined,
): Pricing => {
  const whole = (price = NaN) => known(Math.round(price + Fee + (orderProcessingFee ?? 0)));
  return orderProcessingFee ? { avgPrice: whole(avgPrice), highPrice: whole(highPrice) } : { avgPrice, highPrice };
};

export const includedFee = (state: AppState, { orderProcessingFee }: WithFee = EMPTY_RECORD): number | undefined =>
  getFeature(state)(ALL_IN_PRICES) ? orderProcessingFee : undefined;

export const getFromPricing = createSelector(
  [getLowestPriceItem, getProductInfo, includedFee],
  (cheapest, { ProductPrice, ProductBasePrice }, fee): Pricing =>
    cheapest ? pricingOf(cheapest, fee) : { avgPrice: ProductPrice || null, highPrice: ProductBasePrice || null },
);

/** Whether the shopper has seen no lower price for this type of product. */
export const isLowestPriceSeen = (state: AppState, props?: WithFee): boolean => {
  const lowestSeen = lowestPriceSeenSelector(state)(getProductType(state) ?? '');
  return lowestSeen !== undefined && (getFromPricing(state, props).avgPrice ?? 0) <= lowestSeen;
};

// What is left

/** By item id. Every row of a list asks for its own, so the map is made once for all. */
const quantitiesLeft = createSelector([byItemId], (items) => {
  const left = new Map<string, number>();
  for (const [itemId, { Capacity, Availability }] of items) {
    const lowest = Capacity?.LowestQuantityInAggregate;
    const available = Availability?.[0]?.QuantityAvailable;
    if (itemId && lowest && available) left.set(String(itemId), Math.min(lowest, available));
  }
  return left;
});

/** A selector of its own for each element: the fewest that are left of any of the given items. */
export const makeGetLowestQuantityInAggregateForEventItems = () =>
  createSelector([quantitiesLeft], (left) => (items?: readonly OrderItem[]): number | undefined => {
    const quantities = (items ?? EMPTY_LIST).flatMap((item) => left.get(item['@ItemId'] ?? '') ?? []);
    return quantities.length > 0 ? Math.min(...quantities) : undefined;
  });

const lowestQuantityOf = makeGetLowestQuantityInAggregateForEventItems();

export const getLowestQuantityInAggregateForEventItemsWithThreshold = (
  state: AppState,
  items: readonly OrderItem[] | undefined,
  threshold: number,
): number | undefined => {
  const lowest = lowestQuantityOf(state)(items);
  return lowest !== undefined && lowest <= threshold ? lowest : undefined;
};
