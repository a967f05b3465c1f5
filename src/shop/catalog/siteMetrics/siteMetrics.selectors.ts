import { isAwaited } from '@/api/search.fetchStates';
import type { ProductOrderCount, SkuOrderCount } from '@/api/types/products';
import type { Id, ServiceDateTime } from '@/api/types/values';
import { getPacificOrbelDate, OrbelInterval, type OrbelDate } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { SiteMetricsState } from './siteMetrics.reducer';

const getSiteMetrics = (state: AppState): Partial<SiteMetricsState> => state.search?.siteMetrics ?? EMPTY_RECORD;

export const isFetching = (state: AppState): boolean => isAwaited(getSiteMetrics(state).fetchState);

// Who is looking

export const productViewsSelector = (state: AppState): SiteMetricsState['productViews'] =>
  getSiteMetrics(state).productViews || EMPTY_RECORD;

/** By how many percent more than usual a product type is looked at. */
export const getSearchVolumeIncrease = createSelector(
  [productViewsSelector],
  (views) =>
    (baseline: number): number | undefined =>
      typeof views === 'number' && views > baseline ? Math.trunc(((views - baseline) / baseline) * 100) : undefined,
);

const ofProduct = (views: SiteMetricsState['productViews'] | undefined, productId?: Id): number | undefined =>
  typeof views === 'object' ? views[productId ?? ''] : undefined;

export const getCurrentViews = createSelector(
  [productViewsSelector],
  (views) =>
    (productId?: Id): number | undefined =>
      ofProduct(views, productId),
);

export const getCurrentlyCheckingOut = (state: AppState, { productId }: { productId?: Id }): number | undefined =>
  ofProduct(getSiteMetrics(state).currentlyCheckingOut, productId);

export const promotionViewsSelector = (state: AppState): SiteMetricsState['promotionViews'] =>
  getSiteMetrics(state).promotionViews ?? EMPTY_RECORD;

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

/** The same; of equal ones the last. */
export const mostPopularSkuSelector = createSelector([getSkuOrders], ([first, ...others]): SkuOrderCount | undefined =>
  others.reduce((most, sku) => (most && countOf(most) > countOf(sku) ? most : sku), first),
);

/** Not a number without a count, so that no comparison holds. */
const countOf = ({ OrderCount = NaN }: SkuOrderCount): number => OrderCount;

export const isMostPopularSkuSelectorFactory = createSelector(
  [mostPopularSkuSelector],
  (mostPopular) =>
    (skuId?: Id): boolean =>
      mostPopular !== undefined && mostPopular.SkuId === skuId,
);
