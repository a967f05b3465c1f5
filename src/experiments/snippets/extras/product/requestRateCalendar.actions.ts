import { getRateCalendar as requestRateCalendar, type RateCalendarQuery } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './requestRateCalendar.constants';

/** What a hotel costs each night, month by month. */
export const getRateCalendar = createAction(
  CONSTANTS.GET_RATE_CALENDAR,
  /** `reset` is for those who render the calendar: they begin again at its first month. */
  (query: RateCalendarQuery & { reset?: boolean }) => requestRateCalendar(query),
  (query) => query,
);
