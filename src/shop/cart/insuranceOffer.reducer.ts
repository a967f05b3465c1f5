import { cache } from '@/api/dromethApi';
import {
  fetchErrorOf,
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { SearchQuery } from '@/api/types/searches';
import { type Action, handleActions, type PayloadAction } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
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

export interface InsuranceOfferState extends InsuranceOffer, LatestRequest {
  /** Tells for which items the offer is. */
  key?: number;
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

type OfferAction =
  | PayloadAction<Partial<InsuranceOffer>, OfferRequest, typeof CONSTANTS.GET_INSURANCE_OFFER>
  | Action<typeof CONSTANTS.CLEAR_INSURANCE_OFFER>;

const noOffer: InsuranceOfferState = { pricePerPerson: 0, total: 0, fetchState: STATE_PENDING };

const logger = createLogger('orbel-app-retail-travel.insuranceOffer.reducer');

export const isSameAsLastProductSearchResultsState = (
  { key }: Pick<InsuranceOfferState, 'key'>,
  { meta }: { meta?: OfferRequest },
): boolean => key !== undefined && key === meta?.key;

const isForSameItems = (latest: OfferRequest, { key }: OfferRequest): boolean => latest.key === key;

export const insuranceOfferReducer = handleActions<InsuranceOfferState, OfferAction>(
  {
    [CONSTANTS.GET_INSURANCE_OFFER]: ignoreStale(
      {
        start: (offer, action) => {
          logger.log('started receiving insurance offer search results');
          const isThere =
            isSameAsLastProductSearchResultsState(offer, action) ||
            cache.results.get(JSON.stringify(action.meta.query));
          return { ...offer, fetchState: isThere ? STATE_COMPLETE : STATE_PROCESSING };
        },
        next: (offer, action) => {
          if (isSameAsLastProductSearchResultsState(offer, action)) return offer;
          if (!action.payload.itemId) return { ...offer, fetchState: STATE_ERROR };
          logger.log('done receiving insurance offer search results');
          return { ...offer, ...action.payload, key: action.meta.key, fetchState: STATE_COMPLETE };
        },
        throw: (offer, { payload }) => {
          logger.error('error receiving insurance offer search results');
          return { ...offer, fetchState: fetchErrorOf(payload) };
        },
      },
      isForSameItems,
    ),
    [CONSTANTS.CLEAR_INSURANCE_OFFER]: () => {
      logger.log('clearing insurance offer');
      return { ...noOffer, latest: null };
    },
  },
  noOffer,
);
