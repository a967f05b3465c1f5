import { isAwaited } from '@/api/search.fetchStates';
import type { SkuOrderCount } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import type { SiteMetricsState } from '@/shop/catalog/siteMetrics/siteMetrics.reducer';
import { countOf, getSiteMetrics, getSkuOrders } from '@/shop/catalog/siteMetrics/siteMetrics.selectors';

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

/** The ticket type that is bought most; of equal ones the last. */
export const mostPopularSkuSelector = createSelector([getSkuOrders], ([first, ...others]): SkuOrderCount | undefined =>
  others.reduce((most, sku) => (most && countOf(most) > countOf(sku) ? most : sku), first),
);

export const isMostPopularSkuSelectorFactory = createSelector(
  [mostPopularSkuSelector],
  (mostPopular) =>
    (skuId?: Id): boolean =>
      mostPopular !== undefined && mostPopular.SkuId === skuId,
);
