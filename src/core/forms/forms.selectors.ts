import type { ProductType } from '@/core/config/productTypes';
import { deconstructCivilianTime, deconstructShortDate, OrbelDate, OrbelInterval } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { oncePerRecord } from '@/core/util/oncePerRecord';
import { memoizeEach } from '@/core/util/memoizeEach';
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
  /** Scripts of experiments can name a form that does not exist. */
  formSelector: FormSelector | undefined;
  fieldKey: string;
}

const formOf = (state: AppState, { formSelector }: Field): FormState => formSelector?.(state) ?? emptyForm;

export const formFieldValueSelector = (state: AppState, field: Field): unknown =>
  formOf(state, field).values[field.fieldKey];

export const formFieldErrorsSelector = (state: AppState, field: Field): unknown =>
  formOf(state, field).errors[field.fieldKey];

/** What a field holds, as a text; the empty one when it holds nothing. */
export const fieldText = (values: FormValues, fieldKey: string): string => String(values[fieldKey] ?? '');

/** The same for requests: a field that nobody has touched is not sent, an emptied one is. */
export const typedText = (values: FormValues, fieldKey: string): string | undefined =>
  fieldKey in values ? fieldText(values, fieldKey) : undefined;

export const FULL_TEXT_SEARCH_QUERY_FIELD_KEY = 'ftsQuery';
export const PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY = 'productSearchFTS';
export const AIRPORT_CODE_QUERY_FIELD_KEY = 'airportCodeQuery';

export const fullTextSearchQueryValue = (
  state: AppState,
  { fieldKey = FULL_TEXT_SEARCH_QUERY_FIELD_KEY }: { fieldKey?: string } = {},
): unknown => fullTextSearchForm(state).values[fieldKey];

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
