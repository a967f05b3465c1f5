import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { toggleSeatConfirmInterstitial } from '@/core/uiSlices/simpleToggle.selectors';
import { isProcessingCart } from '@/shop/cart/cart.selectors';
import * as product from '@/shop/product/productState.selectors';
import * as skus from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { hasCartErrorSelector } from '../cart/cartState.selectors';
import { isNavigating } from '../pages/externalNav.selectors';
import { shouldDisplayLoaderUtil } from './shouldDisplayLoaderUtil';

interface OfIndicator {
  key?: string;
}

const keyOf = (_: AppState, { key }: OfIndicator = {}): string => {
  if (!key) throw new Error('key is required by shouldDisplayIndicatorSelector');
  return key;
};

/**
 * Whether an indicator is to be shown still. The clock is read only when the indicators change, which they also do once
 * the time is up.
 */
export const shouldDisplayIndicatorSelector = createSelector(
  [(state: AppState) => state.ui.indicator, keyOf],
  (indicators, key) => Date.now() < (indicators[key]?.displayUntilTime ?? 0),
);

export const shouldDisplayProductDetailsLoader = (state: AppState): boolean =>
  shouldDisplayLoaderUtil(
    hasCartErrorSelector(state),
    product.getFetchError(state),
    isProcessingCart(state),
    isNavigating(state),
    product.isFetching(state),
  );

export const shouldDisplayProductSkusLoader = (state: AppState): boolean =>
  shouldDisplayLoaderUtil(
    hasCartErrorSelector(state),
    skus.getFetchError(state),
    isProcessingCart(state),
    isNavigating(state),
    skus.isFetching(state),
    toggleSeatConfirmInterstitial(state),
  );
