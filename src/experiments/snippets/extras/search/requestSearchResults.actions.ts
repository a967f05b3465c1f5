import { createAction, createActionThunk, NOOP, type StoreApi } from '@/core/actionKit';
import { delay } from '@/core/util/timing';
import { urlFilterOptionsSelector } from '@/experiments/snippets/extras/search/searchCategories.selectors';
import {
  clearFilters,
  type FilterChanges,
  setFilterSearchResults,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { CONSTANTS } from '@/shop/search/requestSearchResults/requestSearchResults.constants';
import { getProductType } from '@/shop/search/requestSearchResults/searchState.selectors';

export const clearAllFilters = createAction(CONSTANTS.CLEAR_ALL_FILTERS);

export const clearAndSetFilters =
  (payload: FilterChanges) =>
  ({ dispatch }: StoreApi) => {
    dispatch(clearFilters(payload));
    dispatch(setFilterSearchResults(payload));
    return { type: CONSTANTS.CLEAR_AND_SET_FILTERS };
  };

export const clearStoredUrlParams = createAction(CONSTANTS.CLEAR_URL_PARAMS);

/** Checks the filters that a link has brought. */
export const clearAndSetFiltersFromUrlParams =
  () =>
  ({ dispatch, getState }: StoreApi) => {
    const options = urlFilterOptionsSelector(getState());
    if (options.length === 0) return NOOP;
    const filters = options.map(({ filterId, category }) => ({ id: filterId, category, checked: true }));
    dispatch(clearAndSetFilters({ filters, productType: getProductType(getState()) }));
    return clearStoredUrlParams();
  };

/** Shows the results as if they were being fetched, for a while. */
export const doFakeFetching = createActionThunk(
  CONSTANTS.FAKE_FETCHING,
  ({ delay: milliseconds }: { delay: number }, _: StoreApi) => delay(milliseconds),
);
