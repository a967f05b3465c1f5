import type { Review, ReviewedProduct } from '@/api/bazaarvoicereviewsAPI';
import type { ReviewStatistics } from '@/api/transforms/reviews';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import type { ProductReviewsState, ProductStatistics, ReviewStatisticsState } from './productReviews.reducer';

interface OfProduct {
  productId?: Id;
}

// Reviews

export const productReviewsSelector = (state: AppState): Partial<ProductReviewsState> =>
  state.productReviews ?? EMPTY_RECORD;

export const getReviewsByProductId = (state: AppState, { productId = '' }: OfProduct): Partial<ReviewedProduct> =>
  productReviewsSelector(state).Products?.[productId] ?? EMPTY_RECORD;

export const getAvgRatingByProductId = (state: AppState, props: OfProduct): string | undefined =>
  getReviewsByProductId(state, props).AverageOverallRating;

/** The good reviews of a product, the shortest first. */
export const getTopReviews = createSelector([productReviewsSelector], ({ Products }) =>
  memoizeEach((productId?: Id): readonly Review[] => {
    const { Reviews = EMPTY_LIST } = Products?.[productId ?? ''] ?? EMPTY_RECORD;
    const lengthOf = ({ review = '' }: Review) => review.length;
    return Reviews.filter(({ rating }) => rating === 5 || rating === 4).sort((a, b) => lengthOf(a) - lengthOf(b));
  }),
);

// Ratings

export const reviewStatisticsSelector = (state: AppState): Partial<ReviewStatisticsState> =>
  state.reviewStatistics ?? EMPTY_RECORD;

export const getAllReviewStatisticsByProductIdFactory = createSelector(
  [reviewStatisticsSelector],
  ({ Products }) =>
    (productId?: Id): ProductStatistics | undefined =>
      Products?.[productId ?? ''],
);

export const getReviewStatisticsByProductId = createSelector(
  [getAllReviewStatisticsByProductIdFactory],
  (statisticsOf) =>
    (productId?: Id): Partial<ProductStatistics> =>
      statisticsOf(productId) ?? EMPTY_RECORD,
);

export const getReviewStatisticsByProductIdFactory = createSelector(
  [getAllReviewStatisticsByProductIdFactory],
  (statisticsOf) =>
    (productId?: Id): Partial<ReviewStatistics> =>
      statisticsOf(productId)?.ReviewStatistics ?? EMPTY_RECORD,
);
