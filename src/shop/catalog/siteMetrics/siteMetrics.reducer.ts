import type { PromotionViews } from '@/api/dromethApi';
import {
  fetchErrorOf,
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { ProductOrderCount, SkuOrderCount } from '@/api/types/products';
import { type ActionsOf, type FailedAction, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type * as actions from './siteMetrics.actions';
import { CONSTANTS } from './siteMetrics.constants';

/** Of a whole product type, or by product id. */
type Views = number | Readonly<Record<string, number | undefined>>;

/** Only the latest request for order counts counts: those of a product that was open before say nothing of this one. */
export interface SiteMetricsState extends LatestRequest {
  productViews: Views;
  currentlyCheckingOut: Views;
  productOrder: readonly ProductOrderCount[];
  skuOrder: readonly SkuOrderCount[];
  promotionViews: PromotionViews;
  /** Of the latest request of any kind. */
  fetchState: FetchState;
}

declare module '@/core/store/state' {
  interface SearchState {
    siteMetrics: SiteMetricsState;
  }
}

const logger = createLogger('orbel-app-retail-travel.siteMetrics.reducer');

const started =
  (text: string) =>
  (state: SiteMetricsState): SiteMetricsState => {
    logger.log(text, state);
    return { ...state, fetchState: STATE_PROCESSING };
  };

const failed = (state: SiteMetricsState, { payload }: FailedAction): SiteMetricsState => {
  logger.error('error receiving site metrics', state, payload);
  return { ...state, fetchState: fetchErrorOf(payload) };
};

const withoutResponse = (state: SiteMetricsState): SiteMetricsState => ({ ...state, fetchState: STATE_ERROR });

/** How much in demand products are right now. */
export const siteMetricsReducer = handleActions<SiteMetricsState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.GET_PRODUCT_VIEW_ITEM]: {
      start: started('started recieving product views for item'),
      next: (state, { payload }) => {
        logger.log('done receiving product views', state, payload);
        const count = payload?.result?.count;
        if (count === undefined || count === null) return withoutResponse(state);
        const field = payload.type === 'pqp' ? 'currentlyCheckingOut' : 'productViews';
        return { ...state, [field]: count, fetchState: STATE_COMPLETE };
      },
      throw: failed,
    },
    [CONSTANTS.GET_PRODUCT_ORDERS]: ignoreStale({
      start: started('started recieving product orders'),
      next: (state, { payload }) => {
        logger.log('done receiving product orders', state, payload);
        const { productOrder, skuOrder = state.skuOrder } = payload;
        return { ...state, productOrder, skuOrder, fetchState: STATE_COMPLETE };
      },
      throw: failed,
    }),
    [CONSTANTS.GET_PROMOTION_VIEWS]: {
      start: started('started recieving promotions views for item'),
      next: (state, { payload }) => {
        logger.log('done receiving promotions views', state, payload);
        return payload ? { ...state, promotionViews: payload, fetchState: STATE_COMPLETE } : withoutResponse(state);
      },
      throw: failed,
    },
  },
  {
    productViews: EMPTY_RECORD,
    currentlyCheckingOut: EMPTY_RECORD,
    productOrder: EMPTY_LIST,
    skuOrder: EMPTY_LIST,
    promotionViews: EMPTY_RECORD,
    fetchState: STATE_PENDING,
  },
);
