import { defaultSearchDates, maxSearchWindow } from '@/core/config/productTypeConfig.readers';
import { isProductType } from '@/core/config/productTypes';
import { diffDays, getPacificOrbelDate, LONG_DAY_NAMES } from '@/core/dates';
import type { AppState } from '@/core/store/state';
import type { RouteRecord } from '@/navigation/NavigationService';
import { getSelectedDate } from '@/shop/search/requestSearchResults/searchState.selectors';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { searchWidgetSettings } from '@/shop/search/searchWidget/searchWidget.selectors';
import { textIfGiven } from './fields';

/** What the shopper searches for, by the product type of a route. Nothing on a route without one. */
export const searchOf = (state: AppState, { productType, startDate, endDate }: NonNullable<RouteRecord['params']>) => {
  if (typeof productType !== 'string' || !isProductType(productType)) return undefined;
  const { dates, roomQty } = datesOf(state, {
    productType,
    params: { startDate: textIfGiven(startDate), endDate: textIfGiven(endDate) },
  });
  const day = getSelectedDate(state)?.getDay();
  return {
    daysOut: diffDays(getPacificOrbelDate(), dates.startDate),
    days: diffDays(dates.startDate, dates.endDate),
    roomQty,
    startDate: dates.startDate?.toUrl(),
    endDate: dates.endDate?.toUrl(),
    weekday: day === undefined ? undefined : LONG_DAY_NAMES[day],
  };
};

/** The dates of the search form or, as long as it is empty, those with which the results open. */
const datesOf = (state: AppState, props: Parameters<typeof searchWidgetSettings>[1]) => {
  const { productType } = props;
  const dates = getDateRange(state, { productType });
  if (dates.startDate) return { dates };
  const settings = searchWidgetSettings(state, props);
  const { interval, roomQty } = settings(defaultSearchDates(productType), maxSearchWindow(productType));
  return { dates: interval, roomQty };
};
