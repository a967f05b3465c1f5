import { addDays, getPacificOrbelDate } from '@/core/dates';
import { pageLocation } from '@/core/environment/pageLocation';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import type { SearchWidgetPayload } from '@/shop/search/searchWidget/searchWidget.actions';
import { openShop } from '@/testing/openShop';
import { setAirportCode } from './airportCodeSuggest.actions';
import {
  executeLegacySearch,
  getRoomParams,
  saveSearchWidgetFromForm,
  zovoruAirHotelRedirect,
} from './searchWidget.flows';

const today = getPacificOrbelDate({ atMidnight: true });
const inDays = (days: number) => addDays(today, days);

const form = (start: number, end: number, values?: object) => ({
  startDate: `\u200e${inDays(start).getMonth() + 1}/${inDays(start).getDate()}/${inDays(start).getFullYear()}`,
  endDate: `${inDays(end).getMonth() + 1}/${inDays(end).getDate()}/${inDays(end).getFullYear()}`,
  ...values,
});

test('a form is saved with its rooms before it leads to the results', async () => {
  const { dispatch, getState } = await openShop();
  const saved = () => getState().ui.searchWidget.HOTEL;
  dispatch(overwriteFormValues(searchWidgetForm('HOTEL'), form(2, 4, { roomQty: '1', room1AdultCount: '3' })));
  const navigate = jest.fn(() => ({ type: 'GONE', payload: saved()?.history?.length }));
  const getSearchResultRoute = ({ productType }: SearchWidgetPayload) => ({ name: productType });
  const search = saveSearchWidgetFromForm({
    productType: 'HOTEL',
    navigateToSearchResults: true,
    getSearchResultRoute,
    navigate,
  });
  expect(await dispatch(search)).toEqual({ type: 'GONE', payload: 1 });
  expect(navigate).toHaveBeenCalledWith({ name: 'HOTEL' });
  expect(saved()).toMatchObject({ startDateValue: inDays(2).getTime(), roomQty: '1', numAdults: '3' });
  expect(searchWidgetForm('HOTEL')(getState()).meta.status).toBe(1);
});

test('links to the older pages carry dates and rooms, the last room first', async () => {
  const { dispatch } = await openShop();
  dispatch(overwriteFormValues(searchWidgetForm('SHOW'), { startDate: '1/5/2025', endDate: '1/6/2025' }));
  const { payload } = dispatch(executeLegacySearch({ productType: 'SHOW', roomQty: 1 }));
  expect(payload).toContain('&departureDate=1%2F5%2F2025&returnDate=1%2F6%2F2025&numRooms=1&rl:0:ro:na=2');
  const room = (index: number) =>
    `&rl:${index}:ro:na=2&rl:${index}:ro:ob:ob_body:nc=0` +
    [0, 1, 2].map((child) => `&a:${index}:b:c:${child}:d:d_body:e=`).join('');
  expect(getRoomParams(2)).toBe(`&numRooms=2${room(1)}${room(0)}`);
});

test.each([
  ['takes a stay of 14 days', [2, 16], {}, 'ZOVORU_AIRHOTEL_REDIRECT'],
  ['refuses a longer one', [2, 17], {}, 'ZOVORU_AIRHOTEL_REDIRECT_ERROR'],
  ['refuses a start today', [0, 2], {}, 'ZOVORU_AIRHOTEL_REDIRECT_ERROR'],
  ['refuses a child without an age', [2, 4], { room1Child1Age: '-1' }, 'ZOVORU_AIRHOTEL_REDIRECT_ERROR'],
])('the page for flights with hotels %s', async (_, [start = 0, end = 0], values, type) => {
  const { dispatch } = await openShop();
  dispatch(setAirportCode({ airport: "O'Hare field" }));
  const before = pageLocation.href;
  dispatch(overwriteFormValues(searchWidgetForm('AIR_HOTEL'), form(start, end, { room2AdultCount: '2', ...values })));
  expect(dispatch(zovoruAirHotelRedirect())).toEqual({ type });
  const isTaken = type === 'ZOVORU_AIRHOTEL_REDIRECT';
  expect(pageLocation.href !== before).toBe(isTaken);
  if (isTaken) expect(pageLocation.href).toMatch(/airport=O%27Hare\+field&pdp%3A.*&rl%3A1%3Aro%3Ana=2&.*=allrg%3ArAP$/);
  pageLocation.href = before;
});
