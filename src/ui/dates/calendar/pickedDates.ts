import { OrbelDate, addDays } from '@/core/dates';

/** A whole range. Days of the calendar are YYYY-MM-DD texts, which compare like the days themselves. */
export interface DayRange {
  readonly startDate: string;
  readonly endDate: string;
}

/** A range that may lack its end, or both. */
export type PickedDates = Partial<DayRange>;

/** A range that has both ends starts anew; a day before the start becomes the start. */
export const pickDay = (picked: PickedDates, date: string): PickedDates => {
  const { startDate, endDate } = picked;
  if (!startDate || endDate || date < startDate) return { startDate: date };
  return date === startDate ? picked : { startDate, endDate: date };
};

/** The last day that can end the range, while it has none. */
export const latestEnd = ({ startDate, endDate }: PickedDates, maxDays?: number): string | undefined =>
  startDate && !endDate && maxDays !== undefined ? addDays(OrbelDate.fromApi(startDate), maxDays).toApi() : undefined;
