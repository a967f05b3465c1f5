import type { AppState } from '@/core/store/state';
import { makeForms, STATUS, type FormErrors, type FormName, type FormValues } from './forms.constants';
import {
  dateOfBirthErrorMessage,
  firstAndLastNameForBilling,
  getSelectedNumNights,
  guestInfoFormGuestKey,
  guestNamesDobGenderHaveDuplicates,
  guestNamesHaveDuplicates,
  invalidChildAges,
  restaurantTableSearchDateTime,
  roomOccupantCounts,
  searchWidgetFormValues,
} from './forms.selectors';

const filledIn = (name: FormName, values: FormValues, errors: FormErrors = {}) => {
  const meta = { status: STATUS.AWAITING_INPUT, id: 0 };
  const forms = makeForms(() => ({ values: {}, errors: {}, errorsSeen: {}, meta }));
  return { ui: { forms: { ...forms, [name]: { values, errors, errorsSeen: {}, meta } } } } as AppState;
};

const room = (guest: number) => guestInfoFormGuestKey(0, guest, '1', true);
const ticket = (guest: number) => guestInfoFormGuestKey(1, guest, undefined, true);

/** Values of several travelers, each with the fields given. */
const travelers = (fieldsByPath: Record<string, FormValues>) =>
  Object.fromEntries(
    Object.entries(fieldsByPath).flatMap(([path, fields]) =>
      Object.entries(fields).map(([field, value]) => [`${path}.${field}`, value]),
    ),
  );

const ann = { FirstName: 'Ann', LastName: 'Lee' };

test.each<[string, Record<string, FormValues>, string[]]>([
  [
    'a hotel guest named like an earlier one',
    { [room(0)]: ann, [room(1)]: { FirstName: 'ANN', LastName: 'lee' } },
    [`${room(1)}.FirstName`],
  ],
  ['travelers without rooms', { [ticket(0)]: ann, [ticket(1)]: ann, Global: ann }, []],
  ['guests without a name', { [room(0)]: { FirstName: '', LastName: '' }, [room(1)]: { FirstName: '' } }, []],
  ['full names', { [room(0)]: { FullName: 'Ann Lee' }, [room(1)]: { FullName: 'ann lee' } }, [`${room(1)}.FullName`]],
  [
    'full names beside first names',
    { [ticket(0)]: ann, [room(0)]: { FullName: 'Ann' }, [room(1)]: { FullName: 'Ann' } },
    [],
  ],
])('repeated names: %s', (_, fieldsByPath, repeated) => {
  expect(guestNamesHaveDuplicates(filledIn('guestInfo', travelers(fieldsByPath)))).toEqual(repeated);
});

test('namesakes are told apart by their date of birth', () => {
  const born = (day: string) => ({ ...ann, DateOfBirthMonth: '3', DateOfBirthDay: day, DateOfBirthYear: '1980' });
  const values = travelers({ [ticket(0)]: born('5'), [ticket(1)]: born('6'), [ticket(2)]: born('5') });

  expect(guestNamesDobGenderHaveDuplicates(filledIn('guestInfo', values))).toEqual([
    [`${ticket(1)}.FirstName`, `${ticket(2)}.FirstName`],
    [`${ticket(2)}.FirstName`],
  ]);
});

test.each<[string, FormValues, [string, string]]>([
  [
    'the first traveler',
    travelers({ 'OrderItem[0].x.AdultGuest[0]': ann, Global: { FullName: 'Bo Ray' } }),
    ['Ann', 'Lee'],
  ],
  ['a full name', { 'Global.FullName': 'Dr. Ludwig van der Berg Jr.' }, ['Ludwig', 'van der Berg']],
  ['a full name, last name first', { 'Global.FullName': 'Lee, Ann Marie' }, ['Ann Marie', 'Lee']],
  [
    'the first hotel guest',
    { 'OrderItem[0].x.AdultGuest[0].FirstName': 'Bo', ...travelers({ [room(0)]: ann }) },
    ['Ann', 'Lee'],
  ],
])('the name for billing comes from %s', (_, values, [firstName, lastName]) => {
  expect(firstAndLastNameForBilling(filledIn('guestInfo', values))).toEqual({ firstName, lastName });
});

test.each([
  [[], ''],
  [['Month'], 'Please select a month.'],
  [['Year', 'Month'], 'Please select a month and year.'],
  [['Month', 'Day', 'Year'], 'Please select a month, day and year.'],
])('date of birth without %j: "%s"', (parts, message) => {
  const errors = Object.fromEntries(parts.map((part) => [`${room(0)}.DateOfBirth${part}`, 'Required']));
  expect(dateOfBirthErrorMessage(filledIn('guestInfo', {}, errors), room(0))).toBe(message);
});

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
  jest.useFakeTimers({ now: new Date(2020, 2, 5, 21, 40, 13) });
  const dateTime = (values: FormValues) => restaurantTableSearchDateTime(filledIn('restaurantTableSearch', values));

  expect(dateTime({ date: '4/1/2020', time: '8:30 PM' })).toBe('2020-04-01T20:30:00');
  expect(dateTime({ date: '4/1/2020' })).toBe('2020-03-05T19:00:00');
  jest.useRealTimers();
});
