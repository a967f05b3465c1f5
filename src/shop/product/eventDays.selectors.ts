import { addShowTimers } from '@/api/records/product.helpers';
import type { ProductType } from '@/core/config/productTypes';
import {
  addDays,
  diffDays,
  getPacificOrbelDate,
  initOrbelDates,
  OrbelDate,
  OrbelInterval,
  orbelDateFromServerString,
  printServerTime,
} from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { getEventItems, groupByDay, type EventItem } from './eventItems.selectors';
import { getProductState, getProductType } from './productState.selectors';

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

interface TimedItem extends EventItem {
  orbelStartDate: OrbelDate;
  orbelPurchaseCutoff: OrbelDate;
  /** Counts down to its last chance to buy. */
  showTimer: boolean;
}

interface ListedDay<Item> {
  date: OrbelDate;
  items?: readonly Item[];
  /** Three days or more without anything, of which `date` is the last. */
  noItemsInterval?: OrbelInterval;
}

export interface EventDate extends ListedDay<TimedItem> {
  productType?: ProductType;
}

interface Props {
  /** Learns the cutoff of an item, how many items before it count down, and the type of the product. */
  shouldShowTimer?: (purchaseCutoff: OrbelDate, timersShown: number, productType?: ProductType) => boolean;
  /** Only the first day on which something can be had. */
  singleDay?: boolean;
}

const firstAvailable = createSelector([getEventItems], (items) => items.find((item) => item['@IsAvailable']));

export const getEventItemsDefaultValue = (state: AppState) => firstAvailable(state)?.StartDate;

export const getEventItemList = (
  state: AppState,
  { shouldShowTimer, singleDay = false }: Props = EMPTY_RECORD,
): readonly EventDate[] => {
  const first = firstAvailable(state);
  if (!first || !shouldShowTimer) return EMPTY_LIST;
  return onceForItems(state)((items) => {
    const { searchStart = '', searchEnd = '' } = getProductState(state);
    const day = orbelDateFromServerString(first.StartDate?.split('T')[0]);
    const days = singleDay ? [day] : [...new OrbelInterval(searchStart, searchEnd)];
    const productType = getProductType(state);
    const timed = addShowTimers(initOrbelDates(items, ['StartDate', 'PurchaseCutoff']), productType, shouldShowTimer);
    return listDays(days, groupByDay(timed)).map((entry) => ({ ...entry, productType }));
  });
};

/** The first list made for the held items stays: its timers must not jump from one rendering to the next. */
const onceForItems = createSelector([getEventItems], (items) => {
  let held: readonly EventDate[] | undefined;
  return (make: (items: readonly EventItem[]) => readonly EventDate[]) => (held ??= make(items));
});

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

/** The times of all days, to choose from. */
export const getEventItemSelectOptions = createSelector([getEventItemList], (days) =>
  days.length === 0
    ? EMPTY_LIST
    : days.flatMap(({ items = EMPTY_LIST }) =>
        items.map(({ StartDate, '@IsAvailable': isAvailable }) => ({
          label: printServerTime(StartDate),
          value: StartDate,
          disabled: !isAvailable,
        })),
      ),
);
