import { type OrbelDate, OrbelInterval } from '@/core/dates';
import { EMPTY_LIST } from '@/core/util/empty';
import { listDays } from '@/shop/product/eventDays.selectors';
import { type EventItem, groupByDay } from '@/shop/product/eventItems.selectors';

interface DaySection {
  date: OrbelDate;
  /** None on a day without anything. */
  skus: readonly EventItem[];
}

/** The days of a product's page, with what is on offer on each. Without any offers there are no days either. */
export const buildDateList = (
  items: readonly EventItem[],
  { startDate, endDate }: { startDate: OrbelDate; endDate: OrbelDate },
): readonly DaySection[] =>
  items.length === 0
    ? EMPTY_LIST
    : listDays([...new OrbelInterval(startDate, endDate)], groupByDay(items)).map(
        ({ date, items: skus = EMPTY_LIST }) => ({ date, skus }),
      );
