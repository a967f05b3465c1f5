import { PRODUCT_TYPE } from '@/core/constants/productTypes';
import { getFormattedDate } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { rememberEach } from '@/core/util/rememberEach';
import { addLegacyTransform, transformArrayFromApi, transformObjectFromApi } from '@/retail-travel/apis/api.records';
import { formatNumber } from '@/retail-travel/apis/number.formatter';
import { filterIsAvailable, getAveragePrice } from '@/retail-travel/apis/product.helpers';
import type { Id, ProductAvailability, SearchRow } from '@/retail-travel/apis/types';
import { catalogProductsSelector, productCategoryIdsSelector } from '@/retail-travel/catalogData/catalogData.accessors';
import { getReviewStatisticsByProductId } from '@/retail-travel/productReviews/productReviews.selectors';
import { getDistinctMerchListItemIds } from '@/retail-travel/requestMerchList/requestMerchList.selectors';
import { getPreferredProductId } from '@/retail-travel/searchWidget/searchWidget.selectors';
import { isBookedInLastTwoHours } from './lastPurchase';
import { countItems, exclusiveCategoryFilter, filterItems, splitProductsByAvailability } from './search.filtering';
import { getCompareFn, isSortId } from './search.sorts';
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
  getSelectedDate,
  getSortId,
  isFetching,
} from './searchState.selectors';

/*
 * From the rows of an answer to the list on the screen, step by step: completed, rated, sorted, decorated, filtered and
 * split by day. A change runs only the steps from its own on.
 *
 * An answer can have 666 rows of a hundred fields. Each row is copied for its rating and once more for its prices, and
 * the copies are kept with the row that they were made from: another sort, filter or day only moves references.
 */

interface ScreenProps {
  params?: { preferredProductId?: string };
  productType?: string;
}

// The rows as answered, completed from the catalogue where the answer leaves their products out

export const getItemsWithCatalogData = createSelector([getItems, catalogProductsSelector], (rows, products) =>
  Object.keys(products).length === 0
    ? EMPTY_LIST
    : rows.map((row) =>
        transformObjectFromApi(
          { ...row, ...products[row['@ProductId'] ?? ''] },
          { stripAts: true, preserveOriginal: true },
        ),
      ),
);

export const getCurrentItemsWithProductCategoryIds = createSelector(
  [getItemsWithCatalogData, productCategoryIdsSelector],
  (rows, categoryIdsOf) =>
    rows.map((row) =>
      row.ProductCategoryIds ? row : { ...row, ProductCategoryIds: categoryIdsOf(row['@ProductId'] ?? '') },
    ),
);

export const getItemsWithLegacyTransforms = createSelector([getCurrentItemsWithProductCategoryIds], (rows) =>
  rows.map(addLegacyTransform),
);

export const getItemsToggledOptimizedSearchRequest = (state: AppState): readonly SearchRow[] =>
  hasOptimizedResults(state) ? getItemsWithLegacyTransforms(state) : getItems(state);

/** Whether some offer is only for members. */
export const includesInsiderPromotions = createSelector([getItemsToggledOptimizedSearchRequest], (rows) =>
  rows.some(({ Promotions }) => Promotions?.Promotion?.some(({ Type }) => Type?.toUpperCase() === 'INSIDER')),
);

export const getMaxPrice = createSelector([getItemsToggledOptimizedSearchRequest], (rows) =>
  rows.reduce((highest, { ProductPriceFull }) => Math.max(highest, ProductPriceFull ?? 0), 0),
);

/** The end of a price slider that moves in steps. */
export const getMaxPriceByPriceStep = (
  state: AppState,
  { step, roundUp }: { step: number; roundUp?: boolean },
): number => (roundUp ? Math.ceil : Math.floor)(getMaxPrice(state) / step) * step;

// Ratings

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

const ratedRows = new WeakMap<SearchRow, { statistics: unknown; rated: SearchResultItem }>();

const withRating = (row: SearchRow, statisticsOf: StatisticsLookup): SearchResultItem => {
  const productId = row['@ProductId'];
  const statistics = statisticsOf(productId ?? '');
  const held = ratedRows.get(row);
  if (held && held.statistics === statistics) return held.rated;
  const rated = { ...row, ..._customerRatingForItem(row, statisticsOf, productId) };
  ratedRows.set(row, { statistics, rated });
  return rated;
};

export const itemsWithRatings = createSelector(
  [getItemsToggledOptimizedSearchRequest, getReviewStatisticsByProductId],
  (rows, statisticsOf) => rows.map((row) => withRating(row, statisticsOf)),
);

// Order

export const getSortedItems = createSelector(
  [itemsWithRatings, (state: AppState) => getSortId(state)()],
  // A saved sort can be one that the app no longer has.
  (rows, sortId): readonly SearchResultItem[] => (isSortId(sortId) ? [...rows].sort(getCompareFn(sortId)) : rows),
);

