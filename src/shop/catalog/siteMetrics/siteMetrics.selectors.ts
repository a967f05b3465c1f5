import type { ProductOrderCount, SkuOrderCount } from '@/api/types/products';
import type { Id, ServiceDateTime } from '@/api/types/values';
import { getPacificOrbelDate, type OrbelDate, OrbelInterval } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { SiteMetricsState } from './siteMetrics.reducer';

export const getSiteMetrics = (state: AppState): Partial<SiteMetricsState> => state.search?.siteMetrics ?? EMPTY_RECORD;

// Who has bought

export const getProductOrders = (state: AppState): readonly ProductOrderCount[] =>
  getSiteMetrics(state).productOrder ?? EMPTY_LIST;

export const productOrderStats = createSelector(
  [getProductOrders],
  (counts) =>
    (productId?: Id): ProductOrderCount =>
      counts.find(({ ProductId }) => ProductId === productId) ?? EMPTY_RECORD,
);

export const getSkuOrders = (state: AppState): readonly SkuOrderCount[] => getSiteMetrics(state).skuOrder ?? EMPTY_LIST;

export const skuOrderStats = createSelector(
  [getSkuOrders],
  (counts) =>
    (skuId?: Id): SkuOrderCount =>
      counts.find(({ SkuId }) => SkuId === skuId) ?? EMPTY_RECORD,
);

interface RecentPurchase {
  skuId?: Id;
  lastPurchase?: ServiceDateTime | OrbelDate;
  hours: number;
}

/** Whether a ticket type has been bought within the last so many whole hours. */
export const isSkuBookedInNumberOfHours = createSelector(
  [skuOrderStats],
  (ordersOf) =>
    ({ skuId, lastPurchase, hours }: RecentPurchase): boolean => {
      if (!skuId || !lastPurchase || !((ordersOf(skuId).OrderCount ?? 0) > 0)) return false;
      return new OrbelInterval(lastPurchase, getPacificOrbelDate()).length().hours <= hours;
    },
);

/** The ticket type that is bought most; of equal ones the first. */
export const getSkuWithMaxOrderCountSelector = createSelector(
  [getSkuOrders],
  ([first = EMPTY_RECORD, ...others]): SkuOrderCount =>
    others.reduce((most, sku) => (countOf(sku) > countOf(most) ? sku : most), first),
);

/** Not a number without a count, so that no comparison holds. */
export const countOf = ({ OrderCount = NaN }: SkuOrderCount): number => OrderCount;
