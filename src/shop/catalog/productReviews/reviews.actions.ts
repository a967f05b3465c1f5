import type { Id, OneOrMany } from '@/api/types/values';
import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import * as api from '@/shop/catalog/catalogData/catalogData.api';
import { CONSTANTS } from './reviews.constants';

type ReviewsQuery = Parameters<typeof api.getProductReviews>[0];

/** The latest reviews of one product, and how many of them hold the given phrases. */
export const getReviews = createActionThunk(
  CONSTANTS.GET_PRODUCT_REVIEWS,
  (query: ReviewsQuery, _: StoreApi) => api.getProductReviews(query),
  (query: ReviewsQuery) => query,
);

/** The figures of one or many products, without the reviews themselves. */
export const getReviewStatistics = createAction(
  CONSTANTS.GET_REVIEW_STATISTICS,
  (query: { productId?: OneOrMany<Id> }) => api.getReviewStatistics(query),
  (query) => query,
);
