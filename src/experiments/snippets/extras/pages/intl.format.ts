import { MILLIS_IN } from '@/core/util/time';
import { formatMessage } from '@/platform/messages';

/** Fills the placeholders of a text. Without values the text comes back as it is, braces and all. */
export const format = (message: string, values?: Record<string, unknown> | null): string =>
  values ? formatMessage({ defaultMessage: message }, values) : message;

/** @public */
export const dateFormat = (date: Date | number, locale = 'en-US', options?: Intl.DateTimeFormatOptions): string =>
  new Intl.DateTimeFormat(locale, options).format(date);

const UNITS = { day: MILLIS_IN.d, hour: MILLIS_IN.h, minute: MILLIS_IN.m, second: MILLIS_IN.s };
type Unit = keyof typeof UNITS;

/**
 * How far a moment lies from now: "in 2 days", "1 hour ago". In our own words, because the phones' engine has no
 * formatter for it.
 * @public
 */
export const relativeDateFormat = (date: Date | number, options: { unit?: Unit } = {}): string => {
  const distance = Number(date) - Date.now();
  const unit = options.unit ?? largestUnit(Math.abs(distance));
  const count = Math.round(Math.abs(distance) / UNITS[unit]);
  const span = `${count} ${unit}${count === 1 ? '' : 's'}`;
  return distance < 0 ? `${span} ago` : `in ${span}`;
};

const largestUnit = (distance: number): Unit => {
  if (distance >= UNITS.day) return 'day';
  if (distance >= UNITS.hour) return 'hour';
  return distance >= UNITS.minute ? 'minute' : 'second';
};
