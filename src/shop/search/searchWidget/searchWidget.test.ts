import { addDays, getPacificOrbelDate } from '@/core/dates';
import { currentRouteChanged } from '@/core/webPage/currentRoute.actions';
import { getRoomOption, getSavedSearchHistory } from '@/experiments/snippets/extras/search/searchWidget.selectors';
import { openShop } from '@/testing/openShop';
import {
  removeSearchHistory,
  saveSearchHistory,
  saveSearchWidget,
  type SearchWidgetPayload,
} from './searchWidget.actions';
import { getHotelSearchWidgetRoomCount, getPreferredProductId, searchWidgetSettings } from './searchWidget.selectors';

const today = getPacificOrbelDate({ atMidnight: true });
const inDays = (days: number) => addDays(today, days);
const days = (start: number, end: number) => ({ startDate: inDays(start), endDate: inDays(end) });

describe('a new search starts', () => {
  const url = (start: number, end: number) => ({ startDate: inDays(start).toUrl(), endDate: inDays(end).toUrl() });

  interface Case {
    /** In days from today. */
    saved?: [start: number, end: number];
    link?: { startDate: string; endDate: string };
    isStaticPage?: boolean;
    expected: [start: number, end: number];
    errors?: (number | string)[];
  }

  test.each<[string, Case]>([
    ['from the given dates', { expected: [2, 9] }],
    ['from the last search', { saved: [3, 5], expected: [3, 5] }],
    ['today, when the last search has passed', { saved: [-7, -3], expected: [0, 4] }],
    ['on its last day, when that came first', { saved: [5, 3], expected: [3, 3] }],
    ['from the dates of a link', { saved: [3, 5], link: url(6, 8), expected: [6, 8] }],
    ['from the last search, when the link leads too far', { saved: [3, 5], link: url(6, 800), expected: [3, 5] }],
    ['afresh, when the link covers too much', { saved: [3, 5], link: url(1, 41), expected: [2, 9], errors: [2] }],
    ['afresh, when the link ends before it starts', { link: url(6, 5), expected: [2, 9], errors: [3] }],
    ['afresh, when the link has run out', { link: url(-3, 1), expected: [2, 9], errors: [1] }],
    [
      'afresh, when the link has no dates',
      {
        saved: [3, 5],
        link: { startDate: 'soon', endDate: '20270305' },
        expected: [2, 9],
        errors: ["Couldn't find selected date"],
      },
    ],
    ['from the given dates, on a page for everybody', { isStaticPage: true, link: url(6, 8), expected: [2, 9] }],
  ])('%s', async (_, { saved, link, isStaticPage, expected, errors }) => {
    const { dispatch, getState } = await openShop();
    dispatch(currentRouteChanged({ name: 'search', isStaticPage }));
    if (saved) dispatch(saveSearchWidget({ productType: 'SHOW', ...days(...saved) }));

    const read = () => searchWidgetSettings(getState(), { productType: 'SHOW', params: link })(days(2, 9), 31);
    const { interval, correctedErrors } = read();
    expect([interval.startDate.toApi(), interval.endDate.toApi()]).toEqual(expected.map((day) => inDays(day).toApi()));
    expect(correctedErrors).toEqual(errors);
    expect(read().interval).toBe(interval);
  });

  test('without a product type: nowhere', async () => {
    const { getState } = await openShop();
    const productType: unknown = undefined;
    const props = { productType } as { productType: 'SHOW' };
    expect(() => searchWidgetSettings(getState(), props)(days(2, 9))).toThrow('productType required in props.');
  });
});

test('rooms and the product to show first come from the last search, then from what is given', async () => {
  const { dispatch, getState } = await openShop();
  const props = { productType: 'HOTEL', params: { roomQty: '3' } } as const;
  const rooms = (defaultRoomQty?: number) => getHotelSearchWidgetRoomCount(getState(), { ...props, defaultRoomQty });
  const adults = (index: number) => getRoomOption(getState(), { ...props, key: 'numAdults', index, defaultValue: '2' });
  expect([rooms(), rooms(1), adults(2), getPreferredProductId(getState(), props)]).toEqual([3, 1, '2', 'any']);

  dispatch(
    saveSearchWidget({ productType: 'HOTEL', ...days(2, 4), roomQty: '2', numAdults: '1,4', preferredProductId: 7 }),
  );
  expect([rooms(1), adults(2), adults(3), getPreferredProductId(getState(), props)]).toEqual([2, '4', '2', 7]);
});

test('three different stays are kept, the last one chosen afresh each time', async () => {
  const { dispatch, getState } = await openShop();
  const stay = (nights: number, categoryId?: string): SearchWidgetPayload => ({
    productType: 'HOTEL',
    ...days(2, 2 + nights),
    categoryId,
  });
  for (const nights of [1, 2, 3, 4]) dispatch(saveSearchHistory(stay(nights)));
  dispatch(saveSearchHistory(stay(4, 'pool')));
  const nights = () =>
    getSavedSearchHistory(getState(), { productType: 'HOTEL' }).map(({ endDate }) => endDate?.toApi());
  expect(nights()).toEqual([4, 5, 6].map((day) => inDays(day).toApi()));

  dispatch(removeSearchHistory({ savedSearchIndex: 1, productType: 'HOTEL' }));
  dispatch(removeSearchHistory({ savedSearchIndex: 7, productType: 'HOTEL' }));
  expect(nights()).toHaveLength(2);

  dispatch(saveSearchWidget(stay(1, 'pool')));
  dispatch(saveSearchWidget(stay(1)));
  const { HOTEL, LEGACY } = getState().ui.searchWidget;
  expect(HOTEL).toMatchObject({ categoryId: undefined, history: [{}, {}] });
  expect(LEGACY).toEqual({ startDateValue: inDays(2).getTime(), endDateValue: inDays(3).getTime() });
});

test.each([
  [{ productType: 'SHOW', startDate: today }, 'payload requires a productType, startDate, and endDate'],
  [{ productType: 'SHOW', startDate: new Date(), endDate: today }, 'startDate and endDate must be OrbelDates'],
  [{ productType: 'SHOW', ...days(1, 2), categoryId: 12 }, 'categoryId must be String'],
])('an experiment cannot save what could not be searched for again: %#', (payload: unknown, message) => {
  expect(() => saveSearchWidget(payload as SearchWidgetPayload)).toThrow(new TypeError(message));
});
