import { createSelector } from '@/core/selectors';
import type { AppState, BrowseState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { RecentProductsState } from '@/shop/catalog/recentProducts/recentProducts.reducer';

export const getBrowseState = (state?: Partial<AppState>): Partial<BrowseState> => state?.browse ?? EMPTY_RECORD;

export const getRecentProductsState = (state?: Partial<AppState>): Partial<RecentProductsState> =>
  getBrowseState(state).recentProducts ?? EMPTY_RECORD;

/** Latest first. */
export const getProducts = (state: AppState): RecentProductsState['products'] =>
  getRecentProductsState(state).products ?? EMPTY_LIST;

export const getRecentProductsMax = (state: AppState) => getRecentProductsState(state).maxProducts;

export const getRecentProductIds = createSelector([getProducts], (products) =>
  products.map(({ productId }) => productId),
);

export const isProductIdRecentlySeen = (state: AppState, { productId }: { productId: number }): boolean =>
  getRecentProductIds(state).includes(productId);

export const getRecentProducts = createSelector([getProducts], (products) => ({ products }));

/** What is shown of those that can be bought. */
export const getProductsData = (state: AppState) => getRecentProductsState(state).productsData;

export const getRecentProductsData = createSelector([getProductsData], (productsData) => ({ productsData }));
