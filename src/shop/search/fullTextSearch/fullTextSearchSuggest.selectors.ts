import type { TextDocument } from '@/api/transforms/search/fullText';
import { PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY } from '@/core/forms/forms.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { SuggestState } from './fullTextSearchSuggest.reducer';

export const getFullTextSearchSuggestState = (state: AppState): Partial<SuggestState> =>
  state.search.fullTextSearchSuggest ?? EMPTY_RECORD;

/** The suggestions for a form field, by default for the search within the results. */
export const getFullTextSearchSuggestionsSelector = (
  state: AppState,
  { fieldKey = '' }: { fieldKey?: string } = { fieldKey: PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY },
): readonly TextDocument[] => getFullTextSearchSuggestState(state).suggestions?.[fieldKey] ?? EMPTY_LIST;

export const getInplaceSearchSuggestionsIds = createSelector(
  [(state: AppState) => getFullTextSearchSuggestionsSelector(state)],
  (documents) => documents.flatMap(({ ProductId }) => ProductId || []),
);
