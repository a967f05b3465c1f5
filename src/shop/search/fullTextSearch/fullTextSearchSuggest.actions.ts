import { getFullTextSearchSuggestionList } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { STATUS } from '@/core/forms/forms.constants';
import { FULL_TEXT_SEARCH_QUERY_FIELD_KEY, fullTextSearchForm } from '@/core/forms/forms.selectors';
import { CONSTANTS } from './fullTextSearchSuggest.constants';

/** Writes the text of the header's search, whose suggestions follow. */
export const setFullTextSearchQuery = (text: string) =>
  updateFormFieldValue(fullTextSearchForm, FULL_TEXT_SEARCH_QUERY_FIELD_KEY, text, STATUS.COMMIT_REQUESTED);

/** An empty text takes the suggestions away. */
export const getFullTextSearchSuggest = createAction(
  CONSTANTS.GET_FULL_TEXT_SEARCH_SUGGEST,
  ({ query, fieldKey }: { query?: string; fieldKey?: string }) => getFullTextSearchSuggestionList({ query, fieldKey }),
  (request) => request,
);

export const resetFullTextSuggestions = createAction(CONSTANTS.RESET_FULL_TEXT_SEARCH_SUGGEST);
