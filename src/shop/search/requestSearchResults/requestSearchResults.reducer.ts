import { cache } from '@/api/dromethApi';
import {
  fetchErrorOf,
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { ProductAvailability } from '@/api/types/products';
import type { SearchRow } from '@/api/types/productSummaries';
import type { SearchQuery, SearchResult } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import { type Action, type ActionOf, type ActionsOf, type FailedAction, handleActions } from '@/core/actionKit';
import type { SortId } from '@/core/config/sortNames';
import { OrbelDate } from '@/core/dates';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type * as actions from './requestSearchResults.actions';
import { CONSTANTS } from './requestSearchResults.constants';
import { withNewAvailability } from './search.availability';
import { applyFilter, type CheckedFilters, initialFilters } from './search.filterChanges';

export interface SearchResultsState extends LatestRequest {
  fetchState: FetchState;
  /** The query of the response that is held, as it was sent. */
  key?: SearchQuery;
  items: readonly SearchRow[];
  /** Hotels whose names are told only after the booking. */
  opaqueItems?: readonly SearchRow[];
  /** Gathered from all responses. */
  availability: readonly (ProductAvailability | undefined)[];
  refInfo: Partial<NonNullable<SearchResult['refInfo']>>;
  filters: CheckedFilters;
  filterId?: Id;
  sortId?: SortId;
  /** In milliseconds, as are the end dates. */
  selectedDate?: number;
  /** The latest end of all searches, by product type. */
  selectedEndDate: Readonly<Record<string, number>>;
  inplaceSearch: { active: boolean; productId?: Id; query?: string };
  memberDeal: boolean;
  /** Filters that a link has brought. */
  urlParams: Readonly<Record<string, string | readonly string[] | undefined>>;
  merchListsByProductType?: Readonly<Record<string, string | undefined>>;
  fakeFetching?: boolean;
}

declare module '@/core/store/state' {
  interface SearchState {
    requestSearch: SearchResultsState;
  }
}

const logger = createLogger('orbel-app-retail-travel.requestSearchResults.reducer');

export const initialSearchResultsState: Omit<SearchResultsState, 'fetchState'> = {
  items: EMPTY_LIST,
  availability: EMPTY_LIST,
  refInfo: EMPTY_RECORD,
  filters: initialFilters,
  filterId: '',
  sortId: 'popular',
  selectedEndDate: EMPTY_RECORD,
  inplaceSearch: { active: false },
  memberDeal: false,
  urlParams: EMPTY_RECORD,
};

// Searches

/** The query as it was dispatched. Further pages of a response carry their number. */
export type SearchMeta = SearchQuery & { backgroundPage?: number };

export interface OptimizedResponse {
  query?: SearchQuery | null;
  Results?: {
    OrderItem?: readonly SearchRow[];
    AdditionalDateAvailability?: { ProductAvailability?: SearchResultsState['availability'] };
  };
}

/** Searches with the same product type, dates and list have the same key. @public */
export const getRequestKeyFromMeta = (query?: SearchQuery): string | undefined =>
  query && [query.productType, query.startDate, query.endDate, query.merchListName].map(String).join('_');

export const isSameAsLastProductSearchResultsState = (
  { key }: Pick<SearchResultsState, 'key'>,
  { meta }: Pick<Action, 'meta'>,
): boolean => key !== undefined && deepEqual(key, meta);

/** While another search is under way, or after one has failed, the held results have to be requested again. */
const isHeld = (state: SearchResultsState, action: Action): boolean =>
  state.fetchState === STATE_COMPLETE && isSameAsLastProductSearchResultsState(state, action);

/** Whether the client has the response in its cache. */
export const isRequestInCache = ({ meta }: Pick<Action, 'meta'>): boolean =>
  Boolean(meta && cache.results.get(JSON.stringify(meta)));

const isSameSearch = (latest: SearchMeta, { backgroundPage, ...query }: SearchMeta): boolean =>
  deepEqual(latest, query);

const searchStarted = (state: SearchResultsState, action: Action): SearchResultsState => {
  logger.log('started receiving search results', state, action.meta);
  if (isHeld(state, action)) return state;
  return { ...state, fetchState: isRequestInCache(action) ? STATE_COMPLETE : STATE_PROCESSING };
};

const searchFailed = (state: SearchResultsState, { payload }: FailedAction): SearchResultsState => {
  logger.error('error receiving search results', state, payload);
  return { ...state, fetchState: fetchErrorOf(payload) };
};

const resultsArrived = (
  state: SearchResultsState,
  action: ActionOf<typeof actions.getSearchResultsList>,
): SearchResultsState => {
  const { payload: response } = action;
  if (isHeld(state, action)) return state;
  if (!response?.orderItems) return { ...state, fetchState: STATE_ERROR };
  logger.log('done receiving search results', state, response);
  return {
    ...withRows(state, response.query, response.orderItems, response.additionalDateAvailability),
    opaqueItems: response.opaqueOrderItems ?? EMPTY_LIST,
    refInfo: response.refInfo ? { ...state.refInfo, ...response.refInfo } : state.refInfo,
  };
};

const optimizedResultsArrived = (
  state: SearchResultsState,
  action: ActionOf<typeof actions.getOptimizedSearchResultsList>,
): SearchResultsState => {
  const { query, Results: results } = action.payload ?? {};
  if (isHeld(state, action)) return state;
  if (!results?.OrderItem) return { ...state, fetchState: STATE_ERROR };
  return withRows(state, query, results.OrderItem, results.AdditionalDateAvailability?.ProductAvailability);
};

const withRows = (
  state: SearchResultsState,
  query: SearchQuery | null | undefined,
  rows: readonly SearchRow[],
  availability: SearchResultsState['availability'] = EMPTY_LIST,
): SearchResultsState => ({
  ...state,
  key: query ?? undefined,
  items: [...rows],
  fetchState: STATE_COMPLETE,
  availability: withNewAvailability(state.availability, availability, rows, query ?? undefined),
  selectedEndDate: withLaterEnd(state.selectedEndDate, query),
});

const withLaterEnd = (ends: SearchResultsState['selectedEndDate'], query: SearchQuery | null | undefined) => {
  const { productType, endDate } = query ?? {};
  const end = new OrbelDate(endDate).getTime();
  return productType && end > (ends[productType] ?? -Infinity) ? { ...ends, [productType]: end } : ends;
};

// Filters

const filtersOf = ({ filters }: SearchResultsState, productType: string) =>
  filters[productType] ?? initialFilters[productType] ?? EMPTY_LIST;

// The reducer

type SearchAction =
  | ActionsOf<typeof actions>
  // Snippets alone send these.
  | Action<typeof CONSTANTS.FAKE_FETCHING | typeof CONSTANTS.CLEAR_ALL_FILTERS | typeof CONSTANTS.CLEAR_URL_PARAMS>;

const filterFailure = logOnly(logger.error, 'filter state error');

/** What was found for the latest search, and how the shopper wants to see it. */
export const requestSearchResultsReducer = handleActions<SearchResultsState, SearchAction>(
  {
    [CONSTANTS.GET_SEARCH_RESULTS]: ignoreStale(
      { start: searchStarted, next: resultsArrived, throw: searchFailed },
      isSameSearch,
    ),
    [CONSTANTS.GET_OPTIMIZED_SEARCH_RESULTS]: ignoreStale(
      { start: searchStarted, next: optimizedResultsArrived, throw: searchFailed },
      isSameSearch,
    ),
    [CONSTANTS.FAKE_FETCHING]: {
      start: (state) => ({ ...state, fakeFetching: true }),
      next: (state) => ({ ...state, fakeFetching: false }),
    },

    [CONSTANTS.SET_SEARCH_PARAMS]: {
      next: (state, { payload }) => {
        const { sortId, filterId } = payload;
        if (sortId === state.sortId && filterId === state.filterId) return state;
        if (sortId === undefined && filterId !== undefined) {
          logger.log('new filter id saved', state, payload);
          return { ...state, filterId };
        }
        if (sortId !== undefined && filterId === undefined) {
          logger.log('new sort id saved', state, payload);
          return { ...state, sortId };
        }
        logger.log('new filterId and sortId saved', state, payload);
        return { ...state, sortId, filterId };
      },
      throw: logOnly(logger.error, 'params state error'),
    },

    [CONSTANTS.FILTER_SEARCH_RESULTS]: {
      next: (state, { payload }) => {
        const productType = state.key?.productType ?? payload.productType;
        if (!productType) return state;
        logger.log('new filters set', state, payload);
        const filters = payload.filters.reduce(applyFilter, filtersOf(state, productType));
        return { ...state, filters: { ...state.filters, [productType]: filters } };
      },
      throw: filterFailure,
    },
    [CONSTANTS.CLEAR_FILTERS]: {
      next: (state, { payload }) => {
        const productType = state.key?.productType ?? payload?.productType;
        if (!productType) return state;
        const filters = initialSearchResultsState.filters[productType];
        return { ...state, filters: { ...state.filters, [productType]: filters } };
      },
      throw: filterFailure,
    },
    [CONSTANTS.CLEAR_CATEGORY_FILTERS]: {
      next: (state, { payload }) => {
        const { productType = state.key?.productType ?? '', categories = EMPTY_LIST } = payload;
        const held = state.filters[productType];
        if (!held) return state;
        const filters = held.filter(({ category }) => !categories.includes(category));
        return { ...state, filters: { ...state.filters, [productType]: filters } };
      },
      throw: filterFailure,
    },
    [CONSTANTS.CLEAR_ALL_FILTERS]: {
      next: (state) => ({ ...state, filters: { ...initialSearchResultsState.filters } }),
      throw: filterFailure,
    },
    [CONSTANTS.FILTER_SEARCH_RESULTS_SINGLE_DAY]: {
      next: (state, { payload }) => {
        const selectedDate = payload.selectedDate?.getTime();
        if (selectedDate === state.selectedDate) return state;
        logger.log('filter search results single day', state, payload);
        return { ...state, selectedDate };
      },
      throw: logOnly(logger.error, 'filter search results single day state error'),
    },

    [CONSTANTS.SET_INPLACE_SEARCH]: {
      next: (state, { payload: { query, productId } }) => {
        logger.log('new search saved', state, query);
        return { ...state, inplaceSearch: { active: state.inplaceSearch.active, productId, query } };
      },
      throw: logOnly(logger.error, 'inplaceSearchKeyword state error'),
    },
    [CONSTANTS.SET_INPLACE_SEARCH_STATUS]: {
      next: (state, { payload: { active } }) => {
        logger.log('inplace search status changed', state, active);
        return { ...state, inplaceSearch: { ...state.inplaceSearch, active } };
      },
      throw: logOnly(logger.error, 'inplaceSearchStatus state error'),
    },

    [CONSTANTS.MEMBER_DEALS]: {
      next: (state, { payload: { memberDeal } }) => {
        if (state.memberDeal || !memberDeal) return state;
        logger.log('member deals signup', state, memberDeal);
        return { ...state, memberDeal };
      },
      throw: logOnly(logger.error, 'member deals signup state error'),
    },
    [CONSTANTS.CLEAR_URL_PARAMS]: {
      next: (state) => {
        logger.log('Clear stored search url params', state);
        return Object.keys(state.urlParams).length > 0 ? { ...state, urlParams: EMPTY_RECORD } : state;
      },
      throw: logOnly(logger.error, 'Clear stored search url params'),
    },
    [CONSTANTS.SET_SEARCH_MERCH_LIST_OVERRIDE]: {
      next: (state, { payload }) => {
        logger.log('Set current merch list by product type ', state, payload);
        const { productType, merchListName } = payload;
        const merchListsByProductType = { ...state.merchListsByProductType, [productType]: merchListName };
        return { ...state, merchListsByProductType };
      },
      throw: logOnly(logger.log, 'Set current merch list by product type '),
    },
  },
  { ...initialSearchResultsState, fetchState: STATE_PENDING },
);
