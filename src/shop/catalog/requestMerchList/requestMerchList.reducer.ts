import type { CrossSellQuery, MerchandisingResult, MerchListQuery } from '@/api/dromethApi';
import {
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { Product } from '@/api/types/products';
import { type ActionsOf, type FailedAction, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import type * as actions from './requestMerchList.actions';
import { CONSTANTS } from './requestMerchList.constants';

export interface MerchListState {
  /** Of the last request, whichever lists it was for. */
  fetchState: FetchState;
  /** Every list that has come so far. */
  merchListsByCode: Readonly<Record<string, MerchandisingResult>>;
  /** The products on these lists. */
  refInfoById: Readonly<Record<string, Product>>;
  meta?: MerchListQuery | CrossSellQuery;
}

declare module '@/core/store/state' {
  interface AppState {
    merchList: MerchListState;
  }
}

const logger = createLogger('orbel-app-retail-travel.requestmerchList.reducer');

const handlersFor = (kind: string) => ({
  start: (state: MerchListState): MerchListState => {
    logger.log(`started receiving ${kind} list`);
    return { ...state, fetchState: STATE_PROCESSING };
  },
  next: (state: MerchListState, { payload, meta }: ActionsOf<typeof actions>): MerchListState => {
    logger.log(`done receiving ${kind} list`);
    const lists = 'crossSellByCode' in payload ? payload.crossSellByCode : payload.merchListsByCode;
    return {
      meta,
      fetchState: STATE_COMPLETE,
      merchListsByCode: { ...state.merchListsByCode, ...lists },
      refInfoById: { ...state.refInfoById, ...payload.refInfoById },
    };
  },
  throw: (state: MerchListState, { payload }: FailedAction): MerchListState => {
    logger.error(`error receiving ${kind} list`, payload);
    return { ...state, fetchState: STATE_ERROR };
  },
});

export const requestMerchListReducer = handleActions<MerchListState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.GET_MERCH_LIST]: handlersFor('merch'),
    [CONSTANTS.GET_CROSS_SELL]: handlersFor('cross sell'),
  },
  { fetchState: STATE_PENDING, merchListsByCode: {}, refInfoById: {} },
);
