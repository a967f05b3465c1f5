import { LONG_DAY_NAMES, LONG_MONTH_NAMES, SHORT_DAY_NAMES, SHORT_MONTH_NAMES } from '@/core/util/time';
import { orbelDateFromServerString } from './cityTime';
import { civilianParts, militaryTimeToCivilian, onDayClock, two } from './civilianTime';
import { OrbelDate } from './OrbelDate';
import { readUrlText, serviceClock } from './wallClock';

type ServiceText = string | null | undefined;

/** A service date-time within a text. */
export const SERVER_DATETIME_REGEX = /\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d/;

/**
 * The names and numbers of a service text, read without a detour over the phone's clock, which skips an hour a year.
 * Nothing for a text that holds no date.
 */
const read = (text: ServiceText, shortDay = false, shortMonth = shortDay) => {
  const clock = new Date(serviceClock(text));
  if (Number.isNaN(clock.getTime())) return undefined;
  return {
    weekday: (shortDay ? SHORT_DAY_NAMES : LONG_DAY_NAMES)[clock.getUTCDay()] ?? '',
    month: (shortMonth ? SHORT_MONTH_NAMES : LONG_MONTH_NAMES)[clock.getUTCMonth()] ?? '',
    day: clock.getUTCDate(),
    year: clock.getUTCFullYear(),
    hours: clock.getUTCHours(),
    minutes: two(clock.getUTCMinutes()),
    iso: clock.toISOString(),
  };
};

/** "Thursday, March 5, 2020 7:30 PM"; each option leaves out its piece. Empty for a text without a date. */
export const printServerDateTime = (
  text: ServiceText,
  {
    excludeTime = false,
    excludeYear = false,
    excludeDayName = false,
    useShortNames = false,
    onlyDay = false,
  }: {
    excludeTime?: boolean;
    excludeYear?: boolean;
    excludeDayName?: boolean;
    useShortNames?: boolean;
    onlyDay?: boolean;
  } = {},
): string => {
  const parts = read(text, useShortNames);
  if (!parts) return '';
  if (onlyDay) return parts.weekday;
  const date = [!excludeDayName && parts.weekday, `${parts.month} ${parts.day}`, !excludeYear && parts.year];
  const time = excludeTime ? '' : ` ${militaryTimeToCivilian(parts.hours, parts.minutes)}`;
  return date.filter(Boolean).join(', ') + time;
};

/** "7:30 PM" */
export const printServerTime = (text: ServiceText): string => {
  const parts = read(text);
  return parts ? militaryTimeToCivilian(parts.hours, parts.minutes) : '';
};

/** "Mar 5" */
export const printShortServerDate = (text: ServiceText): string =>
  printServerDateTime(text, { excludeTime: true, excludeYear: true, excludeDayName: true, useShortNames: true });

/** "Mar 5" */
export const shorthandDate = printShortServerDate;

/** "Mar 5" */
export const getFormattedTimeText = (date: OrbelDate): string => printShortServerDate(date.toApi());

/** Weekday and month by name, the time on a 12-hour clock. */
export const getServerDateTimePartNames = (
  text: ServiceText,
  {
    useShortDay = false,
    useShortMonth = false,
    useMeridiemFormat = false,
  }: { useShortDay?: boolean; useShortMonth?: boolean; useMeridiemFormat?: boolean } = {},
) => {
  const parts = read(text, useShortDay, useShortMonth);
  if (!parts) return { day: '', month: '', year: '', hours: '', minutes: '', meridiem: '' };
  const { hours, meridiem } = civilianParts(parts.hours, useMeridiemFormat);
  const { weekday: day, month, year, minutes } = parts;
  return { day, month, year: String(year), hours: String(hours), minutes, meridiem };
};

/** The digits of a service text, with leading zeros; the month counts from 1. Joined, they make the text of a link. */
export const convertServerDateTime = (text: ServiceText) => {
  const iso = read(text)?.iso ?? '';
  return {
    year: iso.slice(0, 4),
    month: iso.slice(5, 7),
    day: iso.slice(8, 10),
    hour: iso.slice(11, 13),
    minute: iso.slice(14, 16),
  };
};

/** The date-time of the service for the text of a link. Nothing for a text that holds none. */
export const serverDateTimeOfLink = (text = ''): string | undefined => {
  const clock = readUrlText(text);
  return Number.isNaN(clock) ? undefined : new Date(clock).toISOString().slice(0, 'YYYY-MM-DDTHH:mm:ss'.length);
};

/** Copies of the records in which "orbelStartDate" holds the date of "StartDate", and so on for each key. */
export function initOrbelDates<Item extends object, Key extends string>(
  items: readonly Item[],
  keys: readonly Key[],
): (Item & { [K in Key as `orbel${K}`]: OrbelDate })[];
export function initOrbelDates(items: readonly Record<string, unknown>[], keys: readonly string[]) {
  return items.map((item) => {
    const copy = { ...item };
    for (const key of keys) {
      const text = item[key];
      copy[`orbel${key}`] = orbelDateFromServerString(typeof text === 'string' ? text : undefined);
    }
    return copy;
  });
}

/** M/D/YYYY, as the date fields of the search forms hold it. */
export const getFormattedDate = (date: OrbelDate): string => {
  const { year, month, day } = date.getParts();
  return `${month + 1}/${day}/${year}`;
};

/** Year, month from 0 and day of such a text. */
export const deconstructShortDate = (text: string) => new OrbelDate(text).getParts();

/** A date and a time that was picked on a 12-hour clock. */
export const constructDateTimeFromDateHoursMinutesPeriod = ({
  date,
  hours,
  minutes,
  period,
}: {
  date: ServiceText;
  hours: number | string | undefined;
  minutes: number | string | undefined;
  period: string;
}): OrbelDate => {
  const { year, month, day } = orbelDateFromServerString(date).getParts();
  return new OrbelDate(year, month, day, onDayClock(hours, period), Number(minutes));
};

/** The start of the first day that is named anywhere in a text as YYYY-MM-DD. */
export const convertStringDateToOrbelDate = (text: string): OrbelDate => {
  const date = new OrbelDate(/\d{4}-\d\d-\d\d/.exec(text)?.[0]);
  if (Number.isNaN(date.getTime())) throw new Error('This text holds no date.');
  return date;
};

/** "Thu, Mar 5, 2020" */
export const convertToCommonDate = (date: OrbelDate): string =>
  printServerDateTime(date.toApi(), { excludeTime: true, useShortNames: true });

export const renderDateText = (start: OrbelDate, end: OrbelDate, show = true): string => {
  if (!show) return '';
  const [first, last] = [convertToCommonDate(start), convertToCommonDate(end)];
  return first === last ? first : `${first}  -  ${last}`;
};
