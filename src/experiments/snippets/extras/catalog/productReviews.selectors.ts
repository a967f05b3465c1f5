import type { ReviewedProduct } from '@/api/bazaarvoicereviewsAPI';
import type { ReviewStatistics } from '@/api/transforms/reviews';
import type { Id } from '@/api/types/values';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  getReviewsByProductId,
  getReviewStatisticsByProductIdFactory,
} from '@/shop/catalog/productReviews/productReviews.selectors';

/** What guests praise in hotels: the words for which their reviews are searched, and how we say it. */
const highlights = {
  location: '"location was perfect"',
  club: '"amazing night life"',
  view: '"views were great"',
  staff: '"great staff"',
  clean: '"super clean rooms"',
  pool: '"wonderful pool area"',
  bed: '"comfortable beds"',
  food: '"amazing food"',
};

const MOST_HIGHLIGHTS = 3;

/** What most guests of a hotel praise, once all of the words have been counted. */
export const getHighlightedHotelReviews = createPropsSelector(
  // Further reviews bring the same counts in a new record.
  [
    (state: AppState, props: { productId?: Id }) =>
      JSON.stringify(getReviewsByProductId(state, props).Phrases ?? EMPTY_RECORD),
  ],
  (text): readonly { snippet: string; count: number }[] => {
    const counts: ReviewedProduct['Phrases'] = JSON.parse(text);
    const entries = Object.entries(highlights);
    if (!entries.every(([word]) => word in counts)) return EMPTY_LIST;
    return entries
      .map(([word, snippet]) => ({ snippet, count: counts[word] || 0 }))
      .sort((a, b) => b.count - a.count)
      .slice(0, MOST_HIGHLIGHTS);
  },
);

export const getKeyFromReviewStatisticOfProduct = createSelector(
  [getReviewStatisticsByProductIdFactory],
  (statisticsOf) =>
    (productId?: Id) =>
    <Key extends keyof ReviewStatistics>(key: Key): ReviewStatistics[Key] | undefined =>
      statisticsOf(productId)[key],
);

interface SkuOfShow {
  productId?: Id;
  skuId: Id;
  skuPrice: number;
  productLowestPrice: number;
  /** Between the dearest and the cheapest ticket. */
  priceGap: number;
}

const rounded = (value: number, decimals: number): number => Math.round(value * 10 ** decimals) / 10 ** decimals;

/** The rating of a show's view of the stage, moved a little so that dearer tickets rate better. */
export const getUniqueStageViewRatingForSku = createSelector([getReviewStatisticsByProductIdFactory], (statisticsOf) =>
  memoizeEach(
    ({ productId, skuId, skuPrice, productLowestPrice, priceGap }: SkuOfShow): number => {
      const view = Number(statisticsOf(productId).SecondaryRatingsAverages?.ViewOfStage ?? NaN);
      const forPrice = rounded(0.2 * ((skuPrice - productLowestPrice) / priceGap) - 0.1, 1);
      const forSku = ((Number(skuId) % 3) - 1) / 10;
      return Math.min(5, Math.max(0, rounded(view + forPrice + forSku, 2)));
    },
    ({ skuId }) => skuId,
  ),
);

const unlistedRatings = ['CustomerService', 'AccuracyOfDescription', 'RoomLocation'];

interface SecondaryRating {
  label?: string;
  rating?: string;
}

/** What a product was rated for beside the whole, and what it is best at. */
export const productSecondaryRatingAveragesSelector = createSelector(
  [getReviewStatisticsByProductIdFactory],
  (statisticsOf) =>
    memoizeEach((productId?: Id): { ratings: readonly SecondaryRating[]; top: SecondaryRating } => {
      const ratings = Object.entries(statisticsOf(productId).SecondaryRatingsAverages ?? EMPTY_RECORD)
        .filter(([name]) => !unlistedRatings.includes(name))
        .map(([name, rating]): SecondaryRating => ({ label: inWords(name), rating }));
      const top = ratings.reduce<SecondaryRating>(
        (best, entry) => (Number(entry.rating) >= Number(best.rating ?? -Infinity) ? entry : best),
        { label: undefined, rating: undefined },
      );
      return { ratings, top };
    }),
);

/** "ViewOfStage" as "View of stage". */
const inWords = (name: string): string =>
  name.charAt(0) +
  name
    .replace(/([A-Za-z\d])(?=[A-Z])/g, '$1 ')
    .slice(1)
    .toLowerCase();
