import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  getReviewStatisticsByProductId,
  getReviewStatisticsByProductIdFactory,
} from '@/shop/catalog/productReviews/productReviews.selectors';
import { getProductContent } from '@/shop/product/productState.selectors';

/*
 * How shoppers rate the open product: by the latest figures, else by what its own record tells.
 */

interface OfProduct {
  productId?: Id;
}

export const productCustomerRatingSelector = (state: AppState, { productId }: OfProduct): number | undefined =>
  Number(getReviewStatisticsByProductId(state)(productId).AverageOverallRating) ||
  getProductContent(state).CustomerRating;

export const productTotalReviewsSelector = (state: AppState, { productId }: OfProduct): number | undefined =>
  getReviewStatisticsByProductId(state)(productId).TotalReviewCount || getProductContent(state).CustomerReviewCount;

/** Of a hundred shoppers, how many would recommend it. */
export const productCustomerRecommendedPctSelector = createSelector(
  [getReviewStatisticsByProductIdFactory, getProductContent],
  (statisticsOf, content) =>
    memoizeEach((productId?: Id): number | undefined => {
      const { RecommendedCount, TotalReviewCount } = statisticsOf(productId);
      return ((RecommendedCount ?? 0) / (TotalReviewCount || 1)) * 100 || content.CustomerRecommendationPercentage;
    }),
);
