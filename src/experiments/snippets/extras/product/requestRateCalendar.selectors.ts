import { isAwaited, STATE_ERROR } from '@/api/search.fetchStates';
import type { Id } from '@/api/types/values';
import { SERVER_DATETIME_REGEX } from '@/core/dates';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { RateCalendarState } from './requestRateCalendar.reducer';

export const _getRateCalendarState = (state?: Partial<AppState>): Partial<RateCalendarState> =>
  state?.rateCalendar ?? EMPTY_RECORD;

/** Also before the first request. */
export const isFetching = (state: AppState): boolean => isAwaited(_getRateCalendarState(state).fetchState);

export const getFetchError = (state: AppState): typeof STATE_ERROR | false =>
  _getRateCalendarState(state).fetchState === STATE_ERROR && STATE_ERROR;

/** Whether the last request came from a change of the calendar. */
export const getResetToggle = (state: AppState) => _getRateCalendarState(state).meta?.reset;

export const _getProductRateCalendar = (state: AppState) => _getRateCalendarState(state).productRateCalendar;

type Months = Readonly<NonNullable<RateCalendarState['productRateCalendar'][string]>>;

export const rateCalendarByProductId = createSelector(
  [_getProductRateCalendar],
  (calendars) =>
    (productId: Id = ''): Months =>
      calendars?.[productId] ?? EMPTY_LIST,
);

interface OfProduct {
  productId?: Id;
}

/** What a hotel costs each night. */
export const getFlattenedRates = createPropsSelector(
  [(state: AppState, { productId }: OfProduct) => rateCalendarByProductId(state)(productId)],
  (months) => months.flatMap(({ MonthlyRates }) => MonthlyRates?.MonthlyRate ?? []),
);

/** The same by the night: "2020-03-05T00:00:00". */
export const rateDateCalendarMap = createPropsSelector(
  [getFlattenedRates],
  (rates): Readonly<Record<string, number | undefined>> =>
    Object.fromEntries(
      rates.flatMap(({ '@date': date = '', '@roundedRate': rate }) => {
        const [night] = SERVER_DATETIME_REGEX.exec(date) ?? [];
        return night ? [[night, rate]] : [];
      }),
    ),
);

/** A rate of 0 is none. */
export const lowestPriceFromRateCalendar = createPropsSelector([getFlattenedRates], (rates): number | undefined => {
  const prices = rates.flatMap(({ '@roundedRate': rate }) => rate || []);
  return prices.length > 0 ? Math.min(...prices) : undefined;
});
