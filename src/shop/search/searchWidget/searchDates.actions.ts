import type { StoreApi } from '@/core/actionKit';
import { defaultSearchDates, maxSearchWindow, productSpecificKeys } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { getFormattedDate, OrbelDate } from '@/core/dates';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { setDateRangeEndDate, setDateRangeStartDate } from '@/shop/search/searchWidget/datePicker.actions';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { normalizeInterval, searchWidgetSettings } from '@/shop/search/searchWidget/searchWidget.selectors';

/** The days of the last search for a product type while they can still be searched for, else its default ones. */
export const searchInterval = (state: AppState, productType: ProductType) =>
  searchWidgetSettings(state, { productType })(defaultSearchDates(productType), maxSearchWindow(productType)).interval;

/** The days in the search form of a product type, else those of its last search. */
export const namedDates = (state: AppState, productType: ProductType) => {
  const { startDate, endDate } = getDateRange(state, { productType });
  return startDate && endDate ? { startDate, endDate } : searchInterval(state, productType);
};

/** What `namedDates` gives, as a text: for whoever has to notice other dates. */
export const nameOfDates = (state: AppState, productType: ProductType): string => {
  const { startDate, endDate } = namedDates(state, productType);
  return `${startDate.toApi()} ${endDate.toApi()}`;
};

const SEARCHED_BY_DATE = ['SHOW', 'HOTEL', 'TOUR', 'ATTRACTION', 'CLUB'] as const;

/** Fills in the dates of the forms that a search starts from. */
export const setDefaultDates =
  () =>
  ({ dispatch, getState }: StoreApi) => {
    SEARCHED_BY_DATE.forEach((productType) => {
      const keys = productSpecificKeys(productType);
      if (!keys) return;
      const { startDate, endDate } = searchInterval(getState(), productType);
      const form = searchWidgetForm(productType);
      dispatch(updateFormFieldValue(form, keys.startFieldKey, getFormattedDate(startDate)));
      dispatch(updateFormFieldValue(form, keys.endFieldKey, getFormattedDate(endDate)));
    });
    return { type: 'RESET_DEFAULT_DATES' };
  };

/** Writes both ends of a range, given as YYYY-MM-DD, into a form. */
export const setDateRange =
  ({
    formSelector,
    startFieldKey = 'startDate',
    endFieldKey = 'endDate',
    startDate,
    endDate,
  }: {
    formSelector: FormSelector;
    startFieldKey?: string;
    endFieldKey?: string;
    startDate: string;
    endDate: string;
  }) =>
  ({ dispatch }: StoreApi) => {
    const form = { formSelector, startFieldKey, endFieldKey };
    dispatch(setDateRangeStartDate({ ...form, toggleKey: startFieldKey, date: OrbelDate.fromApi(startDate) }));
    return setDateRangeEndDate({ ...form, toggleKey: endFieldKey, date: OrbelDate.fromApi(endDate) });
  };

/** Lets dates that have begun before today begin today, wherever the form's dates are named. */
export const moveDatesToToday =
  (productType: ProductType) =>
  ({ dispatch, getState }: StoreApi): void => {
    const days = namedDates(getState(), productType);
    const { startDate, endDate } = normalizeInterval(days, { fixedEndDateWhenNotPast: true });
    if (startDate === days.startDate) return;
    const formSelector = searchWidgetForm(productType);
    dispatch(setDateRange({ formSelector, startDate: startDate.toApi(), endDate: endDate.toApi() }));
  };
