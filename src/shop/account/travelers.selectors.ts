import type { FormValues } from '@/core/forms/forms.constants';
import { fieldText, guestInfoForm, typedText } from '@/core/forms/forms.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { parsePersonalName } from './personalName';

/*
 * The travelers' form holds the travelers of all cart items in one flat map:
 * "OrderItem[0].1.AdultGuest[0].FirstName" is the first adult of room "1" of the first item.
 */

/** Items count from 0, in the order in which the cart shows them. */
export const guestInfoFormCartItemKey = (cartItemIndex: number) => `OrderItem[${cartItemIndex}]`;

/** Of one traveler. Items without rooms have "x" in place of the room's id. */
export const guestInfoFormGuestKey = (
  cartItemIndex: number,
  guestIndex: number,
  roomId: number | string = 'x',
  isAdult = false,
) => `${guestInfoFormCartItemKey(cartItemIndex)}.${roomId}.${isAdult ? 'Adult' : 'Child'}Guest[${guestIndex}]`;

export const guestInfoFormRoomOptionKey = (cartItemIndex: number, roomId: number | string, optionName: string) =>
  `${guestInfoFormCartItemKey(cartItemIndex)}.${roomId}.option.${optionName}`;

export const guestInfoFormContactPhoneKey = (cartItemIndex: number) =>
  `${guestInfoFormCartItemKey(cartItemIndex)}.Phone`;

/** The traveler whose field it is. */
export const getTravelerPath = (fieldKey: string) => fieldKey.slice(0, Math.max(0, fieldKey.lastIndexOf('.')));

const guestInfoValues = (state: AppState) => guestInfoForm(state).values;

/** The name fields of hotel guests who are called like an earlier one. */
export const guestNamesHaveDuplicates = createSelector([guestInfoValues], (values) => {
  const keys = Object.keys(values);
  const hasFirstNames = keys.some((key) => key.includes('FirstName'));

  const nameFields = keys.filter(
    (key) =>
      (key.includes('FirstName') || (key.includes('FullName') && !hasFirstNames)) &&
      !key.includes('.x.') &&
      !key.includes('Global'),
  );
  return repeated(nameFields, (key) =>
    key.includes('FullName')
      ? upperCased(values, getTravelerPath(key), 'FullName')
      : upperCased(values, getTravelerPath(key), 'FirstName', 'LastName'),
  ).map((key) => `${getTravelerPath(key)}.${key.includes('FullName') ? 'FullName' : 'FirstName'}`);
});

/** The name fields of travelers who share an earlier one's name, and of those who also share birthday and gender. */
export const guestNamesDobGenderHaveDuplicates = createSelector([guestInfoValues], (values): [string[], string[]] => {
  const travelers = Object.keys(values)
    .filter((key) => key.includes('DateOfBirthMonth'))
    .map(getTravelerPath);
  const birthday = ['DateOfBirthMonth', 'DateOfBirthDay', 'DateOfBirthYear'];

  const withSame = (...fields: string[]) =>
    repeated(travelers, (path) => upperCased(values, path, ...fields)).map((path) => `${path}.FirstName`);
  return [withSame('FirstName', 'LastName'), withSame('FirstName', 'LastName', ...birthday, 'Gender')];
});

const upperCased = (values: FormValues, path: string, ...fields: string[]) =>
  fields
    .map((field) => typedText(values, `${path}.${field}`))
    .join(' ')
    .toUpperCase();

/** Those whose mark an earlier one had. A blank mark says nothing. */
const repeated = (entries: readonly string[], markOf: (entry: string) => string) => {
  const seen = new Set<string>();
  return entries.filter((entry) => {
    const mark = markOf(entry);
    const isRepeated = mark.trim() !== '' && seen.has(mark);
    seen.add(mark);
    return isRepeated;
  });
};

export const guestInfoFullName = (state: AppState): string | undefined => {
  const values = guestInfoValues(state);
  return (
    fieldText(values, 'Global.FullName') ||
    fieldText(values, `${guestInfoFormGuestKey(0, 0, '1', true)}.FullName`) ||
    undefined
  );
};

/** Whose card it probably is: the first traveler. */
export const firstAndLastNameForBilling = createSelector(
  [guestInfoValues, guestInfoFullName],
  (values, fullName): { firstName?: string; lastName?: string } => {
    const nameOf = (guestKey: string) => ({
      firstName: typedText(values, `${guestKey}.FirstName`) || undefined,
      lastName: typedText(values, `${guestKey}.LastName`) || undefined,
    });

    const traveler = nameOf(guestInfoFormGuestKey(0, 0, undefined, true));
    if (traveler.firstName && traveler.lastName) return traveler;
    if (!fullName) return nameOf(guestInfoFormGuestKey(0, 0, '1', true));
    const { first, last } = parsePersonalName(fullName);
    return { firstName: first || undefined, lastName: last || undefined };
  },
);
