import type { SearchRow } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';

/** A row of the result list: what the service tells of it, and what the selectors have worked out. */
export type SearchResultItem = Omit<SearchRow, 'CustomerRating'> & {
  /** A text with one decimal, empty for a product without a rating; a number before the selectors have seen it. */
  CustomerRating?: number | string;
  /** Enough people have rated it for the rating to count. */
  MeetsReviewThreshold?: boolean;

  isInHighDemand?: boolean;
  /** Of one piece, before a discount. */
  highPrice?: number;
  /** Of one piece. */
  avgPrice?: number;
  highestSoldPercent?: number;
  lowestSoldPercent?: number;
  soldPercent?: number;
  anySoldOut?: boolean;
  lowestCapacity?: number;

  /** The place in the sorted list of a hotel that is also shown out of turn. */
  index?: number;
  isPreferred?: boolean;
  isSponsored?: boolean;
  /** Stands for the preferred hotel when it has no row. */
  id?: Id;
  soldOut?: boolean;
};

/** One choice of a shopper who filters the results of a product type. */
export type FilterEntry = {
  /** "any" stands for the whole category. */
  id: Id;
  category: string;
  checked?: boolean;
  /** Only of a price range. */
  options?: PriceRange;
};

export type PriceRange = { min: number; max: number };
