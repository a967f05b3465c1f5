import type { StoreApi } from '@/core/actionKit';
import { addDays, diffDays, getFormattedDate, type OrbelDate } from '@/core/dates';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleDatePickerSel } from '@/core/uiSlices/simpleToggle.selectors';
import { dateFieldWithPickerDateSelector, type ParseDate } from './dateField.selectors';

/*
 * What a date picker does with the day that was picked: it closes, and writes the day into its field.
 */

interface PickedDate {
  formSelector: FormSelector;
  formatDate?: (date: OrbelDate) => string;
  date: OrbelDate;
}

/** An end that would come before the new start moves along: by `endDateAdjustment` days, or as far as it was away. */
export const setDateRangeStartDate =
  ({
    formSelector,
    startFieldKey,
    endFieldKey,
    toggleKey,
    endDateAdjustment,
    formatDate = getFormattedDate,
    parseDate,
    date,
  }: PickedDate & {
    startFieldKey: string;
    endFieldKey: string;
    toggleKey: string;
    endDateAdjustment?: number;
    parseDate?: ParseDate;
  }) =>
  ({ dispatch, getState }: StoreApi) => {
    closePicker(toggleKey, { dispatch, getState });
    const dateOf = (fieldKey: string) =>
      dateFieldWithPickerDateSelector(getState(), { formSelector, fieldKey, parseDate });

    const end = dateOf(endFieldKey);
    if (end && diffDays(end, date) > 0) {
      const start = dateOf(startFieldKey);
      const newEnd = addDays(date, endDateAdjustment ?? (start ? diffDays(start, end) : 0));
      if (!start || diffDays(start, newEnd) >= 0)
        dispatch(updateFormFieldValue(formSelector, endFieldKey, formatDate(newEnd)));
    }
    return updateFormFieldValue(formSelector, startFieldKey, formatDate(date));
  };

export const setDateRangeEndDate =
  ({
    endFieldKey: fieldKey,
    toggleKey,
    ...picked
  }: PickedDate & {
    endFieldKey: string;
    toggleKey: string;
  }) =>
  (api: StoreApi) =>
    setDate({ ...picked, fieldKey, toggleKey }, api);

export const setSingleDate = (picked: PickedDate & { fieldKey: string }) => (api: StoreApi) =>
  setDate({ ...picked, toggleKey: picked.fieldKey }, api);

const setDate = (
  {
    formSelector,
    fieldKey,
    toggleKey,
    formatDate = getFormattedDate,
    date,
  }: PickedDate & { fieldKey: string; toggleKey: string },
  api: StoreApi,
) => {
  closePicker(toggleKey, api);
  return updateFormFieldValue(formSelector, fieldKey, formatDate(date));
};

const closePicker = (toggleKey: string, { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>) => {
  const picker = toggleDatePickerSel(toggleKey);
  if (picker(getState())) dispatch(toggle(picker));
};
