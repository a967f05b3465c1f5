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

/** Scripts of experiments can call any of these functions without a date. */
export type Maybe<Value> = Value | null | undefined;

/** Days are counted on the calendar: where clocks change, a day has 23 or 25 hours. */
const dayNumber = (date: CalendarDay): number =>
  Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / MILLIS_IN.d;

/** Calendar days from one date to another; negative when the second comes first. */
export function diffDays(from: CalendarDay, to: CalendarDay): number;
export function diffDays(from: Maybe<CalendarDay>, to: Maybe<CalendarDay>): number | undefined;
export function diffDays(from: Maybe<CalendarDay>, to: Maybe<CalendarDay>): number | undefined {
  return from && to ? dayNumber(to) - dayNumber(from) : undefined;
}

export const isDayRangeGreaterThan = (start: Maybe<CalendarDay>, end: Maybe<CalendarDay>, days: number): boolean =>
  (diffDays(start, end) ?? -Infinity) > days;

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
