import { MILLIS_IN } from '@/core/util/time';
import { OrbelDate } from './OrbelDate';

type CalendarDay = Pick<Date, 'getFullYear' | 'getMonth' | 'getDate'>;
type Instant = Pick<Date, 'valueOf'>;

/** The same time of day some calendar days later, or earlier. */
export const addDays = (date: OrbelDate, days: number): OrbelDate => {
  const moved = new OrbelDate(date);
  moved.setDate(moved.getDate() + days);
  return moved;
};

/** Days are counted on the calendar: where clocks change, a day has 23 or 25 hours. */
const dayNumber = (date: CalendarDay): number =>
  Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / MILLIS_IN.d;

/** Calendar days from one date to another; negative when the second comes first. */
export const diffDays = (from: CalendarDay, to: CalendarDay): number => dayNumber(to) - dayNumber(from);

export const isDayRangeGreaterThan = (start: CalendarDay, end: CalendarDay, days: number): boolean =>
  diffDays(start, end) > days;

/** Whole seconds from one date to another. */
export const diffSeconds = (from: Instant, to: Instant): number =>
  Math.trunc((to.valueOf() - from.valueOf()) / MILLIS_IN.s);

/**
 * The time from one date to another, once in whole hours, once in whole minutes and once in whole seconds. `second` is
 * negative whenever the second date comes first.
 */
export const daysTimeDiff = (from: Instant, to: Instant): { hour: number; minute: number; second: number } => {
  const elapsed = to.valueOf() - from.valueOf();
  return {
    hour: Math.trunc(elapsed / MILLIS_IN.h),
    minute: Math.trunc(elapsed / MILLIS_IN.m),
    second: Math.floor(elapsed / MILLIS_IN.s),
  };
};
