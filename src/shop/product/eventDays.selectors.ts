import { addDays, diffDays, getPacificOrbelDate, OrbelDate, OrbelInterval } from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import type { AppState } from '@/core/store/state';
import { getProductState } from './productState.selectors';

/*
 * The open product's offers by day, with the days between them on which there is nothing.
 */

/** The first and the last day of the held offers; before there are any, the coming week. */
export const getProductDetailsSearchStartDate = (state: AppState): OrbelDate =>
  searchedDay(getProductState(state).searchStart, 0);
export const getProductDetailsSearchEndDate = (state: AppState): OrbelDate =>
  searchedDay(getProductState(state).searchEnd, 7);

const searchedDay = (day: string | undefined, daysFromToday: number): OrbelDate =>
  sharedDate(day ? OrbelDate.fromApi(day) : addDays(getPacificOrbelDate({ atMidnight: true }), daysFromToday));

export interface ListedDay<Item> {
  date: OrbelDate;
  items?: readonly Item[];
  /** Three days or more without anything, of which `date` is the last. */
  noItemsInterval?: OrbelInterval;
}

/** The days with their items. Of three days or more in a row without any, only the last is listed. */
export const listDays = <Item>(
  days: readonly OrbelDate[],
  itemsByDay: Readonly<Record<string, readonly Item[] | undefined>>,
): ListedDay<Item>[] => {
  const entries: ListedDay<Item>[] = [];
  let emptySince: OrbelDate | undefined;
  for (const date of days) {
    const items = itemsByDay[date.toApi()];
    if (items) {
      entries.push({ date, items });
      continue;
    }
    emptySince ??= date;
    if (date !== days.at(-1) && !itemsByDay[addDays(date, 1).toApi()]) continue;
    const daysBefore = diffDays(emptySince, date);
    if (daysBefore > 1) entries.push({ date, noItemsInterval: new OrbelInterval(emptySince, date) });
    else entries.push(...(daysBefore === 1 ? [{ date: emptySince }] : []), { date });
    emptySince = undefined;
  }
  return entries;
};
