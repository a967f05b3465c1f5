import { MILLIS_IN } from '@/core/util/time';
import { addDays, type Maybe } from './days';
import { OrbelDate } from './OrbelDate';
import { cityClock, onPhoneClock, readText, serviceClock } from './wallClock';

/** Now, on the phone's clock. */
export const getOrbelDate = (offsetMilliseconds = 0): OrbelDate => new OrbelDate(Date.now() + offsetMilliseconds);

/** The city's time at a true instant, such as the phone's now. What a service text says is the city's time already. */
export const convertToArdenzaOrbelDate = (date: OrbelDate | Date): OrbelDate =>
  new OrbelDate(onPhoneClock(cityClock(date.valueOf())));

/** Now, or the start of today, in the city. */
export const getPacificOrbelDate = ({
  atMidnight = false,
  offsetMilliseconds = 0,
}: { atMidnight?: boolean; offsetMilliseconds?: number } = {}): OrbelDate => {
  const now = convertToArdenzaOrbelDate(getOrbelDate());
  now.setTime(now.getTime() + offsetMilliseconds);
  if (!atMidnight) return now;
  const { year, month, day } = now.getParts();
  return new OrbelDate(year, month, day);
};

/** Today in the city, as YYYY-MM-DD. */
export const cityDay = (): string => getPacificOrbelDate().toApi();

/**
 * The city's time that a service text names. The services write what the city's clocks show, without a zone; a text with
 * a zone is brought to the city's time, unless `useTimezone` is off: then its digits count as they stand.
 */
export const orbelDateFromServerString = (
  text: string | null | undefined,
  { useTimezone = true }: { useTimezone?: boolean } = {},
): OrbelDate => new OrbelDate(onPhoneClock(useTimezone ? serviceClock(text) : readText(text ?? '').clock));

/** How far the service's clock is ahead of the phone's, which can be wrong by minutes. */
let serviceLead = 0;

/** Takes the time at which the service has sent a response. That was under way for a while: seconds tell nothing. */
export const compareClocks = (sentAt: string | null): void => {
  const lead = Date.parse(sentAt ?? '') - Date.now();
  if (!Number.isNaN(lead)) serviceLead = Math.abs(lead) < MILLIS_IN.m ? 0 : lead;
};

/** When something ends by the phone's clock for which the service has set a time by its own. */
export const endOnPhoneClock = (text: string): OrbelDate =>
  new OrbelDate(orbelDateFromServerString(text).getTime() - serviceLead);

export const hasPast = (date: OrbelDate): boolean => date.getTime() < getPacificOrbelDate().getTime();

/** The day itself or, from the given hour on, the next one: late in the evening nobody looks for tonight. */
export const forceArdenzaTimeThreshold = (date: Maybe<OrbelDate>, hour: number): OrbelDate | undefined =>
  date ? addDays(date, date.getHours() >= hour ? 1 : 0) : undefined;

/** Moves a start that has passed to now, and the end along when it would lie before that. */
export const normalizeStartDateBeforeNow = <Dates extends { startDate: Maybe<OrbelDate>; endDate: Maybe<OrbelDate> }>(
  dates: Dates,
): Dates => {
  const { startDate, endDate } = dates;
  if (!startDate || !hasPast(startDate)) return dates;
  const now = getPacificOrbelDate();
  return { ...dates, startDate: now, endDate: endDate && hasPast(endDate) ? new OrbelDate(now) : endDate };
};

/** Whether a date lies at most two years from today, before or after. */
export const dateWithinTwoYears = (date: Maybe<OrbelDate>): boolean => {
  if (!date) return false;
  const { year, month, day } = getPacificOrbelDate().getParts();
  const time = date.getTime();
  return (
    time >= new OrbelDate(year - 2, month, day).getTime() && time < new OrbelDate(year + 2, month, day + 1).getTime()
  );
};
