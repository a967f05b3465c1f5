import type { FullTextResult } from '@/api/dromethApi';
import type { TextDocument } from '@/api/transforms/search/fullText';
import { handleActions, type FailedAction, type PayloadAction } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { CONSTANTS } from './fullTextSearch.constants';

interface Wish {
  text?: string;
}

/** What the catalogue has for a text, as far as its pages have come. */
export interface FullTextSearchState {
  results: readonly TextDocument[];
  query?: string;
  /** Of all pages. */
  totalResults: number;
  startAt?: number;
  resultsPerPage?: number;
  updating?: boolean;
  error?: string | true;
  /** The text that was asked for last: answers to any other come too late. */
  latest?: string;
}

declare module '@/core/store/state' {
  interface SearchState {
    fullTextSearch: FullTextSearchState;
  }
}

const logger = createLogger('orbel-app-retail-travel.fullTextSearch.reducer');

const isStale = ({ latest }: FullTextSearchState, text: string | undefined) =>
  latest !== undefined && text !== undefined && latest !== text;

export const fullTextSearchReducer = handleActions<FullTextSearchState>(
  {
    [CONSTANTS.GET_FULL_TEXT_SEARCH]: {
      start: (state, { meta }: { type: string; meta: Wish }) => {
        logger.log('started receiving search results');
        return { ...state, updating: true, error: undefined, latest: meta.text };
      },
      next: (state, { payload, meta }: PayloadAction<FullTextResult, Wish>) => {
        if (isStale(state, meta.text)) return state;
        logger.log('done receiving search results');
        const { results, query, page = {} } = payload;
        const { '@StartAtResult': startAt = 0, '@TotalResults': totalResults = results.length } = page;
        const isNextPage = startAt > 0 && query === state.query;
        const { updating, ...others } = state;
        return {
          ...others,
          results: isNextPage ? [...state.results, ...results] : results,
          query,
          startAt,
          totalResults,
          resultsPerPage: page['@ResultsPerPage'],
        };
      },
      throw: (state, { payload, meta }: FailedAction<Wish>) => {
        if (isStale(state, meta.text)) return state;
        logger.error('error receiving search results', payload);
        return { ...state, query: meta.text, error: payload?.message || true, updating: false };
      },
    },
  },
  { results: [], query: '', totalResults: 0 },
);
