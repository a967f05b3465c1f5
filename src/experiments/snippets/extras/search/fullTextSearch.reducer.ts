import type { TextDocument } from '@/api/transforms/search/fullText';
import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import type { getFullTextSearch } from './fullTextSearch.actions';
import { CONSTANTS } from './fullTextSearch.constants';

/** What the catalogue has for a text, as far as its pages have been loaded. */
interface FullTextSearchState extends LatestRequest {
  results: readonly TextDocument[];
  query?: string;
  /** Of all pages. */
  totalResults: number;
  startAt?: number;
  resultsPerPage?: number;
  updating?: boolean;
  error?: string | true;
}

declare module '@/core/store/state' {
  interface SearchState {
    fullTextSearch: FullTextSearchState;
  }
}

const logger = createLogger('orbel-app-retail-travel.fullTextSearch.reducer');

interface Query {
  /** Missing when the request failed because it had none. */
  text?: string;
}

/** All pages of a text count. */
const isSameText = (latest: Query, { text }: Query) => text === undefined || latest.text === text;

export const fullTextSearchReducer = handleActions<FullTextSearchState, ActionOf<typeof getFullTextSearch>>(
  {
    [CONSTANTS.GET_FULL_TEXT_SEARCH]: ignoreStale(
      {
        start: (state) => {
          logger.log('started receiving search results');
          return { ...state, updating: true, error: undefined };
        },
        next: ({ updating, ...state }, { payload }) => {
          logger.log('done receiving search results');
          const { results, query, page = {} } = payload;
          const { '@StartAtResult': startAt = 0, '@TotalResults': totalResults = results.length } = page;
          const isNextPage = startAt > 0 && query === state.query;
          return {
            ...state,
            results: isNextPage ? [...state.results, ...results] : results,
            query,
            startAt,
            totalResults,
            resultsPerPage: page['@ResultsPerPage'],
          };
        },
        throw: (state, { payload, meta }) => {
          logger.error('error receiving search results', payload);
          return {
            ...state,
            query: 'text' in meta ? meta.text : undefined,
            error: payload?.message || true,
            updating: false,
          };
        },
      },
      isSameText,
    ),
  },
  { results: [], query: '', totalResults: 0 },
);
