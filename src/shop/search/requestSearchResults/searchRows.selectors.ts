import { getAveragePrice, totalQuantity } from '@/api/records/product.helpers';
import type { SearchRow } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { formatNumber } from '@/core/util/number.formatter';
import { getReviewStatisticsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { getDistinctMerchListItemIds } from '@/shop/catalog/requestMerchList/requestMerchList.selectors';
import { getPreferredProductId } from '@/shop/search/searchWidget/searchWidget.selectors';
import { isBookedInLastTwoHours } from './lastPurchase';
import { getItemsWithLegacyTransforms } from './optimizedRows.selectors';
import { filterItems } from './search.filtering';
import { isSortId, sortRows } from './search.sorts';
import type { SearchResultItem } from './search.types';
import { getFilterCategoriesWithCondition, hasOptimizedResults } from './searchCategories.selectors';
import {
  getAdditionalDateAvailability,
  getCrossSellListCode,
  getCurrentKey,
  getFetchError,
  getFilters,
  getItems,
  getMemberDealSelector,
  getProductType,
  getSortId,
  isFetching,
} from './searchState.selectors';

/*
 * From the rows of a response to the list on the screen, step by step: given their ratings and prices, sorted, filtered
 * and split by day. A change runs only the steps from its own on.
 *
 * A response can have 666 rows of some seventy fields. Each row is copied once, and the copy is kept with the row that it
 * was made from: another sort, filter or day only moves references. Never copy these copies as a whole: that takes ten
 * times as long as the first time.
 */

type ScreenProps = Parameters<typeof getPreferredProductId>[1];

/** The rows of the response, whichever kind of search has brought them. */
export const getItemsToggledOptimizedSearchRequest = (state: AppState): readonly SearchRow[] =>
  hasOptimizedResults(state) ? getItemsWithLegacyTransforms(state) : getItems(state);

export const getMaxPrice = createSelector([getItemsToggledOptimizedSearchRequest], (rows) =>
  rows.reduce((highest, { ProductPriceFull }) => Math.max(highest, ProductPriceFull ?? 0), 0),
);

/** The end of a price slider that moves in steps. */
export const getMaxPriceByPriceStep = (
  state: AppState,
  { step, roundUp }: { step: number; roundUp?: boolean },
): number => (roundUp ? Math.ceil : Math.floor)(getMaxPrice(state) / step) * step;

// Ratings, prices and what is left

/** As many reviews do not make a rating yet. */
const TOO_FEW_REVIEWS = 20;

type StatisticsLookup = ReturnType<typeof getReviewStatisticsByProductId>;

/** The latest statistics where they have been loaded, else what the search has told. */
export const _customerRatingForItem = (
  { CustomerRating, TotalReviews = '' }: Pick<SearchResultItem, 'CustomerRating' | 'TotalReviews'>,
  statisticsOf: StatisticsLookup,
  productId: Id = '',
) => {
  const { AverageOverallRating, TotalReviewCount } = statisticsOf(productId);
  return {
    CustomerRating: Number(AverageOverallRating) ? AverageOverallRating : formatNumber(CustomerRating, 1),
    MeetsReviewThreshold: (TotalReviewCount ?? Number(TotalReviews.replaceAll(',', ''))) > TOO_FEW_REVIEWS,
  };
};

/** Zero, and what could not be worked out, is nothing to show. */
const shown = (value: number): number | undefined => value || undefined;

const makeItem = (row: SearchRow, statisticsOf: StatisticsLookup): SearchResultItem => {
  const { BasePrice = NaN, Capacity, CrossOutPrice, LastPurchase } = row;
  const quantity = totalQuantity(row);
  return {
    ...row,
    ..._customerRatingForItem(row, statisticsOf, row['@ProductId']),
    isInHighDemand: LastPurchase ? isBookedInLastTwoHours(LastPurchase) : undefined,
    highPrice: shown(Math.round(CrossOutPrice ?? BasePrice / (quantity || 1))),
    avgPrice: shown(getAveragePrice(row, { qty: quantity })),
    highestSoldPercent: shown(Math.floor(Capacity?.HighestSoldPercent ?? 0)),
    lowestSoldPercent: shown(Math.floor(Capacity?.LowestSoldPercent ?? 0)),
    soldPercent: shown(Math.floor(Capacity?.SoldPercent ?? 0)),
    anySoldOut: Capacity?.AnySoldOut ?? false,
    lowestCapacity: shown(Capacity?.LowestQuantityInAggregate ?? 0),
  };
};

const itemsByRow = new WeakMap<SearchRow, { statistics: unknown; item: SearchResultItem }>();

const itemOf = (row: SearchRow, statisticsOf: StatisticsLookup): SearchResultItem => {
  const statistics = statisticsOf(row['@ProductId'] ?? '');
  const held = itemsByRow.get(row);
  if (held && held.statistics === statistics) return held.item;
  const item = makeItem(row, statisticsOf);
  itemsByRow.set(row, { statistics, item });
  return item;
};

export const itemsWithRatings = createSelector(
  [getItemsToggledOptimizedSearchRequest, getReviewStatisticsByProductId],
  (rows, statisticsOf) => rows.map((row) => itemOf(row, statisticsOf)),
);

// Order

export const getSortedItems = createSelector(
  [itemsWithRatings, (state: AppState) => getSortId(state)()],
  // A saved sort can be one that the app no longer has.
  (rows, sortId): readonly SearchResultItem[] => (isSortId(sortId) ? sortRows(rows, sortId) : rows),
);

/** An offer is put on top until enough shoppers have seen it there. */
const isHighlighted = ({
  PromotionType,
  PromotionUserViewCount: views = NaN,
  PromotionHighlightedViewThreshold: enough = NaN,
}: SearchResultItem): boolean => PromotionType === 'ERF' && views <= enough;

export const getOrderedERFItems = createSelector([getSortedItems], (rows) => {
  const highlighted = rows.find(isHighlighted);
  return highlighted ? [highlighted, ...rows.filter((row) => row !== highlighted)] : rows;
});

const getSponsoredIds = (state: AppState): readonly Id[] => {
  const listCode = getCrossSellListCode(state);
  return listCode ? getDistinctMerchListItemIds(state, listCode) : EMPTY_LIST;
};

/** The preferred hotel goes first, else two sponsored ones frame the list. All keep their own place. */
const getOrderedHotels = createPropsSelector(
  [getSortedItems, getOrderedERFItems, getPreferredProductId, getSponsoredIds],
  (sorted, ordered, preferredId, [firstSponsored, secondSponsored]) => {
    const copyOf = (id: Id | undefined, mark: SearchResultItem): SearchResultItem[] => {
      const index = sorted.findIndex((row) => String(row['@ProductId']) === String(id));
      return index < 0 ? [] : [{ ...sorted[index], index, ...mark }];
    };
    const preferred = copyOf(preferredId, { isPreferred: true });
    if (preferred.length > 0) return [...preferred, ...ordered];

    const missing = Number(preferredId) ? [{ id: preferredId, soldOut: true }] : [];
    const first = copyOf(firstSponsored, { isSponsored: true });
    const last = first.length > 0 ? copyOf(secondSponsored, { isSponsored: true }) : [];
    return [...first, ...missing, ...ordered, ...last];
  },
);

const anyHotelScreen: ScreenProps = { productType: PRODUCT_TYPE.HOTEL };

export const getOrderedItems = (state: AppState, props: ScreenProps = anyHotelScreen): readonly SearchResultItem[] =>
  getProductType(state) === PRODUCT_TYPE.HOTEL ? getOrderedHotels(state, props) : getSortedItems(state);

/** The rows as screens show them. */
export const getCurrentItems = getOrderedItems;

// Filters

export const getFilteredItems = createPropsSelector(
  [getCurrentItems, getFilters, getFilterCategoriesWithCondition],
  (rows, filters, categories) => filterItems(rows, filters, categories),
);

/** All that a result screen reads. */
export const getSearchResults = createPropsSelector(
  [
    getCurrentItems,
    getCurrentKey,
    getFilteredItems,
    getFilters,
    isFetching,
    getFetchError,
    getMemberDealSelector,
    getAdditionalDateAvailability,
  ],
  (items, key, filteredItems, filters, fetching, fetchError, memberDeal, availability) => ({
    items,
    key,
    filteredItems,
    filters,
    fetching,
    fetchError,
    memberDeal,
    availability,
  }),
);
