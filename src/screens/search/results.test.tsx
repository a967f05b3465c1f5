import { act, screen, waitFor } from '@testing-library/react-native';
import { addDays, getPacificOrbelDate, MILLIS_IN, printServerDateTime } from '@/core/dates';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { NavigationService } from '@/navigation/NavigationService';
import { takeLinkedSearch } from '@/shop/search/linkedSearch.actions';
import {
  setFilterSearchResults,
  setFilterSingleDaySearchResults,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { setDateRange } from '@/shop/search/searchWidget/searchDates.actions';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/shopper';
import { momentOf, today } from '../../../sandbox/time';

const { controls } = sandbox;
const realNow = Date.now;

/** Sets the clock, by default to today: the default dates are those of the day on which the app was started. */
const setHour = (hour: number, daysLater = 0) => {
  const offsetMs = momentOf(`${today(realNow() + daysLater * MILLIS_IN.d)}T${hour}:00:00`) - realNow();
  jest.spyOn(Date, 'now').mockImplementation(() => realNow() + offsetMs);
  controls.setClock({ offsetMs });
};

beforeEach(() => setHour(10));
afterEach(() => jest.restoreAllMocks());

const dayText = (fromToday: number) => addDays(getPacificOrbelDate(), fromToday).toApi();
const pressDay = (fromToday: number) => press(printServerDateTime(dayText(fromToday), { excludeTime: true }));

/** What was searched for: the first and the last day, and the rooms. */
const searches = () =>
  controls.requests('requestSearch').map(({ body }) => {
    const text = JSON.stringify(body);
    const [, start, end] = /"StartDate":"([\d-]+)T.*?"EndDate":"([\d-]+)T/.exec(text) ?? [];
    return [start, end, text.match(/GuestCriteria/g)?.length];
  });
const windowFrom = (start: number, end = start + 14, rooms = 1) => [dayText(start), dayText(end), rooms];

test('a tap on a day searches for days that are not known yet, but never after a failure', async () => {
  await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  pressDay(2);
  pressDay(8);
  await waitFor(() => expect(searches()).toEqual([windowFrom(0), windowFrom(8)]));
  await screen.findByText('Paper Comet');

  controls.addFault({ call: 'requestSearch', hangUp: true });
  pressDay(6);
  await screen.findByText('No Connection');
  pressDay(5);
  press('Try Again');
  await screen.findByText('Paper Comet');
  expect(searches().slice(2)).toEqual([windowFrom(6), windowFrom(5)]);
});

test.each<[string, 'TOUR' | 'ATTRACTION', number, number | undefined]>([
  ['today, also when the strip of days proposes tomorrow', 'TOUR', 20, undefined],
  ['today, when the day that was chosen is over', 'ATTRACTION', 10, -1],
  ['the day that was chosen last', 'TOUR', 10, 3],
])('the first search begins with %s', async (_, productType, hour, chosen) => {
  setHour(hour);
  const shop = await openShop();
  if (chosen !== undefined)
    shop.dispatch(setFilterSingleDaySearchResults({ selectedDate: addDays(getPacificOrbelDate(), chosen) }));
  await renderScreen(`${productType}_SearchResults`, { productType }, shop);
  await waitFor(() => expect(searches()).toEqual([windowFrom(Math.max(chosen ?? 0, 0))]));
});

test('hotels are searched once for another stay, however it was changed, and again when they come back', async () => {
  const { dispatch } = await renderScreen('HOTEL_SearchResults', { productType: 'HOTEL' });
  await screen.findByText('Quiet Fox');
  const formSelector = searchWidgetForm('HOTEL');
  await act(async () => {
    dispatch(setDateRange({ formSelector, startDate: dayText(3), endDate: dayText(5) }));
    dispatch(changeQuantity({ id: 'hotelSearchWidget', newCount: 2 }));
  });
  await waitFor(() => expect(searches()).toEqual([windowFrom(0, 2), windowFrom(3, 5, 2)]));

  await screen.findByText('Quiet Fox');
  await act(async () => NavigationService.navigate('SHOW_SearchResults', { productType: 'SHOW' }));
  await screen.findByText('Paper Comet');
  press('Back');
  await screen.findByText('Quiet Fox');
});

test('a link to results that are open searches for its dates, and shows its day among the others', async () => {
  const { dispatch } = await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  const [startDate = '', endDate = ''] = [dayText(25), dayText(27)].map((day) => day.replaceAll('-', ''));
  await act(async () => dispatch(takeLinkedSearch({ productType: 'SHOW', startDate, endDate })));
  await waitFor(() => expect(searches().at(-1)).toEqual(windowFrom(25)));
  await screen.findByText('Paper Comet');
  screen.getByRole('button', { name: printServerDateTime(dayText(25), { excludeTime: true }), selected: true });
});

test('results keep their dates while others are picked on another page, and do not wait for its search', async () => {
  const { dispatch } = await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  const header = (start: number, end: number) => {
    const days = [start, end].map((day) =>
      printServerDateTime(dayText(day), { excludeTime: true, useShortNames: true }),
    );
    return screen.findByRole('button', { name: new RegExp(days.join('.*to.*')) });
  };
  await header(0, 14);
  pressDay(2);
  await header(2, 14);

  const respond = controls.holdBack({ call: 'requestSearch' });
  const known = searches().length;
  await act(async () => NavigationService.navigate('ATTRACTION_SearchResults', { productType: 'ATTRACTION' }));
  await controls.arrival('requestSearch', known + 1);
  const formSelector = searchWidgetForm('SHOW');
  await act(async () => dispatch(setDateRange({ formSelector, startDate: dayText(20), endDate: dayText(22) })));
  press('Back');
  await screen.findByText('Paper Comet');
  await header(2, 16);
  respond();
});

test('a stay that is over when the shopper comes back to the app moves to today, in the header too', async () => {
  const { AppState } = jest.requireActual<typeof import('react-native')>('react-native');
  await renderScreen('HOTEL_SearchResults', { productType: 'HOTEL' });
  await screen.findByText('Quiet Fox');
  setHour(10, 3);
  await act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listen]) => listen('active')));
  await waitFor(() => expect(searches().at(-1)).toEqual(windowFrom(0, 2)));
  const days = [0, 2].map((day) => printServerDateTime(dayText(day), { excludeTime: true, useShortNames: true }));
  screen.getByRole('button', { name: new RegExp(days.join('.*to.*')) });
});

test('a list that the filters have emptied leads to them', async () => {
  const { dispatch } = await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  const nothing = { id: 'priceRange', category: 'SHOWPRICES', checked: true, options: { min: 1, max: 2 } };
  await act(async () => dispatch(setFilterSearchResults({ filters: [nothing] })));
  screen.getByRole('button', { name: 'Change Filters' });
});
