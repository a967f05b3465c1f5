import { addDays, getPacificOrbelDate, OrbelDate } from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import type { AppState } from '@/core/store/state';
import { type DateField, dateFieldWithPickerDateSelector } from '@/shop/search/searchWidget/dateField.selectors';

interface StartField extends Omit<DateField, 'defaultValue'> {
  minStartDate?: unknown;
  allowSameDayEndDate?: boolean;
}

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

const startOfDay = (date: OrbelDate, daysLater: number) => {
  const { year, month, day } = date.getParts();
  return new OrbelDate(year, month, day + daysLater);
};
