import { urls } from '../service.urls';
import { _transformReviewStatistics, type ProductStatistics, type ReviewStatisticsResult } from '../transforms/reviews';
import type { Id, OneOrMany } from '../types/values';
import { cache } from './cache';
import { getJson } from './core';

/** From the seller's own copy of the reviews' figures. */
export const getReviewStatistics = async ({
  productId,
}: {
  productId?: OneOrMany<Id>;
}): Promise<ReviewStatisticsResult> => {
  const ids = [productId || []].flat().map(encodeURIComponent);
  if (ids.length === 0) return {};
  return cache.reviewStatistics.load(JSON.stringify({ productId }), async () => {
    const url = `${urls().REVIEW_STATISTICS}/${ids.join(',')}`;
    const { Results = [] } = await getJson<{ Results?: ProductStatistics[] }>(url);
    return { TotalResults: Results.length, ..._transformReviewStatistics(Results) };
  });
};
