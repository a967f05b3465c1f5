import { createAction } from '@/core/actionKit';
import { getRateCalendar as requestRateCalendar } from '@/retail-travel/apis/api.facade';
import type { RateCalendarQuery } from '@/retail-travel/apis/dromethApi';
import { CONSTANTS, STATUS } from './requestRateCalendar.constants';

export { CONSTANTS, STATUS };

/** What a hotel costs each night, month by month. */
export const getRateCalendar = createAction(
  CONSTANTS.GET_RATE_CALENDAR,
  /** `reset` is for those who draw the calendar: they begin again at its first month. */
  (query: RateCalendarQuery & { reset?: boolean }) => requestRateCalendar(query),
  (query) => query,
);
