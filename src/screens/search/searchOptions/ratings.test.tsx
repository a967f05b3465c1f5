import { fireEvent, render, screen } from '@testing-library/react-native';
import { Hosts } from '@/app/Hosts';
import { getPacificOrbelDate } from '@/core/dates';
import {
  getSearchResultsList,
  setFilterSearchResults,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { getFilters } from '@/shop/search/requestSearchResults/searchState.selectors';
import { openShop } from '@/testing/openShop';
import { SearchFilterRatingSlider } from './SearchFilterRatingSlider';

const category = 'STAR_RATING';
// In the order of the filters' table, which is not that of the levels.
const options = [5, 4, 3, 2, 1].map((label) => ({ filter: label === 1 ? '1star' : `${label}stars`, label }));

test('a range of ratings checks the levels within it, also when it grows again', async () => {
  const shop = await openShop();
  const day = getPacificOrbelDate().toApi();
  await shop.dispatch(getSearchResultsList({ productType: 'HOTEL', startDate: day, endDate: day }));
  shop.dispatch(setFilterSearchResults({ filters: [{ id: '4stars', category, checked: true }] }));
  render(
    <Hosts store={shop}>
      <SearchFilterRatingSlider category={category} categoryTitle="Stars" categoryOptions={options} />
    </Hosts>,
  );
  const move = (name: string, actionName: string) => {
    fireEvent(screen.getByRole('slider', { name }), 'accessibilityAction', { nativeEvent: { actionName } });
    const filters = shop.read(getFilters) ?? [];
    return filters.flatMap((filter) => (filter.category === category ? filter.id : [])).sort();
  };
  expect(move('Lowest', 'decrement')).toEqual(['3stars', '4stars']);
  expect(move('Highest', 'increment')).toEqual(['3stars', '4stars', '5stars']);
  expect(move('Lowest', 'increment')).toEqual(['4stars', '5stars']);
});
