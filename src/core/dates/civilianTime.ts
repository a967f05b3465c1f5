import { MILLIS_IN } from '@/core/util/time';

/** A number, or the text of one. */
export type Digits = number | string;

export const two = (value: number): string => String(value).padStart(2, '0');

/** The pieces of a time of day on a 12-hour clock. */
export const civilianParts = (hours: number, useMeridiemFormat = false) => {
  const [am, pm] = useMeridiemFormat ? ['a.m.', 'p.m.'] : ['AM', 'PM'];
  return { hours: hours % 12 || 12, meridiem: hours < 12 ? am : pm };
};

/** "7:30 PM" or, with `useMeridiemFormat`, "7:30 p.m." */
export const militaryTimeToCivilian = (
  hours: Digits,
  minutes: Digits,
  { useMeridiemFormat = false }: { useMeridiemFormat?: boolean } = {},
): string => {
  const civilian = civilianParts(Number(hours), useMeridiemFormat);
  return `${civilian.hours}:${two(Number(minutes))} ${civilian.meridiem}`;
};

/** "7:30 PM" for "19:30:00". A text without a time stays as it is. */
export const printMilitaryTime = (text: string): string => {
  const [, hours, minutes] = /^(\d{1,2}):(\d\d)/.exec(text) ?? [];
  return hours && minutes ? militaryTimeToCivilian(hours, minutes) : text;
};

/** Hours from 0 to 23. A time without AM or PM is read on the 24-hour clock. */
export const deconstructCivilianTime = (text: string): { hours: number; minutes: number } => {
  const [, hours, minutes = '0', half] = /^\s*(\d{1,2})(?::(\d\d))?(?::\d\d)?\s*([ap])?/i.exec(text) ?? [];
  return { hours: half ? onDayClock(hours, half) : Number(hours), minutes: Number(minutes) };
};

/** The hour from 0 to 23 of an hour from 1 to 12 and "am" or "pm". */
export const onDayClock = (hours: Digits | undefined, period: string): number =>
  (Number(hours) % 12) + (/^p/i.test(period) ? 12 : 0);

/** What is left of a countdown; one that has run out shows zero. */
export const formatTime = (format: 'h:mm:ss' | 'm:ss', seconds: number): string => {
  const left = Math.max(0, Math.floor(seconds));
  const minutes = Math.floor(left / 60);
  return format === 'm:ss'
    ? `${minutes}:${two(left % 60)}`
    : `${Math.floor(minutes / 60)}:${two(minutes % 60)}:${two(left % 60)}`;
};

/** "90" gives "1.5 hours"; a text that is no number stays as it is. */
export const strMinutesToHours = (text: string): string => {
  const hours = Math.round((Number(text) * MILLIS_IN.m * 100) / MILLIS_IN.h) / 100;
  if (!text.trim() || Number.isNaN(hours)) return text;
  return hours === 1 ? '1 hour' : `${hours} hours`;
};
