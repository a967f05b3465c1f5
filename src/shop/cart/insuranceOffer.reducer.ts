import { cache } from '@/api/dromethApi';
import {
  fetchErrorOf,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
  type FetchState,
} from '@/api/search.fetchStates';
import type { SearchQuery } from '@/api/types/searches';
import { handleActions, type FailedAction, type PayloadAction } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { CONSTANTS } from './insuranceOffer.constants';

/** What the service offers to insure the cart for. */
export interface InsuranceOffer {
  /** Under which the offer can be put into the cart. */
  itemId?: string;
  total: number;
  pricePerPerson: number;
  offerId?: string;
  offerHTML?: string;
}

export interface InsuranceOfferState extends InsuranceOffer {
  /** Tells for which items the offer is. */
  key?: number;
  /** Of the request that was started last: the response to any other is stale. */
  mostRecentRequestKey?: number;
  fetchState: FetchState;
}

declare module '@/core/store/state' {
  interface SearchState {
    insuranceOffer: InsuranceOfferState;
  }
}

export interface OfferRequest {
  query?: SearchQuery;
  key?: number;
}

type OfferAction<Payload = unknown> = PayloadAction<Payload, OfferRequest>;

const noOffer: InsuranceOfferState = { pricePerPerson: 0, total: 0, fetchState: STATE_PENDING };

const logger = createLogger('orbel-app-retail-travel.insuranceOffer.reducer');

export const isSameAsLastProductSearchResultsState = (
  { key }: Pick<InsuranceOfferState, 'key'>,
  { meta }: { meta?: OfferRequest },
): boolean => key !== undefined && key === meta?.key;

const isStale = ({ mostRecentRequestKey }: InsuranceOfferState, { meta }: { meta?: OfferRequest }) =>
  mostRecentRequestKey !== meta?.key;

export const insuranceOfferReducer = handleActions<InsuranceOfferState>(
  {
    [CONSTANTS.GET_INSURANCE_OFFER]: {
      start: (offer, action: OfferAction) => {
        logger.log('started receiving insurance offer search results');
        const { query, key } = action.meta;
        const isThere =
          isSameAsLastProductSearchResultsState(offer, action) || cache.results.get(JSON.stringify(query));
        return { ...offer, mostRecentRequestKey: key, fetchState: isThere ? STATE_COMPLETE : STATE_PROCESSING };
      },
      next: (offer, action: OfferAction<Partial<InsuranceOffer>>) => {
        if (isStale(offer, action) || isSameAsLastProductSearchResultsState(offer, action)) return offer;
        if (!action.payload.itemId) return { ...offer, fetchState: STATE_ERROR };
        logger.log('done receiving insurance offer search results');
        return { ...offer, ...action.payload, key: action.meta.key, fetchState: STATE_COMPLETE };
      },
      throw: (offer, action: FailedAction<OfferRequest>) => {
        if (isStale(offer, action)) return offer;
        logger.error('error receiving insurance offer search results');
        return { ...offer, fetchState: fetchErrorOf(action.payload) };
      },
    },
    [CONSTANTS.CLEAR_INSURANCE_OFFER]: () => {
      logger.log('clearing insurance offer');
      return noOffer;
    },
  },
  noOffer,
);
