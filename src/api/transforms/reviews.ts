import { formatNumber } from '@/core/util/number.formatter';
import type { Id } from '../types/values';

/** How many reviews gave a rating from 1 to 5. */
export type RatingCount = { RatingValue?: number; Count?: number };

type SecondaryRatings = {
  /** Names such as "SeatComfort", in the order in which they are shown. */
  SecondaryRatingsAveragesOrder?: string[];
};

/** The statistics of one product as the reviews service, or the seller's copy of it, sends them. */
export type ProductStatistics = SecondaryRatings & {
  Id?: Id;
  TotalReviewCount?: number;
  ReviewStatistics?: SecondaryRatings & {
    AverageOverallRating?: number;
    RatingDistribution?: RatingCount[];
    RecommendedCount?: number;
    TotalReviewCount?: number;
    SecondaryRatingsAverages?: Record<string, { AverageRating?: number } | undefined>;
  };
};

export type ReviewStatistics = {
  AverageOverallRating?: number;
  /** With an entry for every rating. */
  RatingDistribution?: RatingCount[];
  RecommendedCount?: number;
  TotalReviewCount?: number;
  /** "4.5" by name. */
  SecondaryRatingsAverages: Record<string, string>;
};

/** By product id. */
export type StatisticsByProduct = {
  Products: Record<
    string,
    { ReviewStatistics: ReviewStatistics; TotalReviewCount?: number; AverageOverallRating: string }
  >;
};

/** Empty when the query names no product. */
export type ReviewStatisticsResult = Partial<StatisticsByProduct> & { TotalResults?: number };

export const _transformReviewStatistics = (products: readonly ProductStatistics[] = []): StatisticsByProduct => ({
  Products: Object.fromEntries(
    products.map((product) => {
      const { TotalReviewCount, AverageOverallRating } = product.ReviewStatistics ?? {};
      const statistics = statisticsOf(product);
      return [
        product.Id,
        { ReviewStatistics: statistics, TotalReviewCount, AverageOverallRating: formatNumber(AverageOverallRating, 1) },
      ];
    }),
  ),
});

export const statisticsOf = ({ ReviewStatistics = {}, ...product }: ProductStatistics): ReviewStatistics => {
  const { SecondaryRatingsAverages: averages = {} } = ReviewStatistics;
  const names = ReviewStatistics.SecondaryRatingsAveragesOrder ?? product.SecondaryRatingsAveragesOrder ?? [];
  return {
    AverageOverallRating: ReviewStatistics.AverageOverallRating,
    RatingDistribution: _transformRatingDistribution(ReviewStatistics.RatingDistribution),
    RecommendedCount: ReviewStatistics.RecommendedCount,
    TotalReviewCount: ReviewStatistics.TotalReviewCount,
    SecondaryRatingsAverages: Object.fromEntries(
      names.map((name) => [name, formatNumber(averages[name]?.AverageRating, 1)]),
    ),
  };
};

/** The service leaves out ratings that nobody gave. */
export const _transformRatingDistribution = <Ratings extends RatingCount[] | undefined>(given: Ratings) => {
  if (!Array.isArray(given) || given.length >= 5) return given;
  const missing = [1, 2, 3, 4, 5].filter((value) => !given.some(({ RatingValue }) => RatingValue === value));
  return [...given, ...missing.map((RatingValue) => ({ RatingValue, Count: 0 }))];
};
