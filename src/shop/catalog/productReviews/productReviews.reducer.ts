import type { ProductReviews, ReviewedProduct } from '@/api/bazaarvoicereviewsAPI';
import { type ActionOf, type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { EMPTY_RECORD } from '@/core/util/empty';
import type * as actions from './reviews.actions';
import { CONSTANTS } from './reviews.constants';

export type ProductStatistics = Pick<ReviewedProduct, 'ReviewStatistics' | 'TotalReviewCount' | 'AverageOverallRating'>;

interface ByProduct<Entry> {
  /** How many products are held. */
  TotalResults?: number;
  Products: Readonly<Record<string, Entry | undefined>>;
}

export type ProductReviewsState = ByProduct<ReviewedProduct>;
export type ReviewStatisticsState = ByProduct<ProductStatistics>;

declare module '@/core/store/state' {
  interface AppState {
    productReviews: ProductReviewsState;
    reviewStatistics: ReviewStatisticsState;
  }
}

const logger = createLogger('orbel-app-retail-travel.productReviews.reducer');

const initialState = { Products: EMPTY_RECORD };

const counted = <Entry>(products: ByProduct<Entry>['Products']): ByProduct<Entry> => ({
  TotalResults: Object.keys(products).length,
  Products: products,
});

/** Reviews are requested for one product at a time. */
const reviewedIn = (response: ProductReviews | undefined) => Object.entries(response?.Products ?? EMPTY_RECORD).at(0);

/** What shoppers have written of each product. */
export const productReviewsReducer = handleActions<ProductReviewsState, ActionOf<typeof actions.getReviews>>(
  {
    [CONSTANTS.GET_PRODUCT_REVIEWS]: {
      start: logOnly(logger.log, 'start: getting product reviews'),
      next: (state, { payload }) => {
        logger.log('complete: received all product reviews', state, payload);
        const products: Record<string, ReviewedProduct | undefined> = payload?.Products
          ? { ...state.Products, ...payload.Products }
          : {};
        const [id, reviewed] = reviewedIn(payload) ?? [];
        // Further pages of reviews are requested without phrases.
        if (id && reviewed?.Phrases) {
          products[id] = { ...reviewed, Phrases: { ...reviewed.Phrases, ...state.Products[id]?.Phrases } };
        }
        return counted(products);
      },
      throw: logOnly(logger.error, 'error: issue with fetching product reviews'),
    },
  },
  initialState,
);

/** What their ratings come to. */
export const reviewStatisticsReducer = handleActions<ReviewStatisticsState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.GET_REVIEW_STATISTICS]: {
      start: logOnly(logger.log, 'start: getting review statistics'),
      next: (state, { payload }) => {
        logger.log('complete: received all review statistics', state, payload);
        return counted(payload?.Products ? { ...state.Products, ...payload.Products } : {});
      },
      throw: logOnly(logger.error, 'error: issue with fetching review statistics'),
    },
    [CONSTANTS.GET_PRODUCT_REVIEWS]: {
      start: logOnly(logger.log, 'reviewStatisticsReducer start: getting product reviews'),
      next: (state, { payload }) => {
        logger.log('reviewStatisticsReducer complete: received all product reviews', state, payload);
        const [id, reviewed] = reviewedIn(payload) ?? [];
        if (!id || !reviewed) return state;
        const { ReviewStatistics, TotalReviewCount, AverageOverallRating } = reviewed;
        return counted({ ...state.Products, [id]: { ReviewStatistics, TotalReviewCount, AverageOverallRating } });
      },
      throw: logOnly(logger.error, 'reviewStatisticsReducer error: issue with fetching product reviews'),
    },
  },
  initialState,
);
