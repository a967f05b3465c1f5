import { reviewers, reviewTextsFor, reviewTitles, secondaryRatings } from '../data/reviews';
import type { JsonRecord } from '../json';
import type { Product } from '../state';
import { addDays, addMinutes, today } from '../time';

/** Ratings that have the wanted average: a usual mix, moved up or down star by star until it fits. */
const ratingsOf = ({ id, reviews: { count, average } = { count: 0, average: 0 } }: Product): number[] => {
  const usual = [5, 5, 4, 5, 3, 5, 4, 2, 5, 1];
  const ratings = Array.from({ length: count }, (_, index) => usual[(index + id) % usual.length] ?? 5);
  let missing = Math.round(count * average) - ratings.reduce((sum, rating) => sum + rating, 0);
  for (let index = 0; missing; index = (index + 1) % count) {
    const moved = (ratings[index] ?? 0) + Math.sign(missing);
    if (moved < 1 || moved > 5) continue;
    ratings[index] = moved;
    missing -= Math.sign(missing);
  }
  return ratings;
};

const pick = <T>(choice: readonly T[], index: number) => choice[index % choice.length];

/** A product's reviews, newest first. */
export const reviewsOf = (product: Product, now: number) =>
  ratingsOf(product).map((rating, index) => {
    const { pleased, others } = reviewTextsFor(product.type);
    const reviewer = pick(reviewers, index + product.id);
    return {
      ProductId: String(product.id),
      UserNickname: reviewer?.nickname,
      UserLocation: reviewer?.home,
      // No two at the same time: the app's list tells them apart by it.
      SubmissionTime: addMinutes(`${addDays(today(now), -2 * index - 1)}T21:40:00`, -index),
      ReviewText: pick(rating > 3 ? pleased : others, index) ?? '',
      Rating: rating,
      Title: pick(reviewTitles[rating] ?? [], index),
    };
  });

const rounded = (value: number) => Math.round(value * 100) / 100;

const averageRating = (product: Product): number | undefined => {
  const ratings = ratingsOf(product);
  return ratings.length ? rounded(ratings.reduce((sum, rating) => sum + rating, 0) / ratings.length) : undefined;
};

/** By the name of the rating, for products that have reviews. */
export const secondaryAverages = (product: Product): Record<string, number> => {
  const average = averageRating(product);
  const names = average ? (secondaryRatings[product.type] ?? []) : [];
  return Object.fromEntries(
    names.map((name, index) => [name, rounded(Math.min(5, (average ?? 0) + 0.2 - index * 0.15))]),
  );
};

export const reviewStatistics = (product: Product): JsonRecord => {
  const ratings = ratingsOf(product);
  const averages = Object.entries(secondaryAverages(product));
  return {
    AverageOverallRating: averageRating(product),
    // Ratings that nobody gave are missing.
    RatingDistribution: [5, 4, 3, 2, 1].flatMap((value) => {
      const count = ratings.filter((rating) => rating === value).length;
      return count ? [{ RatingValue: value, Count: count }] : [];
    }),
    RecommendedCount: ratings.filter((rating) => rating > 3).length,
    TotalReviewCount: ratings.length,
    SecondaryRatingsAveragesOrder: averages.map(([name]) => name),
    SecondaryRatingsAverages: Object.fromEntries(averages.map(([name, value]) => [name, { AverageRating: value }])),
  };
};
