import { openShop } from '@/testing/openShop';
import { getFullTextSearchSuggest } from './fullTextSearchSuggest.actions';
import {
  getFullTextSearchSuggestionsSelector,
  getInplaceSearchSuggestionsIds,
} from './fullTextSearchSuggest.selectors';

const { controls } = sandbox;

test('the suggestions are those for the text that was typed last, whichever response comes last', async () => {
  const { dispatch, getState } = await openShop();
  const fieldKey = 'productSearchFTS';
  const titles = () => getFullTextSearchSuggestionsSelector(getState(), { fieldKey }).map(({ Title }) => Title);
  controls.addFault({ call: 'requestTextSearchSuggest', delayMs: 80 });

  const stale = dispatch(getFullTextSearchSuggest({ query: 'marigold', fieldKey }));
  await controls.arrival('requestTextSearchSuggest');
  await dispatch(getFullTextSearchSuggest({ query: 'comet', fieldKey }));
  await stale;
  expect(titles()).toEqual(['Paper Comet', 'The Comet Coaster']);
  expect(getInplaceSearchSuggestionsIds(getState())).toHaveLength(2);

  controls.addFault({ call: 'requestTextSearchSuggest', status: 500 });
  await dispatch(getFullTextSearchSuggest({ query: 'glass', fieldKey }));
  expect(getState().search.fullTextSearchSuggest).toMatchObject({ error: expect.any(String), updating: false });
  expect(titles()).toHaveLength(2);

  await dispatch(getFullTextSearchSuggest({ query: '', fieldKey }));
  expect(titles()).toEqual([]);
});
