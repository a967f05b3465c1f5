import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import type { StoreApi } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { EMPTY_RECORD } from '@/core/util/empty';
import { formatNumber } from '@/core/util/number.formatter';
import { NavigationService } from '@/navigation/NavigationService';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';
import { getProductInfo, isHeldProduct } from '@/shop/product/productState.selectors';
import { Modal, SheetHeader, showError } from '@/ui';
import { ProductDetailsReviews, REVIEWS_AT_ONCE } from './ProductDetailsReviews';

/** Opens the reviews of a product over the screen in front, if that is still there once they have been loaded. */
export const showReviews =
  ({ productId, productType }: { productId: Id; productType: ProductType }) =>
  async ({ dispatch, getState }: StoreApi) => {
    const routeKey = NavigationService.getCurrentRoute()?.key;
    await dispatch(getReviews({ productId, limit: REVIEWS_AT_ONCE }));
    AnalyticsTracker.trackEvent({
      type: TYPES.REVIEWS,
      category: `${productType} Reviews`,
      action: ACTIONS.CLICK,
      label: `Open ${productType} reviews`,
    });
    if (!NavigationService.isInFront(routeKey)) return;

    const state = getState();
    const { Reviews, TotalReviewCount = 0 } = getReviewsByProductId(state, { productId });
    if (!Reviews?.length) {
      showError('Reviews did not load. Please try again.');
      return;
    }
    const product: ProductInfo = isHeldProduct(state, productId) ? getProductInfo(state) : EMPTY_RECORD;
    const name = product.ProductName || 'Reviews';
    Modal.show({
      'aria-label': name,
      HeaderComponent: (
        <SheetHeader title={name} detail={`${product.TotalReviews ?? formatNumber(TotalReviewCount, 0)} Reviews`} />
      ),
      ownList: true,
      children: <ProductDetailsReviews productId={productId} />,
    });
  };
