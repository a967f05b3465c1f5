import type { TextDocument } from '@/api/transforms/search';
import { handleActions, type ActionOf, type FailedAction } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/logOnly';
import type { getFullTextSearchSuggest } from './fullTextSearchSuggest.actions';
import { CONSTANTS } from './fullTextSearchSuggest.constants';

interface Wish {
  query?: string;
  fieldKey?: string;
}

/** What the shopper may mean, while typing. */
export interface SuggestState {
  /** By form field. Only the field that was typed in last has any. */
  suggestions: Readonly<Record<string, readonly TextDocument[]>>;
  /** The text that they are for. */
  query: string | null;
  updating?: boolean;
  error?: string | true;
  /** What was asked for last: answers to anything else come too late. */
  latest?: Wish;
}

declare module '@/core/store/state' {
  interface SearchState {
    fullTextSearchSuggest: SuggestState;
  }
}

const initialState: SuggestState = { suggestions: {}, query: '' };

const logger = createLogger('orbel-app-retail-travel.fullTextSearchSuggest.reducer');

const isStale = ({ latest }: SuggestState, { query, fieldKey }: Wish) =>
  latest !== undefined && (latest.query !== query || latest.fieldKey !== fieldKey);

export const fullTextSearchSuggestReducer = handleActions<SuggestState>(
  {
    [CONSTANTS.GET_FULL_TEXT_SEARCH_SUGGEST]: {
      start: (state, { meta }: { type: string; meta: Wish }) => {
        logger.log('started receiving search suggestion results');
        return { ...state, updating: true, latest: meta };
      },
      next: (state, { payload, meta }: ActionOf<typeof getFullTextSearchSuggest>) => {
        if (isStale(state, meta)) return state;
        logger.log('done receiving search suggestion results');
        const { suggestions, query, fieldKey } = payload;
        return { ...state, suggestions: fieldKey ? { [fieldKey]: suggestions } : {}, query, updating: false };
      },
      throw: (state, { payload, meta }: FailedAction<Wish>) => {
        if (isStale(state, meta)) return state;
        logger.error('error receiving search suggestion results', payload);
        return { ...state, error: payload?.message || true, updating: false };
      },
    },
    [CONSTANTS.RESET_FULL_TEXT_SEARCH_SUGGEST]: {
      next: () => initialState,
      throw: logOnly(logger.error, `${CONSTANTS.RESET_FULL_TEXT_SEARCH_SUGGEST} reset error`),
    },
  },
  initialState,
);
