import { OrbelDate } from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import type { FormSelector } from '@/core/forms/forms.constants';
import { formFieldValueSelector } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';

/** Reads what a date field holds; nothing when that is no date. */
export type ParseDate = (value: unknown) => OrbelDate | undefined;

export interface DateField {
  formSelector: FormSelector;
  fieldKey: string;
  /** Read in place of an empty field. */
  defaultValue?: unknown;
  parseDate?: ParseDate;
}

/** The date of a field. Equal dates are always the same frozen object: copy it before you change it. */
export const dateFieldWithPickerDateSelector = (
  state: AppState,
  { formSelector, fieldKey, defaultValue, parseDate = parseDateText }: DateField,
): OrbelDate | undefined =>
  sharedDate(parseDate(formFieldValueSelector(state, { formSelector, fieldKey }) || defaultValue));

/** Month, day and year, between which some browsers write marks that set the direction of the text. */
const parseDateText: ParseDate = (value) => {
  const text = typeof value === 'string' ? value.replaceAll('\u200e', '') : '';
  const [, month, day, year] = /(\d\d?)\/(\d\d?)\/(\d{4})/.exec(text) ?? [];
  return month && day && year ? new OrbelDate(year, Number(month) - 1, day) : undefined;
};
