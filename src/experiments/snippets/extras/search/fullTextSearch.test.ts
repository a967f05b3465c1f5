import { registerCommitCheck } from '@/core/forms/commitRegistry';
import { overwriteFormValues, setFormFieldError } from '@/core/forms/forms.actions';
import { fullTextSearchForm } from '@/core/forms/forms.selectors';
import { openShop } from '@/testing/openShop';
import { getFullTextSearch, navigateToFullTextSearch } from './fullTextSearch.actions';

test('pages of one text follow one another; another text starts anew', async () => {
  const { dispatch, getState } = await openShop();
  const found = () => getState().search.fullTextSearch;

  await dispatch(getFullTextSearch('the'));
  const first = found();
  expect(first.totalResults).toBeGreaterThan(first.results.length);
  await dispatch(getFullTextSearch('the', first.results.length));
  expect(found().results.slice(0, first.results.length)).toEqual(first.results);
  expect(found().results.length).toBeGreaterThan(first.results.length);

  await dispatch(getFullTextSearch('comet'));
  expect(found()).toMatchObject({ query: 'comet', totalResults: found().results.length });
  await dispatch(getFullTextSearch());
  expect(found()).toMatchObject({ error: 'A search term is required', results: [{}, {}] });
});

test('leads to the results of a text, unless its field has an error', async () => {
  const { dispatch, getState } = await openShop();
  dispatch(overwriteFormValues(fullTextSearchForm, { ftsQuery: 'comet' }));
  expect(await dispatch(navigateToFullTextSearch({ filters: ['a:1', 'b:2'] }))).toMatchObject({
    payload: { name: 'fullTextSearchResults', query: { q: 'comet', rq: 'comet and a:1 and b:2' } },
  });

  registerCommitCheck(fullTextSearchForm(getState()).meta.id, () => {
    dispatch(setFormFieldError(fullTextSearchForm, 'ftsQuery', 'Too short'));
    return false;
  });
  expect(await dispatch(navigateToFullTextSearch())).toEqual({ type: 'NOOP', payload: new Error('Too short') });
});
