import {
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { SearchResult } from '@/api/types/searches';
import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import { EMPTY_LIST } from '@/core/util/empty';
import type * as actions from './productSkus.actions';
import { CONSTANTS } from './productSkus.constants';

export interface SkuSelectionState extends LatestRequest {
  fetchState: FetchState;
  /** One row for each ticket type or room, in the service's order. */
  availability?: readonly OrderItem[];
  productInfo?: ProductInfo;
  /** The query that brought `availability`. Absent while another load is under way, and after one has failed. */
  loadedSkusKey?: actions.SkuQuery;
  /** In the form of links. */
  currentlySelectedDateTime?: string;
  currentDateTimeSearch: actions.DateTimeSearch;
  insiderPricing?: SearchResult['insiderPricing'];
}

declare module '@/core/store/state' {
  interface BrowseState {
    skuSelection: SkuSelectionState;
  }
}

const logger = createLogger('orbel-app-retail-travel.productSkus.reducer');

/** The ticket types or rooms of one product at one time. */
export const productSkusReducer = handleActions<SkuSelectionState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.GET_PRODUCT_SKUS]: ignoreStale({
      start: ({ loadedSkusKey: _, ...state }, { meta }) => {
        logger.log('started receiving product skus', state, meta);
        return { ...state, fetchState: STATE_PROCESSING };
      },
      next: (state, { payload, meta }) => {
        logger.log('done receiving product skus', state, payload);
        const { orderItems: availability, productInfo } = payload;
        return { ...state, fetchState: STATE_COMPLETE, availability, productInfo, loadedSkusKey: meta };
      },
      throw: (state, { payload }) => {
        logger.error('error receiving product skus', state, payload);
        return { ...state, fetchState: STATE_ERROR };
      },
    }),
    [CONSTANTS.GET_INSIDER_SKUS]: {
      next: (state, { payload }) => {
        logger.log('done receiving insider skus', state, payload);
        return { ...state, insiderPricing: payload.insiderPricing };
      },
      throw: logOnly(logger.error, 'error receiving insider skus'),
    },
    [CONSTANTS.SET_CURRENTLY_SELECTED_DATE_TIME]: {
      next: (state, { payload }) => {
        logger.log('set new selectedDate', state, payload);
        return payload ? { ...state, currentlySelectedDateTime: payload } : state;
      },
    },
    [CONSTANTS.SET_CURRENT_DATE_TIME_SEARCH]: {
      next: (state, { payload }) => {
        logger.log('set current date time and search', state, payload);
        return payload ? { ...state, currentDateTimeSearch: { ...state.currentDateTimeSearch, ...payload } } : state;
      },
    },
  },
  { fetchState: STATE_PENDING, availability: EMPTY_LIST, currentDateTimeSearch: {} },
);
