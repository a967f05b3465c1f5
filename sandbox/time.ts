import type { Schedule } from './products';

/**
 * Times are texts of the city's wall clock, as the service writes them: "2027-03-05T19:30:00", days "2027-03-05".
 * They compare and sort as texts.
 */
export type CityTime = string;
export type Day = string;

const wallClock = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'America/Los_Angeles',
  dateStyle: 'short',
  timeStyle: 'medium',
});

export const cityTime = (moment: number): CityTime => wallClock.format(moment).replace(' ', 'T');

export const dayOf = (time: CityTime): Day => time.slice(0, 10);

export const today = (moment: number): Day => dayOf(cityTime(moment));

const asUtc = (time: CityTime | Day) => Date.parse(time.length > 10 ? `${time.slice(0, 19)}Z` : `${time}T00:00:00Z`);

/** The moment at which the city's clocks show a time. */
export const momentOf = (time: CityTime): number => {
  const shown = asUtc(time);
  const offsetAt = (moment: number) => asUtc(cityTime(moment)) - Math.floor(moment / 1000) * 1000;
  // The first guess may lie on the other side of a clock change.
  return shown - offsetAt(shown - offsetAt(shown));
};

/** The same time with the city's offset behind it: "2027-03-05T19:30:00-08:00". */
export const withOffset = (time: CityTime): string => {
  const hours = (asUtc(time) - momentOf(time)) / 3_600_000;
  return `${time}${hours < 0 ? '-' : '+'}${String(Math.abs(hours)).padStart(2, '0')}:00`;
};

export const addDays = (day: Day, days: number): Day =>
  new Date(asUtc(day) + days * 86_400_000).toISOString().slice(0, 10);

/** Sample data counts its days from today, "+5T19:30:00", so that it never ages. Other times stay as they are. */
export const datedFrom = (now: number, time: CityTime): CityTime => {
  const [, days, clock] = /^([+-]\d+)(T.*)$/.exec(time) ?? [];
  return days ? `${addDays(today(now), Number(days))}${clock}` : time;
};

export const addMinutes = (time: CityTime, minutes: number): CityTime =>
  new Date(asUtc(time) + minutes * 60_000).toISOString().slice(0, 19);

const daysBetween = (from: CityTime | Day, until: CityTime | Day): number =>
  Math.round((asUtc(until.slice(0, 10)) - asUtc(from.slice(0, 10))) / 86_400_000);

/** 1 is Monday, 7 is Sunday. */
export const weekdayOf = (time: CityTime | Day): number => new Date(asUtc(time)).getUTCDay() || 7;

/** Friday and Saturday, when the city is full. */
export const isWeekend = (time: CityTime | Day): boolean => [5, 6].includes(weekdayOf(time));

/** The weekdays of what never closes. */
export const everyDay = [1, 2, 3, 4, 5, 6, 7];

/** The nights of a stay, each named by its evening. */
export const nightsOf = (arrival: CityTime | Day, departure: CityTime | Day): Day[] =>
  Array.from({ length: Math.max(0, daysBetween(arrival, departure)) }, (_, night) => addDays(dayOf(arrival), night));

/** When a schedule's performances start within a window, both ends included. */
export const performancesOf = (schedule: Schedule, now: number, from: CityTime, until: CityTime): CityTime[] => {
  const first = addDays(today(now), schedule.fromDay ?? 0);
  const last = addDays(today(now), schedule.untilDay ?? 365);
  const start = dayOf(from) > first ? dayOf(from) : first;
  const end = dayOf(until) < last ? dayOf(until) : last;
  const starts: CityTime[] = [];
  for (let day = start; day <= end; day = addDays(day, 1)) {
    const weekday = weekdayOf(day);
    for (const { weekdays, times } of schedule.rules) {
      if (weekdays.includes(weekday)) starts.push(...times.map((time) => `${day}T${time}:00`));
    }
  }
  return starts.filter((time) => time >= from && time <= until).sort();
};
