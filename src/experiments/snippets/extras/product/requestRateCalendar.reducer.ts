import type { RateCalendar } from '@/api/dromethApi';
import {
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { EMPTY_RECORD } from '@/core/util/empty';
import type { getRateCalendar } from './requestRateCalendar.actions';
import { CONSTANTS } from './requestRateCalendar.constants';

type Calendars = NonNullable<RateCalendar['RateCalendarResponse']>['RateCalendar'];

export interface RateCalendarState {
  fetchState: FetchState;
  /** By product id. */
  productRateCalendar: Readonly<Record<string, Calendars>>;
  meta?: Parameters<typeof getRateCalendar>[0];
}

declare module '@/core/store/state' {
  interface AppState {
    rateCalendar: RateCalendarState;
  }
}

const logger = createLogger('orbel-app-retail-travel.requestRateCalendar.reducer');

/** What hotels cost each night. */
export const requestRateCalendarReducer = handleActions<RateCalendarState, ActionOf<typeof getRateCalendar>>(
  {
    [CONSTANTS.GET_RATE_CALENDAR]: {
      start: (state, { meta }) => {
        logger.log('started receiving rate calendar', state, meta);
        return { ...state, meta, fetchState: STATE_PROCESSING };
      },
      next: (state, { payload, meta }) => {
        logger.log('done receiving rate calendar', state, payload);
        const calendars = payload?.RateCalendarResponse?.RateCalendar;
        return {
          meta,
          fetchState: STATE_COMPLETE,
          productRateCalendar: calendars
            ? { ...state.productRateCalendar, [meta.productId ?? '']: calendars }
            : state.productRateCalendar,
        };
      },
      throw: (state, { payload }) => {
        logger.error('error receiving rate calendar', state, payload);
        return { ...state, fetchState: STATE_ERROR };
      },
    },
  },
  { fetchState: STATE_PENDING, productRateCalendar: EMPTY_RECORD },
);
