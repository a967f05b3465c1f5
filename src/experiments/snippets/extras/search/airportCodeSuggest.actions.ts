import { getAirportCodeSuggestions } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './airportCodeSuggest.constants';

/** An empty text takes the suggestions away. */
export const getAirportCodes = createAction(
  CONSTANTS.GET_AIRPORT_CODE_SUGGESTIONS,
  (request: { query?: string }) => getAirportCodeSuggestions(request),
  (request) => request,
);

export const setAirportCode = createAction(
  CONSTANTS.SET_AIRPORT_CODE,
  (payload: { airport: string | null }) => payload,
);