export const hasAnySearchResults = (state: AppState): boolean =>
  getSortedItems(state).length > 0 && !getFetchError(state);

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

/** The hotel that the shopper asked for goes first, else two sponsored ones frame the list. All keep their own place. */
const getOrderedHotels = createSelector(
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

// Prices and what is left

/** Zero, and what could not be worked out, is nothing to show. */
const shown = (value: number): number | undefined => value || undefined;

const decorate = (row: SearchResultItem): SearchResultItem => {
  const { Availability = EMPTY_LIST, BasePrice = NaN, Capacity, CrossOutPrice, LastPurchase } = row;
  const quantity = Availability.reduce((sum, { Quantity = 0 }) => sum + Quantity, 0);
  return {
    ...row,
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

const decoratedRows = new WeakMap<SearchResultItem, SearchResultItem>();

const decorated = (row: SearchResultItem): SearchResultItem => {
  const held = decoratedRows.get(row) ?? decorate(row);
  decoratedRows.set(row, held);
  return held;
};

export const getCurrentItems = createSelector([getOrderedItems], (rows) => rows.map(decorated));

export const allAvailableItemsSelector = createSelector([getCurrentItems], (rows) =>
  filterIsAvailable(rows).map((row) => transformObjectFromApi(row, { stripAts: true })),
);

// Filters

export const getFilteredItems = createSelector(
  [getCurrentItems, getFilters, getFilterCategoriesWithCondition],
  (rows, filters, categories) => filterItems(rows, filters, categories),
);

export const getFilteredProducts = createSelector([getFilteredItems], (rows) => ({
  products: transformArrayFromApi(rows, { stripAts: true, preserveOriginal: true }),
}));

/** How many rows one more filter would leave. */
export const getFilteredCount = createSelector(
  [getItemsToggledOptimizedSearchRequest, getFilters, getFilterCategoriesWithCondition],
  (rows, filters, categories) =>
    rememberEach(
      ({ category, id, excludeUnavailable }: { category: string; id: Id; excludeUnavailable?: boolean }) =>
        countItems(excludeUnavailable ? filterIsAvailable(rows) : rows, filters ?? [], { category, id }, categories),
      ({ category, id, excludeUnavailable = false }) => `${id}:${category}:${excludeUnavailable}`,
    ),
);

// The chosen day

const datesByRecord = new WeakMap<ProductAvailability, readonly string[]>();

/** As the chosen day is written, M/D/YYYY. Records pile up over the searches, so each is written out once. */
const datesOf = (record: ProductAvailability): readonly string[] => {
  const held = datesByRecord.get(record);
  if (held) return held;
  const dates = (record.Availability ?? []).map(({ Month, Day, Year }) => `${Month}/${Day}/${Year}`);
  datesByRecord.set(record, dates);
  return dates;
};

export const getProductAvailabilityMap = createSelector([getAdditionalDateAvailability], (records) => {
  const dates: Record<string, readonly string[]> = {};
  for (const record of records) {
    if (record?.Product?.Id === undefined) continue;
    const { Id: id } = record.Product;
    dates[id] = dates[id]?.concat(datesOf(record)) ?? datesOf(record);
  }
  return dates;
});

/** A sold-out product stands on top of every six, so that shoppers see what sells. */
const SOLD_OUT_EVERY = 6;

const listForDay = (
  rows: readonly SearchResultItem[],
  dates: Readonly<Record<string, readonly string[]>>,
  day: string,
  soldOutLast = false,
) => {
  const { availableProducts, unavailableProducts, unavailableProductIds } = splitProductsByAvailability(
    rows,
    dates,
    day,
  );
  const products = availableProducts;
  if (soldOutLast) products.push(...unavailableProducts);
  else unavailableProducts.forEach((product, i) => products.splice(SOLD_OUT_EVERY * i, 0, product));
  return { products, unavailableProductIds };
};

type DayList = Partial<ReturnType<typeof listForDay>>;

export const getProductsWithAvailability = createSelector(
  [getFilteredItems, getProductAvailabilityMap, getSelectedDate],
  (rows, dates, date): DayList => (date ? listForDay(rows, dates, getFormattedDate(date)) : EMPTY_RECORD),
);

interface CategoryProps {
  categoryId?: Id;
  sortUnavailable?: boolean;
}

/** The same for one category, whatever the filters. */
export const getProducts = createSelector(
  [
    (state: AppState) => getCurrentItems(state),
    getProductAvailabilityMap,
    getSelectedDate,
    (_: AppState, { categoryId }: CategoryProps = EMPTY_RECORD) => categoryId,
    (_: AppState, { sortUnavailable }: CategoryProps = EMPTY_RECORD) => sortUnavailable,
  ],
  (rows, dates, date, categoryId, sortUnavailable): DayList =>
    date
      ? listForDay(exclusiveCategoryFilter(rows, categoryId), dates, getFormattedDate(date), sortUnavailable)
      : EMPTY_RECORD,
);

/** All that a result screen reads. */
export const getSearchResults = createSelector(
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
