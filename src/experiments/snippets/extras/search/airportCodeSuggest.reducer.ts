import type { AirportSuggestion } from '@/api/dromethApi';
import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import type * as actions from './airportCodeSuggest.actions';
import { CONSTANTS } from './airportCodeSuggest.constants';

/** Where a flight can start: suggestions for a typed text, and what the shopper has picked. */
export interface AirportState extends LatestRequest {
  suggestions: readonly AirportSuggestion[];
  selected: string | null;
  query?: string;
  updating?: boolean;
  error?: true;
}

declare module '@/core/store/state' {
  interface SearchState {
    airportCodeSuggestions: AirportState;
  }
}

const logger = createLogger('orbel-app-retail-travel.airportCodeSuggest.reducer');

export const airportCodeSuggestReducer = handleActions<AirportState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.GET_AIRPORT_CODE_SUGGESTIONS]: ignoreStale({
      start: (state) => {
        logger.log('receiving airport suggestions');
        return { ...state, updating: true };
      },
      next: (state, { payload, meta }) => {
        logger.log('finished receiving airport suggestions');
        const suggestions = 'suggestions' in payload ? payload.suggestions : payload;
        return {
          ...state,
          suggestions: Array.isArray(suggestions) ? [...suggestions] : [],
          query: meta?.query,
          updating: false,
        };
      },
      throw: (state, { payload, meta }) => {
        logger.error('error receiving airport suggestions', payload);
        return { ...state, query: meta?.query, error: true, updating: false };
      },
    }),
    [CONSTANTS.SET_AIRPORT_CODE]: {
      next: (state, { payload }) => {
        logger.log('setting airport code');
        return { ...state, selected: payload.airport };
      },
      throw: logOnly(logger.error, 'error setting airport code'),
    },
  },
  { suggestions: [], selected: null, query: '' },
);
