import type { AirportSuggestion } from '@/api/dromethApi';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import type { AirportState } from './airportCodeSuggest.reducer';

/** Scripts of experiments also call this before there is a state. */
export const airportSuggestState = (state?: Partial<AppState>): AirportState | undefined =>
  state?.search?.airportCodeSuggestions;

/** The first suggestions, or all of them without a limit. */
export const airportCodeList = createSelector(
  [
    (state: AppState): readonly AirportSuggestion[] => airportSuggestState(state)?.suggestions ?? EMPTY_LIST,
    (_: AppState, { limit = 0 }: { limit?: number } = {}) => limit,
  ],
  (suggestions, limit) => suggestions.slice(0, limit || undefined),
);

export const selectedAirportCode = (state: AppState) => airportSuggestState(state)?.selected;
