import { chance } from '../chance';
import { reviewers, reviewTitles, secondaryRatings, sentencesFor } from '../data/reviews';
import type { JsonRecord } from '../json';
import type { Product } from '../products';
import { addMinutes, type CityTime, today } from '../time';

/** Ratings that have the wanted average: a usual mix, moved up or down star by star until it fits. */
const buildRatings = (id: number, { count, average }: NonNullable<Product['reviews']>): readonly number[] => {
  const usual = [5, 5, 4, 5, 3, 5, 4, 2, 5, 1];
  const ratings = Array.from({ length: count }, (_, index) => usual[Math.floor(chance(`${id} ${index}`) * 10)] ?? 5);
  let missing = Math.round(count * average) - ratings.reduce((sum, rating) => sum + rating, 0);
  for (let index = 0; missing; index = (index + 1) % count) {
    const moved = (ratings[index] ?? 0) + Math.sign(missing);
    if (moved < 1 || moved > 5) continue;
    ratings[index] = moved;
    missing -= Math.sign(missing);
  }
  return ratings;
};

const held = new WeakMap<object, readonly number[]>();

const ratingsOf = ({ id, reviews }: Product): readonly number[] => {
  if (!reviews) return [];
  const ratings = held.get(reviews) ?? buildRatings(id, reviews);
  held.set(reviews, ratings);
  return ratings;
};

const pick = <T>(choice: readonly T[], index: number) => choice[index % choice.length];

const goldenRatio = 0.618;

/** One to five sentences. The first ones take turns, the others come as they fall. */
const reviewText = ({ id, type }: Product, rating: number, index: number): string => {
  const { pleased, others } = sentencesFor(type);
  const most = Math.ceil(chance(`length ${id} ${index}`) ** 1.5 * 5);
  const sentences = Array.from({ length: most }, (_, place) => {
    const choice = rating > 3 || (rating === 3 && place % 2) ? pleased : others;
    const share = place ? chance(`${place} ${id} ${index}`) : (chance(`${id}`) + index * goldenRatio) % 1;
    return choice[Math.floor(share * choice.length)];
  });
  return [...new Set(sentences)].join(' ');
};

const daysOfReviews = 900;

/** A product's reviews, newest first. */
export const reviewsOf = (product: Product, now: number) => {
  const ratings = ratingsOf(product);
  const timeOf = (index: number): CityTime =>
    addMinutes(`${today(now)}T00:00:00`, -Math.round(150 + (index * daysOfReviews * 1440) / ratings.length));
  return ratings.map((rating, index) => {
    const [UserNickname, home] = pick(reviewers, index * 7 + product.id) ?? [];
    return {
      ProductId: String(product.id),
      UserNickname,
      UserLocation: index % 6 === 4 ? undefined : home,
      // Two of them have come in the same second.
      SubmissionTime: timeOf(index === 7 ? 6 : index),
      // Some people leave their stars without a word.
      ReviewText: index % 40 === 5 ? undefined : reviewText(product, rating, index),
      Rating: rating,
      Title: pick(reviewTitles[rating] ?? [], index),
    };
  });
};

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
