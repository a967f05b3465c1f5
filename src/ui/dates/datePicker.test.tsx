import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AnalyticsTracker } from '@/analytics';
import { Hosts } from '@/app/Hosts';
import { defaultSearchDates } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { getFormattedDate, OrbelDate } from '@/core/dates';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { storeHolder } from '@/core/store/storeHolder';
import { setDateRange, setDefaultDates } from '@/shop/search/searchWidget/searchDates.actions';
import { saveSearchWidget } from '@/shop/search/searchWidget/searchWidget.actions';
import { openShop } from '@/testing/openShop';
import { DatePickerManager } from './datePicker';

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-03-03T10:00:00-08:00') }));
afterEach(async () => {
  await act(async () => DatePickerManager.dismiss());
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const datesIn = (productType: ProductType) => {
  const { startDate, endDate } = searchWidgetForm(productType)(shop().getState()).values;
  return [startDate, endDate];
};

const shop = () => {
  if (!storeHolder.store) throw new Error('There is no shop yet.');
  return storeHolder.store;
};

/** A shop with these days in a search form, and those of the last search. */
const openWith = async (productType: ProductType, [startDate, endDate]: string[], lastSearch?: string[]) => {
  storeHolder.store = await openShop();
  shop().dispatch(overwriteFormValues(searchWidgetForm(productType), { startDate, endDate }));
  const [start, end] = lastSearch ?? [];
  if (start && end)
    shop().dispatch(saveSearchWidget({ productType, startDate: new OrbelDate(start), endDate: new OrbelDate(end) }));
};

/** All that stands in the header of the calendar. */
const header = () =>
  ['From', 'On', 'To', /^\d\d \w{3}$/, /(day|night)s?$/]
    .flatMap((text) => screen.queryAllByText(text))
    .map(({ props }) => props.children);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: {} });

const pick = async (productType: ProductType, onConfirm?: (range: unknown) => void) => {
  render(<Hosts store={shop()}>{null}</Hosts>);
  await act(async () => DatePickerManager.show({ productType, onConfirm }));
};

test.each<[string, ProductType, string[], string[] | undefined, string[]]>([
  ['its days', 'SHOW', ['3/5/2027', '3/8/2027'], undefined, ['From', 'To', '05 Mar', '08 Mar', '4 days']],
  ['a single day', 'SHOW', ['3/5/2027', '3/5/2027'], undefined, ['From', 'To', '05 Mar', '05 Mar', '1 day']],
  ['nights of a stay', 'HOTEL', ['3/5/2027', '3/8/2027'], undefined, ['From', 'To', '05 Mar', '08 Mar', '3 nights']],
  [
    'the last search, when its days have begun',
    'SHOW',
    ['3/2/2027', '3/8/2027'],
    ['3/9/2027', '3/10/2027'],
    ['From', 'To', '09 Mar', '10 Mar', '2 days'],
  ],
  ['nothing, when it is empty', 'SHOW', [], ['3/9/2027', '3/10/2027'], []],
])('of the search form, the calendar shows %s', async (_, productType, dates, lastSearch, expected) => {
  await openWith(productType, dates, lastSearch);
  await pick(productType);
  expect(header()).toEqual(expected);
});

test('the calendar moves the default days, which are those of the start, to today once they have begun', async () => {
  jest.setSystemTime(new Date('2027-03-07T10:00:00-08:00'));
  await openWith('HOTEL', ['3/3/2027', '3/5/2027']);
  await pick('HOTEL');
  expect(header()).toEqual(['From', 'To', '07 Mar', '09 Mar', '2 nights']);
});

test('picked days reach the form before the screen, and the next calendar opens when this one is gone', async () => {
  await openWith('HOTEL', ['3/5/2027', '3/8/2027']);
  const told: unknown[] = [];
  jest.spyOn(AnalyticsTracker, 'trackEvent').mockImplementation(({ label }) => void told.push(label));
  await pick('HOTEL', (range) => void told.push(range, datesIn('HOTEL')));

  press('Wednesday, March 10, 2027');
  press('Tuesday, March 9, 2027');
  press('Tuesday, March 9, 2027');
  expect(header()).toEqual(['On', '09 Mar', '1 night']);
  press('Select Dates');
  press('Tuesday, March 2, 2027');
  press('Wednesday, March 24, 2027');
  expect(header()).toEqual(['On', '09 Mar', '1 night']);
  press('Tuesday, March 23, 2027');

  const dropped = jest.fn();
  DatePickerManager.show({ productType: 'SHOW' }, dropped);
  expect(dropped).toHaveBeenCalled();
  await act(async () => press('Search Hotels'));
  await waitFor(() => expect(DatePickerManager.get().current).toBeUndefined());
  expect(told).toEqual([
    'Open Datepicker for HOTEL',
    { startDate: '2027-03-09', endDate: '2027-03-23' },
    ['3/9/2027', '3/23/2027'],
    'Close Datepicker for HOTEL',
  ]);
});

test('a calendar that is closed changes nothing, one that is reset goes back to the last search', async () => {
  await openWith('SHOW', ['3/5/2027', '3/8/2027'], ['3/9/2027', '3/10/2027']);
  await pick('SHOW');
  press('Wednesday, March 10, 2027');
  await act(async () => press('Close'));
  await waitFor(() => expect(DatePickerManager.get().current).toBeUndefined());
  expect(datesIn('SHOW')).toEqual(['3/5/2027', '3/8/2027']);

  await act(async () => DatePickerManager.show({ productType: 'SHOW' }));
  press('Reset the dates');
  expect(header()).toEqual(['From', 'To', '09 Mar', '10 Mar', '2 days']);
  expect(datesIn('SHOW')).toEqual(['3/9/2027', '3/10/2027']);
  expect(screen.queryByRole('button', { name: 'Reset the dates' })).toBeNull();
});

test.each<[string, ProductType, string[], string[] | undefined]>([
  ['the last search', 'TOUR', ['3/9/2027', '3/12/2027'], ['3/9/2027', '3/12/2027']],
  ['the last search, moved to today', 'CLUB', ['3/2/2027', '3/12/2027'], ['3/3/2027', '3/13/2027']],
  ['the default, when the last search was too long', 'HOTEL', ['3/9/2027', '3/24/2027'], undefined],
])('search forms start with the days of %s', async (_, productType, lastSearch, expected) => {
  await openWith(productType, [], lastSearch);
  shop().dispatch(setDefaultDates());
  const { startDate, endDate } = defaultSearchDates(productType) ?? {};
  expect(datesIn(productType)).toEqual(expected ?? [startDate, endDate].map((date) => date && getFormattedDate(date)));
});

test('a range that starts after the old one ends is written as it is', async () => {
  await openWith('SHOW', ['3/5/2027', '3/8/2027']);
  const formSelector = searchWidgetForm('SHOW');
  shop().dispatch(setDateRange({ formSelector, startDate: '2027-03-20', endDate: '2027-03-21' }));
  expect(datesIn('SHOW')).toEqual(['3/20/2027', '3/21/2027']);
});
