import type { TextDocument } from '@/api/transforms/search/fullText';
import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import type * as actions from './fullTextSearchSuggest.actions';
import { CONSTANTS } from './fullTextSearchSuggest.constants';

/** What the shopper may mean, while typing. */
export interface SuggestState extends LatestRequest {
  /** By form field. Only the field that was typed in last has any. */
  suggestions: Readonly<Record<string, readonly TextDocument[]>>;
  /** The text that they are for. */
  query: string | null;
  updating?: boolean;
  error?: string | true;
}

declare module '@/core/store/state' {
  interface SearchState {
    fullTextSearchSuggest: SuggestState;
  }
}

const initialState: SuggestState = { suggestions: {}, query: '' };

const logger = createLogger('orbel-app-retail-travel.fullTextSearchSuggest.reducer');

export const fullTextSearchSuggestReducer = handleActions<SuggestState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.GET_FULL_TEXT_SEARCH_SUGGEST]: ignoreStale({
      start: (state) => {
        logger.log('started receiving search suggestion results');
        return { ...state, updating: true };
      },
      next: (state, { payload }) => {
        logger.log('done receiving search suggestion results');
        const { suggestions, query, fieldKey } = payload;
        return {
          ...state,
          suggestions: fieldKey ? { [fieldKey]: suggestions } : {},
          query,
          updating: false,
          error: undefined,
        };
      },
      throw: (state, { payload }) => {
        logger.error('error receiving search suggestion results', payload);
        return { ...state, error: payload?.message || true, updating: false };
      },
    }),
    [CONSTANTS.RESET_FULL_TEXT_SEARCH_SUGGEST]: {
      next: () => ({ ...initialState, latest: null }),
      throw: logOnly(logger.error, `${CONSTANTS.RESET_FULL_TEXT_SEARCH_SUGGEST} reset error`),
    },
  },
  initialState,
);
