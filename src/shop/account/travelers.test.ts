import type { FormErrors, FormValues } from '@/core/forms/forms.constants';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { dateOfBirthErrorMessage } from '@/experiments/snippets/extras/pages/forms.selectors';
import {
  firstAndLastNameForBilling,
  guestInfoFormGuestKey,
  guestNamesDobGenderHaveDuplicates,
  guestNamesHaveDuplicates,
} from './travelers.selectors';

const filledIn = (values: FormValues, errors: FormErrors = {}) => {
  const guestInfo = { ...guestInfoForm({} as AppState), values, errors };
  return { ui: { forms: { guestInfo } } } as AppState;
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
  expect(guestNamesHaveDuplicates(filledIn(travelers(fieldsByPath)))).toEqual(repeated);
});

test('namesakes are told apart by their date of birth', () => {
  const born = (day: string) => ({ ...ann, DateOfBirthMonth: '3', DateOfBirthDay: day, DateOfBirthYear: '1980' });
  const values = travelers({ [ticket(0)]: born('5'), [ticket(1)]: born('6'), [ticket(2)]: born('5') });

  expect(guestNamesDobGenderHaveDuplicates(filledIn(values))).toEqual([
    [`${ticket(1)}.FirstName`, `${ticket(2)}.FirstName`],
    [`${ticket(2)}.FirstName`],
  ]);
});

test.each<[string, FormValues, [string | undefined, string | undefined]]>([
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
  ['one name alone', { 'Global.FullName': 'Ann' }, ['Ann', undefined]],
  ['nobody yet', {}, [undefined, undefined]],
])('the name for billing comes from %s', (_, values, [firstName, lastName]) => {
  expect(firstAndLastNameForBilling(filledIn(values))).toEqual({ firstName, lastName });
});

test.each([
  [[], ''],
  [['Month'], 'Please select a month.'],
  [['Year', 'Month'], 'Please select a month and year.'],
  [['Month', 'Day', 'Year'], 'Please select a month, day and year.'],
])('date of birth without %j: "%s"', (parts, message) => {
  const errors = Object.fromEntries(parts.map((part) => [`${room(0)}.DateOfBirth${part}`, 'Required']));
  expect(dateOfBirthErrorMessage(filledIn({}, errors), room(0))).toBe(message);
});
