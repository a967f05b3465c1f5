import { fetchErrorIn, STATE_PROCESSING } from '@/api/search.fetchStates';
import { isUserSignedUp } from '@/api/session.cookies';
import type { SearchRow } from '@/api/types/productSummaries';
import type { SearchQuery } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import { type SortId } from '@/core/config/sortNames';
import { OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState, SearchState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { queryParamsSelector } from '@/core/webPage/routing.selectors';
import { filterDefinitions } from './search.filters';
import { isSortId, oldSorts } from './search.sorts';
import type { FilterEntry } from './search.types';

/*
 * What the store holds of the latest search, as it stands there. Nothing here goes through the rows.
 */

export const getSearchState = (state: AppState): Partial<SearchState> => state.search ?? EMPTY_RECORD;

export const getRequestSearchState = (state: AppState): Partial<SearchState['requestSearch']> =>
  getSearchState(state).requestSearch ?? EMPTY_RECORD;

/** The query of the results that are shown. */
export const getCurrentKey = (state: AppState): SearchQuery | undefined => getRequestSearchState(state).key;

export const getProductType = (state: AppState) => getCurrentKey(state)?.productType;

export const getCrossSellListCode = (state: AppState) => getCurrentKey(state)?.withCrossSell?.crossSellListCode;

export interface SearchDates {
  startDate?: OrbelDate;
  endDate?: OrbelDate;
}

/** For which the results are; empty before anything has been found. */
export const getSearchDates = createSelector([getCurrentKey], (key): SearchDates => {
  const read = (text?: string) => (text ? orbelDateFromServerString(text) : undefined);
  return { startDate: read(key?.startDate), endDate: read(key?.endDate) };
});

/** The rows of the response, as they came. */
export const getItems = (state: AppState): readonly SearchRow[] => getRequestSearchState(state).items ?? EMPTY_LIST;

export const getAdditionalDateAvailability = (state: AppState) =>
  getRequestSearchState(state).availability ?? EMPTY_LIST;

// How the search goes

export const isFetching = (state: AppState): boolean => getRequestSearchState(state).fetchState === STATE_PROCESSING;

export const getFetchError = (state: AppState) => fetchErrorIn(getRequestSearchState(state).fetchState);

// What the shopper has chosen

export const getCurrentSortId = (state: AppState) => getRequestSearchState(state).sortId;

/**
 * The sort that a screen sets, by its id or by the name that it once had; else the one that the shopper has chosen.
 */
export const getSortId = createSelector(
  [getCurrentSortId],
  (chosen) =>
    ({ sortIdParam, fallback }: { sortIdParam?: string; fallback?: SortId } = {}): SortId | undefined => {
      if (isSortId(sortIdParam)) return sortIdParam;
      const renamed = sortIdParam !== undefined && Object.hasOwn(oldSorts, sortIdParam) && oldSorts[sortIdParam];
      return renamed || (chosen ?? fallback);
    },
);

/** The day that the shopper has picked on a strip of days. */
export const getPickedDate = createSelector(
  [(state: AppState) => getRequestSearchState(state).selectedDate],
  (selectedDate) => (selectedDate === undefined ? undefined : new OrbelDate(selectedDate)),
);

/** The day whose offers are shown: the picked one, else the first that was searched for. */
export const getSelectedDate = createSelector(
  [getPickedDate, (state: AppState) => getCurrentKey(state)?.startDate],
  (picked, startDate) => picked ?? (startDate ? orbelDateFromServerString(startDate) : undefined),
);

interface OfProductType {
  /** Counts before anything has been found. */
  productType?: string;
}

export const getAllFilters = (
  state: AppState,
  { productType }: OfProductType = EMPTY_RECORD,
): readonly FilterEntry[] | undefined => {
  const { key, filters } = getRequestSearchState(state);
  return filters?.[(key ? key.productType : productType) ?? ''];
};

export const getFilters = createPropsSelector([getAllFilters], (filters) =>
  filters?.filter(({ checked }) => checked !== false),
);

/** Finds a checked filter. */
export const getFilter = createSelector(
  [getFilters],
  (filters) =>
    ({ id, category }: { id: Id; category: string }): FilterEntry | undefined =>
      filters?.find((filter) => filter.id === id && filter.category === category),
);

export const supportsPriceRangeFilter = (state: AppState): boolean =>
  'priceRange' in (filterDefinitions[`${getProductType(state)}PRICES`] ?? EMPTY_RECORD);

/** The cookie is read each time: a sign-up writes it beside the store. */
export const getMemberDealSelector = (state: AppState): boolean =>
  getRequestSearchState(state).memberDeal === true || isUserSignedUp();

/** The merchandising list to search: that of a link, else the one set for the product type, else the caller's. */
export const getSearchMerchListByProductType = createSelector(
  [queryParamsSelector, (state: AppState) => getRequestSearchState(state).merchListsByProductType],
  ({ mo }, lists) =>
    ({ productType = '', defaultMerchList }: { productType?: string; defaultMerchList?: string }) =>
      mo || lists?.[productType] || defaultMerchList,
);
