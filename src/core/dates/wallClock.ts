import { MILLIS_IN } from '@/core/util/time';

/**
 * A clock's reading without a zone: milliseconds whose UTC fields are the digits on the clock. Texts of the service and
 * of links are such readings of the city's clock, and the phone's zone must not touch them.
 */
export type WallClock = number;

const DATE_TIME = /^(\d{4})-(\d\d)-(\d\d)(?:T(\d\d):(\d\d)(?::(\d\d)(?:\.(\d+))?)?(?:(Z)|([+-])(\d\d):?(\d\d))?)?$/;
const FORM_DATE = /^(\d\d?)\/(\d\d?)\/(\d{4})$/;
const URL_DATE_TIME = /^(\d{4})(\d\d)(\d\d)(?:-(\d\d)(\d\d))?$/;

/** Not a number when there is no such date or time. */
const wallClock = (year = '', month = '', day = '', hour = '00', minute = '00', second = '00'): WallClock => {
  const clock = Date.UTC(Number(year), Number(month) - 1, Number(day), Number(hour), Number(minute), Number(second));
  const written = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}T${hour}:${minute}:${second}`;
  return new Date(clock).toISOString().startsWith(written) ? clock : NaN;
};

/** The digits of a date text, and how far they are ahead of UTC when the text says so. */
export const readText = (text: string): { clock: WallClock; aheadOfUtc?: number } => {
  const inForm = FORM_DATE.exec(text);
  if (inForm) return { clock: wallClock(inForm[3], inForm[1], inForm[2]) };
  const found = DATE_TIME.exec(text);
  if (!found) return { clock: NaN };

  const [, year, month, day, hour, minute, second, fraction = '', utc, sign, zoneHours, zoneMinutes] = found;
  const clock = wallClock(year, month, day, hour, minute, second) + Number(fraction.slice(0, 3).padEnd(3, '0'));
  if (utc) return { clock, aheadOfUtc: 0 };
  if (!sign) return { clock };
  const offset = Number(zoneHours) * MILLIS_IN.h + Number(zoneMinutes) * MILLIS_IN.m;
  return { clock, aheadOfUtc: sign === '-' ? -offset : offset };
};

export const readUrlText = (text: string): WallClock => {
  const [, year, month, day, hour, minute] = URL_DATE_TIME.exec(text) ?? [];
  return year ? wallClock(year, month, day, hour, minute) : NaN;
};

const sunday = (year: number, month: number, nth: number): number =>
  1 + ((7 - new Date(Date.UTC(year, month, 1)).getUTCDay()) % 7) + 7 * (nth - 1);

/**
 * Whether the US Pacific zone has daylight-saving time at an instant: from the second Sunday of March to the first of
 * November, at 2 in the morning. Not every phone brings data on other zones than its own.
 */
export const isPacificDst = (instant: number): boolean => {
  const year = new Date(instant).getUTCFullYear();
  return instant >= Date.UTC(year, 2, sunday(year, 2, 2), 10) && instant < Date.UTC(year, 10, sunday(year, 10, 1), 9);
};

/** Hours by which the city is behind UTC at an instant. */
export const cityHoursBehindUtc = (instant: number): number => (isPacificDst(instant) ? 7 : 8);

/** What the city's clocks show at an instant. */
export const cityClock = (instant: number): WallClock => instant - cityHoursBehindUtc(instant) * MILLIS_IN.h;

/** What the city's clocks show at the time of a service text. A text without a zone is their reading already. */
export const serviceClock = (text: string | null | undefined): WallClock => {
  const { clock, aheadOfUtc } = readText(text ?? '');
  return aheadOfUtc === undefined ? clock : cityClock(clock - aheadOfUtc);
};

/** The instant at which the phone's own clock shows this reading. */
export const onPhoneClock = (clock: WallClock): number => {
  const read = new Date(clock);
  return new Date(
    read.getUTCFullYear(),
    read.getUTCMonth(),
    read.getUTCDate(),
    read.getUTCHours(),
    read.getUTCMinutes(),
    read.getUTCSeconds(),
    read.getUTCMilliseconds(),
  ).getTime();
};
