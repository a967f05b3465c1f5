import { getFullTextSearchResultList } from '@/api/dromethApi';
import { createAction, NOOP, type StoreApi } from '@/core/actionKit';
import { committedValues } from '@/core/forms/committedValues';
import { STATUS } from '@/core/forms/forms.constants';
import {
  fieldText,
  FULL_TEXT_SEARCH_QUERY_FIELD_KEY,
  fullTextSearchForm,
  fullTextSearchQueryValue,
} from '@/core/forms/forms.selectors';
import { push, replace } from '@/core/webPage/routerActions';
import { resetFullTextSuggestions } from '@/shop/search/fullTextSearch/fullTextSearchSuggest.actions';
import { currentRouteNameSelector } from '../pages/currentRoute.selectors';
import { CONSTANTS } from './fullTextSearch.constants';

/** A page of what the catalogue has for a text, by default for the one in the header's search field. */
export const getFullTextSearch =
  (text?: string, startAtIndex = 0) =>
  ({ getState }: StoreApi) => {
    const wanted = text || String(fullTextSearchQueryValue(getState()) ?? '');
    return search(wanted ? { text: wanted, startAtIndex } : new Error('A search term is required'));
  };

const search = createAction(
  CONSTANTS.GET_FULL_TEXT_SEARCH,
  (request: { text: string; startAtIndex: number } | Error) =>
    request instanceof Error ? request : getFullTextSearchResultList(request),
  (request) => request,
);

const RESULTS = 'fullTextSearchResults';

export const navigateToFullTextSearch =
  ({
    fieldKey = FULL_TEXT_SEARCH_QUERY_FIELD_KEY,
    onBeforeNavigate,
    filters = [],
  }: { fieldKey?: string; onBeforeNavigate?: (text: string) => void; filters?: readonly string[] } = {}) =>
  async ({ dispatch, getState }: StoreApi) => {
    await committedValues(fullTextSearchForm, { dispatch, getState });
    const { values, errors, meta } = fullTextSearchForm(getState());
    const error = errors[fieldKey];
    if (meta.status === STATUS.ERROR && error) return { ...NOOP, payload: new Error(String(error)) };

    dispatch(resetFullTextSuggestions());
    const text = fieldText(values, fieldKey);
    onBeforeNavigate?.(text);
    const go = currentRouteNameSelector(getState()) === RESULTS ? replace : push;
    return go({ name: RESULTS, query: { rq: [text, ...filters].join(' and '), q: text } });
  };
