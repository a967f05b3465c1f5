import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { orbelDateFromServerString } from '@/core/dates';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  byItemId,
  type EventItem,
  getEventItems,
  getFromPricing,
  groupByDay,
  includedFee,
  type Pricing,
  pricingOf,
  type WithFee,
} from '@/shop/product/eventItems.selectors';
import { getProductInfo, getProductState, getProductType } from '@/shop/product/productState.selectors';

export const getEventItemsByProduct = createPropsSelector(
  [getEventItems, (_: AppState, { productId }: { productId?: Id } = EMPTY_RECORD) => productId],
  (items, productId): readonly EventItem[] => items.filter((item) => String(item['@ProductId']) === String(productId)),
);

export const getItemByItemId = (state: AppState, { itemId }: { itemId?: string }): EventItem =>
  byItemId(state).get(itemId) ?? EMPTY_RECORD;

export const hasAvailability = (items: readonly OrderItem[] = EMPTY_LIST): boolean =>
  items.some((item) => item['@IsAvailable']);

export const eventItemsSupportsAssignedSeats = createSelector([getEventItems], (items) =>
  items.filter((item) => item['@SupportsAssignedSeats']),
);

export const eventItemsSupportsSeatSelection = createSelector([getEventItems], (items) =>
  items.filter((item) => item['@SupportsSeatSelection']),
);

export const getAvailabilityByDay = createSelector([getEventItems], (items) => groupByDay(items));

const itemPricing = createSelector([byItemId], (items) =>
  memoizeEach(
    ({ itemId, fee }: { itemId?: string; fee?: number }) => pricingOf(items.get(itemId) ?? EMPTY_RECORD, fee),
    ({ itemId, fee }) => `${itemId}:${fee}`,
  ),
);

export const getItemPrice = (state: AppState, { itemId, ...props }: WithFee & { itemId?: string }): Pricing => {
  const fee = getProductType(state) === PRODUCT_TYPE.SHOW ? includedFee(state, props) : undefined;
  return itemPricing(state)({ itemId, fee });
};

/** Zero is nothing to show. */
const percent = (value = 0): number | undefined => Math.floor(value) || undefined;

const soldPercents = createSelector([byItemId], (items) =>
  memoizeEach((itemId?: string) => {
    const { Capacity, '@IsAvailable': isAvailable }: EventItem = items.get(itemId) ?? EMPTY_RECORD;
    return {
      highestSoldPercent: percent(Capacity?.HighestSoldPercent),
      isAvailable,
      lowestSoldPercent: percent(Capacity?.LowestSoldPercent),
      soldPercent: percent(Capacity?.SoldPercent),
    };
  }),
);

export const getItemSoldPercent = (state: AppState, { itemId }: { itemId?: string }) => soldPercents(state)(itemId);

/** A selector of its own for each element: whether some ticket type of the given items is sold out. */
export const makeGetAnySoldForEventItems = () =>
  createSelector(
    [byItemId],
    (byId) =>
      (items: readonly OrderItem[] = EMPTY_LIST): boolean =>
        items.some(({ '@ItemId': itemId }) => itemId !== undefined && byId.get(itemId)?.Capacity?.AnySoldOut === true),
  );

// All that a product page reads

export const getProductDetails = createPropsSelector(
  [getProductState, getEventItems, getEventItemsByProduct, getProductInfo, getFromPricing],
  ({ fetchState, searchStart, searchEnd }, eventItems, productEventItems, productInfo, fromPricing) => {
    const { Availability: availability, FirstAvailability: first } =
      productInfo.ProductAvailability?.[0] ?? EMPTY_RECORD;
    return {
      fetchState,
      eventItems,
      productEventItems,
      productInfo,
      availability,
      fromPricing,
      firstAvailability: first ? orbelDateFromServerString(first) : undefined,
      searchStart,
      searchEnd,
    };
  },
);

export const getCatalogData = createSelector(
  [(state: AppState) => getProductState(state).fetchState, getProductInfo],
  (fetchState, productInfo) => ({ fetchState, productInfo }),
);
