import { addDays, getPacificOrbelDate, OrbelDate } from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import type { FormSelector } from '@/core/forms/forms.constants';
import { formFieldValueSelector } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';

/** Reads what a date field holds; nothing when that is no date. */
export type ParseDate = (value: unknown) => OrbelDate | undefined;

interface DateField {
  formSelector: FormSelector;
  fieldKey: string;
  /** Read in place of an empty field. */
  defaultValue?: unknown;
  parseDate?: ParseDate;
}

interface StartField extends Omit<DateField, 'defaultValue'> {
  minStartDate?: unknown;
  allowSameDayEndDate?: boolean;
}

/** The date of a field. Equal dates are always the same frozen object: copy it before you change it. */
export const dateFieldWithPickerDateSelector = (
  state: AppState,
  { formSelector, fieldKey, defaultValue, parseDate = parseDateText }: DateField,
): OrbelDate | undefined =>
  sharedDate(parseDate(formFieldValueSelector(state, { formSelector, fieldKey }) || defaultValue));

/** The first day on which a range can end that begins on the day of the given field. */
export const dateRangeEndDateFieldMinDateSelector = (
  state: AppState,
  { minStartDate: defaultValue, allowSameDayEndDate, ...field }: StartField,
): OrbelDate => {
  const start = dateFieldWithPickerDateSelector(state, { ...field, defaultValue }) ?? getPacificOrbelDate();
  return sharedDate(startOfDay(start, allowSameDayEndDate ? 0 : 1));
};

/** The last such day, when a range may cover `maxSearchWindow` days. */
export const dateRangeEndDateFieldMaxDateSelector = (
  state: AppState,
  { maxSearchWindow, ...field }: StartField & { maxSearchWindow: number },
): OrbelDate => sharedDate(addDays(dateRangeEndDateFieldMinDateSelector(state, field), maxSearchWindow));

/** Month, day and year, between which some browsers write marks that set the direction of the text. */
const parseDateText: ParseDate = (value) => {
  const text = typeof value === 'string' ? value.replaceAll('\u200e', '') : '';
  const [, month, day, year] = /(\d\d?)\/(\d\d?)\/(\d{4})/.exec(text) ?? [];
  return month && day && year ? new OrbelDate(year, Number(month) - 1, day) : undefined;
};

const startOfDay = (date: OrbelDate, daysLater: number) => {
  const { year, month, day } = date.getParts();
  return new OrbelDate(year, month, day + daysLater);
};
