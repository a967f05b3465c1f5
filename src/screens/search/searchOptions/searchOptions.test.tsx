import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getFilteredItems } from '@/shop/search/requestSearchResults/searchRows.selectors';
import { getFilter } from '@/shop/search/requestSearchResults/searchState.selectors';
import { renderScreen } from '@/testing/renderScreen';

test('chips and prices narrow the list and leave the sheet open, a sort closes it', async () => {
  const { getState } = await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  fireEvent.press(screen.getByRole('button', { name: 'Filter and sort' }));
  await screen.findByText('Filter Results');
  const count = () => getFilteredItems(getState()).length;
  const all = count();

  const comedy = () => screen.getByRole('checkbox', { name: 'Comedy' });
  expect(screen.queryByRole('checkbox', { name: 'All Categories' })).toBeNull();
  fireEvent.press(comedy());
  expect(comedy()).toBeChecked();
  expect(count()).toBeLessThan(all);
  expect(count()).toBeGreaterThan(0);

  const moveThumb = (name: string, actionName: 'increment' | 'decrement') =>
    fireEvent(screen.getByRole('slider', { name }), 'accessibilityAction', { nativeEvent: { actionName } });
  const priceRange = () => getFilter(getState())({ id: 'priceRange', category: 'SHOWPRICES' })?.options;
  const withoutLimit = { min: 10, max: Number.MAX_SAFE_INTEGER };
  moveThumb('Lowest price', 'increment');
  expect(priceRange()).toEqual(withoutLimit);
  moveThumb('Highest price', 'decrement');
  screen.getByText(`$10 - $${priceRange()?.max}`);
  moveThumb('Highest price', 'increment');
  expect(priceRange()).toEqual(withoutLimit);

  fireEvent.press(screen.getByText('CLEAR ALL'));
  expect(comedy()).not.toBeChecked();
  expect(count()).toBe(all);

  await act(async () => fireEvent.press(screen.getByRole('radio', { name: 'Name' })));
  await waitFor(() => expect(screen.queryByText('Sort Results')).toBeNull());
});
