import type { ProductType } from '@/core/config/productTypes';
import {
  deconstructCivilianTime,
  deconstructShortDate,
  getPacificOrbelDate,
  OrbelDate,
  OrbelInterval,
} from '@/core/dates';
import type { FormSelector, FormValues } from '@/core/forms/forms.constants';
import { fieldText, forms, guestInfoForm, searchWidgetForm } from '@/core/forms/forms.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { memoizeEach } from '@/core/util/memoizeEach';

export const memberDealsSignupForm: FormSelector = (state) => forms(state).memberDealsSignup;
export const emailSignupForm: FormSelector = (state) => forms(state).emailSignup;
export const restaurantTableSearchForm: FormSelector = (state) => forms(state).restaurantTableSearch;
export const airportCodeSearchForm: FormSelector = (state) => forms(state).airportCodeSearch;
export const airportShuttleForm: FormSelector = (state) => forms(state).airportShuttle;

export const resetPasswordForm: FormSelector = (state) => forms(state).resetPassword;

export const AIRPORT_CODE_QUERY_FIELD_KEY = 'airportCodeQuery';

// Searches

const valuesByText = new Map<string, FormValues>();

/** Equal values are one and the same record for the whole run, so that nothing is worked out again for them. */
const sameForEqual = memoizeEach((values: FormValues) => {
  const text = JSON.stringify(values);
  const first = valuesByText.get(text) ?? values;
  valuesByText.set(text, first);
  return first;
});

export const searchWidgetFormValues = (state: AppState, { id }: { id: ProductType }): FormValues =>
  sameForEqual(searchWidgetForm(id)(state).values);

const occupantsByRoom = memoizeEach((values: FormValues) =>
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

const belowZero = memoizeEach((values: FormValues) => Object.keys(values).filter((key) => Number(values[key]) < 0));

/** The fields of children whose age is still to be picked. */
export const invalidChildAges = (state: AppState, { id }: { id: ProductType }): readonly string[] =>
  belowZero(searchWidgetFormValues(state, { id }));

export const restaurantTableSearchCriteria = (state: AppState): FormValues => restaurantTableSearchForm(state).values;

/** For the service. Until date and time are both picked it is tonight at seven. */
export const restaurantTableSearchDateTime = createSelector([restaurantTableSearchCriteria], (criteria) => {
  const date = fieldText(criteria, 'date');
  const time = fieldText(criteria, 'time');
  const { year, month, day } = date && time ? deconstructShortDate(date) : getPacificOrbelDate().getParts();
  const { hours, minutes } = date && time ? deconstructCivilianTime(time) : { hours: 19, minutes: 0 };
  return new OrbelDate(year, month, day, hours, minutes).toApi(true);
});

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
