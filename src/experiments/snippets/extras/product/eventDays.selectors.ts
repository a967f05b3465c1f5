import type { ProductType } from '@/core/config/productTypes';
import { initOrbelDates, OrbelDate, orbelDateFromServerString, OrbelInterval, printServerTime } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { listDays, type ListedDay } from '@/shop/product/eventDays.selectors';
import { type EventItem, getEventItems, groupByDay } from '@/shop/product/eventItems.selectors';
import { getProductState, getProductType } from '@/shop/product/productState.selectors';

interface TimedItem extends EventItem {
  orbelStartDate: OrbelDate;
  orbelPurchaseCutoff: OrbelDate;
  /** Counts down to its last chance to buy. */
  showTimer: boolean;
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

/** Marks the events that show how long they can still be bought. The rule learns how many are marked already. */
export const addShowTimers = <Item extends { orbelPurchaseCutoff: OrbelDate }, Type>(
  items: readonly Item[],
  productType: Type,
  shouldShowTimer: (purchaseCutoff: OrbelDate, timersShown: number, productType: Type) => boolean,
): (Item & { showTimer: boolean })[] => {
  let timersShown = 0;
  return items.map((item) => {
    const showTimer = shouldShowTimer(item.orbelPurchaseCutoff, timersShown, productType);
    if (showTimer) timersShown += 1;
    return { ...item, showTimer };
  });
};
