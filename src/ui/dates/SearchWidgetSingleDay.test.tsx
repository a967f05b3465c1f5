import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { OrbelDate } from '@/core/dates';
import { setFilterSingleDaySearchResults } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { getSelectedDate } from '@/shop/search/requestSearchResults/searchState.selectors';
import { openShop } from '@/testing/openShop';
import { SearchWidgetSingleDay } from './SearchWidgetSingleDay';

afterEach(() => jest.useRealTimers());

const openStrip = async (time: string, selected?: string, isFetching = false) => {
  jest.useFakeTimers({ now: new Date(`2027-03-03T${time}-08:00`) });
  const shop = await openShop();
  if (selected) shop.dispatch(setFilterSingleDaySearchResults({ selectedDate: new OrbelDate(selected) }));
  const onDateChange = jest.fn((day: OrbelDate) => day.toApi());
  render(
    <Provider store={shop}>
      <SearchWidgetSingleDay onDateChange={onDateChange} isFetching={isFetching} />
    </Provider>,
  );
  const chosen = () => {
    const lit = screen.getAllByRole('button', { selected: true }).map((day) => day.props.accessibilityLabel);
    return [shop.read(getSelectedDate)?.toApi(), ...lit];
  };
  const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  return { chosen, tap, onDateChange };
};

test.each([
  ['today', '18:59:00', undefined, ['2027-03-03', 'Wednesday, March 3, 2027']],
  ['tomorrow, late in the evening', '19:00:00', undefined, ['2027-03-04', 'Thursday, March 4, 2027']],
  ['the day that was chosen before', '19:00:00', '2027-04-02', ['2027-04-02', 'Friday, April 2, 2027']],
  ['today, when that day is over', '19:00:00', '2027-03-02', ['2027-03-03', 'Wednesday, March 3, 2027']],
])('the strip begins with %s', async (_, time, selected, expected) => {
  const { chosen } = await openStrip(time, selected);
  expect(chosen()).toEqual(expected);
});

test('a tap shows another day and tells the screen of it, but days that are over cannot be chosen', async () => {
  const { chosen, tap, onDateChange } = await openStrip('10:00:00');
  tap('Tuesday, March 2, 2027');
  tap('Wednesday, March 3, 2027');
  tap('Saturday, March 6, 2027');
  expect(chosen()).toEqual(['2027-03-06', 'Saturday, March 6, 2027']);
  expect(onDateChange.mock.results.map(({ value }) => value)).toEqual(['2027-03-03', '2027-03-06']);
});

test('while a search runs, the strip stands still', async () => {
  const { chosen, tap, onDateChange } = await openStrip('10:00:00', undefined, true);
  tap('Saturday, March 6, 2027');
  expect(chosen()).toEqual(['2027-03-03', 'Wednesday, March 3, 2027']);
  expect(onDateChange).not.toHaveBeenCalled();
});
