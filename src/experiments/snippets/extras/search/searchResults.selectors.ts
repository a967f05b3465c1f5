import { filterIsAvailable } from '@/api/records/product.helpers';
import { transformObjectFromApi } from '@/api/records/recordShape';
import type { SearchRow } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import { sortNames } from '@/core/config/sortNames';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { isSortId } from '@/shop/search/requestSearchResults/search.sorts';
import { getFilterCategoriesWithCondition } from '@/shop/search/requestSearchResults/searchCategories.selectors';
import {
  type DayList,
  getProductAvailabilityMap,
  listForDay,
} from '@/shop/search/requestSearchResults/searchDay.selectors';
import {
  getCurrentItems,
  getFilteredItems,
  getItemsToggledOptimizedSearchRequest,
  getSortedItems,
} from '@/shop/search/requestSearchResults/searchRows.selectors';
import {
  getCurrentKey,
  getFetchError,
  getFilters,
  getRequestSearchState,
  getSelectedDate,
  getSortId,
} from '@/shop/search/requestSearchResults/searchState.selectors';
import { transformArrayFromApi } from './recordShape';
import { countItems, exclusiveCategoryFilter } from './searchResults.filtering';

/** Whether some offer is only for members. */
export const includesInsiderPromotions = createSelector([getItemsToggledOptimizedSearchRequest], (rows) =>
  rows.some(({ Promotions }) => Promotions?.Promotion?.some(({ Type }) => Type?.toUpperCase() === 'INSIDER')),
);

export const hasAnySearchResults = (state: AppState): boolean =>
  getSortedItems(state).length > 0 && !getFetchError(state);

export const allAvailableItemsSelector = createPropsSelector([getCurrentItems], (rows) =>
  filterIsAvailable(rows).map((row) => transformObjectFromApi(row, { stripAts: true })),
);

export const getFilteredProducts = createPropsSelector([getFilteredItems], (rows) => ({
  products: transformArrayFromApi(rows, { stripAts: true, preserveOriginal: true }),
}));

/** How many rows one more filter would leave. */
export const getFilteredCount = createSelector(
  [getItemsToggledOptimizedSearchRequest, getFilters, getFilterCategoriesWithCondition],
  (rows, filters, categories) =>
    memoizeEach(
      ({ category, id, excludeUnavailable }: { category: string; id: Id; excludeUnavailable?: boolean }) =>
        countItems(excludeUnavailable ? filterIsAvailable(rows) : rows, filters ?? [], { category, id }, categories),
      ({ category, id, excludeUnavailable = false }) => `${id}:${category}:${excludeUnavailable}`,
    ),
);

export const getMerchListName = (state: AppState) => getCurrentKey(state)?.merchListName;

export const getOpaqueItems = (state: AppState): readonly SearchRow[] =>
  getRequestSearchState(state).opaqueItems ?? EMPTY_LIST;

export const isFakeFetching = (
  state: AppState,
  { getRequestSearchStateFn = getRequestSearchState }: { getRequestSearchStateFn?: typeof getRequestSearchState } = {},
) => getRequestSearchStateFn(state).fakeFetching;

export const getFilterId = (state: AppState) => getRequestSearchState(state).filterId;

export const getCurrentSortName = (
  state: AppState,
  { sortsConfig }: { sortsConfig?: Readonly<Record<string, { name: string } | undefined>> } = {},
): string | undefined => {
  const sortId = getSortId(state)();
  if (!isSortId(sortId)) return undefined;
  return sortsConfig ? sortsConfig[sortId]?.name : sortNames[sortId];
};

interface CategoryProps {
  categoryId?: Id;
  sortUnavailable?: boolean;
}

/** The list of the chosen day for one category, whatever the filters. */
export const getProducts = createPropsSelector(
  [
    (state: AppState) => getCurrentItems(state),
    getProductAvailabilityMap,
    getSelectedDate,
    (_: AppState, { categoryId }: CategoryProps = EMPTY_RECORD) => categoryId,
    (_: AppState, { sortUnavailable }: CategoryProps = EMPTY_RECORD) => sortUnavailable,
  ],
  (rows, dates, date, categoryId, sortUnavailable): DayList =>
    date ? listForDay(exclusiveCategoryFilter(rows, categoryId), dates, date, sortUnavailable) : EMPTY_RECORD,
);
