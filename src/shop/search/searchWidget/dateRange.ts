import type { ProductType } from '@/core/config/productTypes';
import { diffDays, type OrbelDate } from '@/core/dates';
import type { FormSelector } from '@/core/forms/forms.constants';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { LruCache } from '@/core/util/lruCache';
import { dateFieldWithPickerDateSelector, type ParseDate } from './dateField.selectors';

export interface DateRange {
  readonly startDate?: OrbelDate;
  readonly endDate?: OrbelDate;
  readonly startFieldKey: string;
  readonly endFieldKey: string;
}

export const isInRange = (day: OrbelDate, { startDate, endDate }: Pick<DateRange, 'startDate' | 'endDate'>): boolean =>
  (diffDays(startDate, day) ?? -1) >= 0 && (diffDays(day, endDate) ?? -1) >= 0;

const lastRanges = new LruCache<DateRange>({ max: 30 });

/** The dates in the search form of a product type. Equal ranges are always the same record. */
export const getDateRange = (
  state: AppState,
  {
    productType,
    startFieldKey = 'startDate',
    endFieldKey = 'endDate',
    formSelector: formOf = searchWidgetForm,
    parseDate,
  }: {
    productType: ProductType;
    startFieldKey?: string;
    endFieldKey?: string;
    formSelector?: (productType: ProductType) => FormSelector;
    parseDate?: ParseDate;
  },
): DateRange => {
  const dateOf = (fieldKey: string) =>
    dateFieldWithPickerDateSelector(state, { formSelector: formOf(productType), fieldKey, parseDate });
  const range = { startDate: dateOf(startFieldKey), endDate: dateOf(endFieldKey), startFieldKey, endFieldKey };

  const key = [startFieldKey, range.startDate, endFieldKey, range.endDate].join();
  const held = lastRanges.get(key);
  if (!held) lastRanges.set(key, range);
  return held ?? range;
};
