import { isUserSignedUp } from '@/api/session.cookies';
import type { SearchQuery } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import type { SortId } from '@/core/config/sortNames';
import type { OrbelDate } from '@/core/dates';
import { commitForm } from '@/core/forms/forms.actions';
import { fullTextSearchForm, fullTextSearchQueryValue } from '@/core/forms/forms.selectors';
import { getAllProductCatalogDataWithCaching } from '@/shop/catalog/catalogData/catalogData.actions';
import { getFullTextSearchSuggest } from '@/shop/search/fullTextSearch/fullTextSearchSuggest.actions';
import { CONSTANTS } from './requestSearchResults.constants';
import { filterDefinitions } from './search.filters';
import { isSortId } from './search.sorts';
import type { FilterEntry } from './search.types';
import { runSearch, type SearchSteps } from './searchFlow';

// How results are shown. A payload that nobody could have chosen is refused, to whoever calls the creator.

const requireOwn = (payload: object | null | undefined, fields: readonly string[], complaint: string): void => {
  if (!payload || !fields.some((field) => Object.hasOwn(payload, field))) throw new TypeError(complaint);
};

export const setParamsActionCreator = (payload: { sortId?: SortId; filterId?: Id }) => {
  requireOwn(payload, ['sortId', 'filterId'], 'Undefined sortId or filterId in payload');
  if (payload.sortId && !isSortId(payload.sortId)) throw new TypeError(`Unknown sortId: ${payload.sortId}`);
  return payload;
};

export const setSearchParams = createAction(CONSTANTS.SET_SEARCH_PARAMS, setParamsActionCreator);

/** Elsewhere an option can also be a category that the service has sent. */
const categoriesWithFixedOptions = ['SALES', 'TOURPRICES', 'SHOWPRICES', 'GUESTRATING'];

const isKnown = ({ category, id }: FilterEntry): boolean => {
  const options = filterDefinitions[category];
  return options !== undefined && (Object.hasOwn(options, id) || !categoriesWithFixedOptions.includes(category));
};

export interface FilterChanges {
  filters: readonly FilterEntry[];
  /** Counts before anything has been found. */
  productType?: string;
}

export const setFilterActionCreator = (payload: FilterChanges) => {
  if (!payload) throw new TypeError('Undefined payload for filters.');
  if (!Array.isArray(payload.filters)) throw new TypeError('filters must be an array');
  for (const filter of payload.filters) {
    if (!Object.hasOwn(filter, 'id') || !Object.hasOwn(filter, 'category')) {
      throw new TypeError('filter does not have either a id or a category');
    }
    if (!isKnown(filter)) throw new TypeError(`Unknown id: ${filter.id} & unknown category: ${filter.category}`);
  }
  return payload;
};

export const setFilterSearchResults = createAction(CONSTANTS.FILTER_SEARCH_RESULTS, setFilterActionCreator);

export const setFilterSingleDayActionCreator = (payload: { selectedDate?: OrbelDate }) => {
  requireOwn(payload, ['selectedDate'], 'Undefined selectedDate for single day search in payload');
  return payload;
};

export const setFilterSingleDaySearchResults = createAction(
  CONSTANTS.FILTER_SEARCH_RESULTS_SINGLE_DAY,
  setFilterSingleDayActionCreator,
);

type OfProductType = { productType?: string } | void;

export const clearFilters = createAction(CONSTANTS.CLEAR_FILTERS, (payload: OfProductType) => payload);

export const clearCategoryFilters = createAction(
  CONSTANTS.CLEAR_CATEGORY_FILTERS,
  (payload: { categories?: readonly string[]; productType?: string }) => payload,
);

// What is searched for

export const setMemberDealsSignUpActionCreator = (payload?: { memberDeal?: boolean }) => ({
  memberDeal: isUserSignedUp(),
  ...payload,
});

export const setMemberDealsSignUp = createAction(CONSTANTS.MEMBER_DEALS, setMemberDealsSignUpActionCreator);

export const setSearchMerchListOverride = createAction(
  CONSTANTS.SET_SEARCH_MERCH_LIST_OVERRIDE,
  (payload: { productType: string; merchListName?: string }) => payload,
);

/** The response fills the results, unless another search has started meanwhile. */
export const getSearchResultsList = createActionThunk(
  CONSTANTS.GET_SEARCH_RESULTS,
  (query: SearchQuery, api: StoreApi & SearchSteps) => runSearch(query, api),
  (query: SearchQuery) => query,
);

/** Brings rows without their products, which come from the catalogue. */
export const getOptimizedSearchResultsList = (query: SearchQuery) => {
  const { productInfoFlags, contentDetailFlags, ...bareQuery } = query;
  return searchOptimized(bareQuery);
};

const searchOptimized = createActionThunk(
  CONSTANTS.GET_OPTIMIZED_SEARCH_RESULTS,
  (query: SearchQuery, api: StoreApi & SearchSteps) => {
    void api.dispatch(getAllProductCatalogDataWithCaching({ productType: query.productType }));
    return runSearch({ ...query, useOptimizedSearch: true }, api);
  },
  (query: SearchQuery) => query,
);

// Looking for a product within the results

export const setInplaceSearchActionCreator = (payload: { query?: string; productId?: Id }) => {
  if (!payload) throw new TypeError('Undefined search payload');
  return payload;
};

const inplaceSearchSet = createAction(CONSTANTS.SET_INPLACE_SEARCH, setInplaceSearchActionCreator);

export const setInplaceSearchStatus = createAction(
  CONSTANTS.SET_INPLACE_SEARCH_STATUS,
  (payload: { active: boolean }) => payload,
);

export const setInplaceSearch =
  ({
    fieldKey,
    productId,
    productType,
    queryOverride,
    commitFormAction = commitForm,
    formSelector = fullTextSearchForm,
    getFullTextSearchSuggestAction = getFullTextSearchSuggest,
    getQuerySelector = fullTextSearchQueryValue,
    setInplaceSearchStatusAction = setInplaceSearchStatus,
  }: {
    fieldKey?: string;
    productId?: Id;
    productType?: string;
    queryOverride?: string;
    commitFormAction?: typeof commitForm;
    formSelector?: typeof fullTextSearchForm;
    getFullTextSearchSuggestAction?: typeof getFullTextSearchSuggest;
    getQuerySelector?: typeof fullTextSearchQueryValue;
    setInplaceSearchStatusAction?: typeof setInplaceSearchStatus;
  }) =>
  async ({ dispatch, getState }: StoreApi) => {
    await dispatch(commitFormAction(formSelector));
    const query = queryOverride ?? String(getQuerySelector(getState(), { fieldKey }) ?? '');
    if (!productId) {
      const text = `${query} and ProductTypeCode:${productType}`;
      await dispatch(getFullTextSearchSuggestAction({ query: text, fieldKey }));
    }
    await dispatch(setInplaceSearchStatusAction({ active: true }));
    return inplaceSearchSet({ query, productId });
  };
