import { OrbelDate } from '@/core/dates';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleDatePickerSel } from '@/core/uiSlices/simpleToggle.selectors';
import {
  dateRangeEndDateFieldMaxDateSelector,
  dateRangeEndDateFieldMinDateSelector,
} from '@/experiments/snippets/extras/search/dateField.selectors';
import { openShop } from '@/testing/openShop';
import { setDateRangeEndDate, setDateRangeStartDate } from './datePicker.actions';
import { getDateRange } from './dateRange';

const showForm = searchWidgetForm('SHOW');

const storeWith = async (startDate: string, endDate: string) => {
  const store = await openShop();
  store.dispatch(overwriteFormValues(showForm, { startDate, endDate }));
  return store;
};

test.each([
  ['takes a passed end along', '3/10/2025', '3/12/2025', '2025-03-20', undefined, '3/22/2025'],
  ['puts the end where it is asked to', '3/10/2025', '3/12/2025', '2025-03-20', 7, '3/27/2025'],
  ['leaves a later end', '3/10/2025', '3/12/2025', '2025-03-11', 7, '3/12/2025'],
  ['leaves an end of the same day', '3/10/2025', '3/12/2025', '2025-03-12T19:30:00', 7, '3/12/2025'],
  ['leaves an end that is no date', '3/10/2025', 'soon', '2025-03-20', 7, 'soon'],
])('a new start %s', async (_, startDate, endDate, picked, endDateAdjustment, expected) => {
  const { dispatch, getState } = await storeWith(startDate, endDate);
  const picker = toggleDatePickerSel('startDate');
  dispatch(toggle(picker));
  const fields = { formSelector: showForm, startFieldKey: 'startDate', endFieldKey: 'endDate', toggleKey: 'startDate' };
  dispatch(setDateRangeStartDate({ ...fields, endDateAdjustment, date: new OrbelDate(picked) }));
  expect(showForm(getState()).values.endDate).toBe(expected);
  expect(getDateRange(getState(), { productType: 'SHOW' }).startDate?.toApi()).toBe(picked.slice(0, 10));
  expect(picker(getState())).toBe(false);
});

test('each product type has the range of its own form, the same record as long as its dates are the same', async () => {
  const { dispatch, getState } = await storeWith('\u200e3\u200e/\u200e10\u200e/\u200e2025', '3/12/2025');
  const range = getDateRange(getState(), { productType: 'SHOW' });
  expect([range.startDate?.toApi(), range.endDate?.toApi()]).toEqual(['2025-03-10', '2025-03-12']);
  expect(getDateRange(getState(), { productType: 'HOTEL' }).startDate).toBeUndefined();

  const formSelector = showForm;
  dispatch(
    setDateRangeEndDate({ formSelector, endFieldKey: 'endDate', toggleKey: 'x', date: new OrbelDate('2025-03-12') }),
  );
  expect(getDateRange(getState(), { productType: 'SHOW' })).toBe(range);
});

test('a stay ends a day after its start at the earliest, unless it may end on the same day', async () => {
  const { getState } = await storeWith('3/10/2025', '');
  const field = { formSelector: showForm, fieldKey: 'startDate' };
  expect(dateRangeEndDateFieldMinDateSelector(getState(), field).toApi()).toBe('2025-03-11');
  const sameDay = { ...field, allowSameDayEndDate: true };
  expect(dateRangeEndDateFieldMinDateSelector(getState(), sameDay).toApi()).toBe('2025-03-10');
  expect(dateRangeEndDateFieldMaxDateSelector(getState(), { ...field, maxSearchWindow: 31 }).toApi()).toBe(
    '2025-04-11',
  );
});
