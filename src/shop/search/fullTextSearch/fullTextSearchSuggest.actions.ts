import { getFullTextSearchSuggestionList } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './fullTextSearchSuggest.constants';

/** An empty text takes the suggestions away. */
export const getFullTextSearchSuggest = createAction(
  CONSTANTS.GET_FULL_TEXT_SEARCH_SUGGEST,
  ({ query, fieldKey }: { query?: string; fieldKey?: string }) => getFullTextSearchSuggestionList({ query, fieldKey }),
  (request) => request,
);

export const resetFullTextSuggestions = createAction(CONSTANTS.RESET_FULL_TEXT_SEARCH_SUGGEST);
