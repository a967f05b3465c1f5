import { type FormName, type FormValues, makeForms, STATUS } from '@/core/forms/forms.constants';
import type { AppState } from '@/core/store/state';
import {
  getSelectedNumNights,
  invalidChildAges,
  restaurantTableSearchDateTime,
  roomOccupantCounts,
  searchWidgetFormValues,
} from './forms.selectors';

const filledIn = (name: FormName, values: FormValues) => {
  const meta = { status: STATUS.AWAITING_INPUT, id: 0 };
  const forms = makeForms(() => ({ values: {}, errors: {}, errorsSeen: {}, meta }));
  return { ui: { forms: { ...forms, [name]: { values, errors: {}, errorsSeen: {}, meta } } } } as AppState;
};

test('a hotel search tells its nights, its guests and the ages still to be picked', () => {
  const values = {
    startDate: '3/5/2020',
    endDate: '3/9/2020',
    room1AdultCount: '2',
    room1ChildCount: 'some',
    room1Child1Age: '-1',
  };
  const state = filledIn('HOTEL:searchWidget', values);
  const id = 'HOTEL';

  expect(getSelectedNumNights(state, { id })).toBe(4);
  expect(getSelectedNumNights(filledIn('HOTEL:searchWidget', { ...values, numNights: '3' }), { id })).toBe(3);
  expect(
    getSelectedNumNights(filledIn('HOTEL:searchWidget', { ...values, endDate: '3/5/2020' }), { id }),
  ).toBeUndefined();
  expect(roomOccupantCounts(state, { id, roomIndex: 1 })).toEqual({ adultCount: 2, childCount: 0 });
  expect(invalidChildAges(state, { id })).toEqual(['room1Child1Age']);

  const typedAgain = filledIn('HOTEL:searchWidget', { ...values });
  expect(searchWidgetFormValues(typedAgain, { id })).toBe(searchWidgetFormValues(state, { id }));
  expect(roomOccupantCounts(typedAgain, { id, roomIndex: 1 })).toBe(roomOccupantCounts(state, { id, roomIndex: 1 }));
});

test('a table is looked for at the time picked, else tonight at seven', () => {
  jest.useFakeTimers({ now: new Date('2020-03-05T21:40:13-08:00') });
  const dateTime = (values: FormValues) => restaurantTableSearchDateTime(filledIn('restaurantTableSearch', values));

  expect(dateTime({ date: '4/1/2020', time: '8:30 PM' })).toBe('2020-04-01T20:30:00');
  expect(dateTime({ date: '4/1/2020' })).toBe('2020-03-05T19:00:00');
  jest.useRealTimers();
});
