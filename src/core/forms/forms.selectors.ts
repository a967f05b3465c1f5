import type { ProductType } from '@/core/config/productTypes';
import { deconstructCivilianTime, deconstructShortDate, OrbelDate, OrbelInterval } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { oncePerRecord } from '@/core/util/oncePerRecord';
import { memoizeEach } from '@/core/util/memoizeEach';
import { parsePersonalName } from '@/platform/personalName';
import { makeForms, STATUS, type FormSelector, type FormState, type FormValues } from './forms.constants';

const emptyForm: FormState = Object.freeze({
  values: EMPTY_RECORD,
  errors: EMPTY_RECORD,
  errorsSeen: EMPTY_RECORD,
  meta: Object.freeze({ status: STATUS.AWAITING_INPUT, id: -1 }),
});

const emptyForms = Object.freeze(makeForms(() => emptyForm));

/** All forms by name. Snippets also ask before there are any. */
export const forms = (state: AppState) => state.ui?.forms ?? emptyForms;

export const billingForm: FormSelector = (state) => forms(state).billing;
export const guestInfoForm: FormSelector = (state) => forms(state).guestInfo;
export const loginForm: FormSelector = (state) => forms(state).login;
export const profileForm: FormSelector = (state) => forms(state).profile;
export const skuForm: FormSelector = (state) => forms(state).sku;
export const fullTextSearchForm: FormSelector = (state) => forms(state).fullTextSearch;
export const memberDealsSignupForm: FormSelector = (state) => forms(state).memberDealsSignup;
export const emailSignupForm: FormSelector = (state) => forms(state).emailSignup;
export const restaurantTableSearchForm: FormSelector = (state) => forms(state).restaurantTableSearch;
export const airportCodeSearchForm: FormSelector = (state) => forms(state).airportCodeSearch;
export const airportShuttleForm: FormSelector = (state) => forms(state).airportShuttle;
export const travelInsuranceForm: FormSelector = (state) => forms(state).travelInsurance;
export const signupForm: FormSelector = (state) => forms(state).signup;
export const forgotPasswordForm: FormSelector = (state) => forms(state).forgotPassword;
export const resetPasswordForm: FormSelector = (state) => forms(state).resetPassword;

/** The form of a product type's search: always the same function for a type. A type without a search has an empty one. */
export const searchWidgetForm = memoizeEach((productType: ProductType): FormSelector => (state) => {
  const byName: Readonly<Record<string, FormState>> = forms(state);
  return byName[`${productType}:searchWidget`] ?? emptyForm;
});

// One field

interface Field {
  formSelector: FormSelector;
  fieldKey: string;
}

export const formFieldValueSelector = (state: AppState, { formSelector, fieldKey }: Field): unknown =>
  formSelector(state).values[fieldKey];

export const formFieldErrorsSelector = (state: AppState, { formSelector, fieldKey }: Field): unknown =>
  formSelector(state).errors[fieldKey];

/** What a field holds, as a text; the empty one when it holds nothing. */
export const fieldText = (values: FormValues, fieldKey: string): string => String(values[fieldKey] ?? '');

export const FULL_TEXT_SEARCH_QUERY_FIELD_KEY = 'ftsQuery';
export const PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY = 'productSearchFTS';
export const AIRPORT_CODE_QUERY_FIELD_KEY = 'airportCodeQuery';

export const fullTextSearchQueryValue = (
  state: AppState,
  { fieldKey = FULL_TEXT_SEARCH_QUERY_FIELD_KEY }: { fieldKey?: string } = {},
): unknown => fullTextSearchForm(state).values[fieldKey];

// Keys of the travelers' form, which holds the travelers of all cart items in one flat map:
// "OrderItem[0].1.AdultGuest[0].FirstName" is the first adult of room "1" of the first item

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

// Travelers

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
    .map((field) => fieldText(values, `${path}.${field}`))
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
  (values, fullName): { firstName: string; lastName: string } => {
    const nameOf = (guestKey: string) => ({
      firstName: fieldText(values, `${guestKey}.FirstName`),
      lastName: fieldText(values, `${guestKey}.LastName`),
    });

    const traveler = nameOf(guestInfoFormGuestKey(0, 0, undefined, true));
    if (traveler.firstName && traveler.lastName) return traveler;
    if (!fullName) return nameOf(guestInfoFormGuestKey(0, 0, '1', true));
    const { first, last } = parsePersonalName(fullName);
    return { firstName: first, lastName: last };
  },
);

/** "Please select a month and year.", or the empty text when the traveler's date of birth is in order. */
export const dateOfBirthErrorMessage = (state: AppState, travelerPath: string): string => {
  const { errors } = guestInfoForm(state);
  const missing = ['Month', 'Day', 'Year']
    .filter((part) => errors[`${travelerPath}.DateOfBirth${part}`])
    .map((part) => part.toLowerCase());
  const last = missing.pop();
  if (!last) return '';
  return missing.length ? `Please select a ${missing.join(', ')} and ${last}.` : `Please select a ${last}.`;
};

// Searches

const valuesByText = new Map<string, FormValues>();

/** Equal values are one and the same record for the whole run, so that nothing is worked out again for them. */
const sameForEqual = oncePerRecord((values: FormValues) => {
  const text = JSON.stringify(values);
  const first = valuesByText.get(text) ?? values;
  valuesByText.set(text, first);
  return first;
});

export const searchWidgetFormValues = (state: AppState, { id }: { id: ProductType }): FormValues =>
  sameForEqual(searchWidgetForm(id)(state).values);

const occupantsByRoom = oncePerRecord((values: FormValues) =>
  memoizeEach((roomIndex: number | string) => ({
    adultCount: Number(values[`room${roomIndex}AdultCount`]) || 0,
    childCount: Number(values[`room${roomIndex}ChildCount`]) || 0,
  })),
);

/** Rooms count from 1, as in the names of the fields. */
export const roomOccupantCounts = (
  state: AppState,
  { id, roomIndex }: { id: ProductType; roomIndex: number | string },
): { adultCount: number; childCount: number } => occupantsByRoom(searchWidgetFormValues(state, { id }))(roomIndex);

export const getSelectedNumNights = (state: AppState, { id }: { id: ProductType }): number | undefined => {
  const values = searchWidgetFormValues(state, { id });
  const dateOf = (fieldKey: string) => new OrbelDate(fieldText(values, fieldKey));
  return (
    Number(values.numNights) || new OrbelInterval(dateOf('startDate'), dateOf('endDate')).length().days || undefined
  );
};

const belowZero = oncePerRecord((values: FormValues) => Object.keys(values).filter((key) => Number(values[key]) < 0));

/** The fields of children whose age is still to be picked. */
export const invalidChildAges = (state: AppState, { id }: { id: ProductType }): readonly string[] =>
  belowZero(searchWidgetFormValues(state, { id }));

export const restaurantTableSearchCriteria = (state: AppState): FormValues => restaurantTableSearchForm(state).values;

/** For the service. Until date and time are both picked it is tonight at seven. */
export const restaurantTableSearchDateTime = createSelector([restaurantTableSearchCriteria], (criteria) => {
  const date = fieldText(criteria, 'date');
  const time = fieldText(criteria, 'time');
  const { year, month, day } = date && time ? deconstructShortDate(date) : new OrbelDate().getParts();
  const { hours, minutes } = date && time ? deconstructCivilianTime(time) : { hours: 19, minutes: 0 };
  return new OrbelDate(year, month, day, hours, minutes).toApi(true);
});
