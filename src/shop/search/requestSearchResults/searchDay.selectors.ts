import type { ProductAvailability } from '@/api/types/products';
import { getFormattedDate, type OrbelDate } from '@/core/dates';
import { createPropsSelector, createSelector } from '@/core/selectors';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { splitProductsByAvailability } from './search.filtering';
import type { SearchResultItem } from './search.types';
import { getFilteredItems } from './searchRows.selectors';
import { getAdditionalDateAvailability, getSelectedDate } from './searchState.selectors';

/*
 * The list of the chosen day: what can be had, and between it what is sold out.
 */

type DatesByProduct = Readonly<Record<string, readonly string[]>>;

/** As the chosen day is written: M/D/YYYY. */
const datesOf = memoizeEach(({ Availability = [] }: ProductAvailability) =>
  Availability.map(({ Month, Day, Year }) => `${Month}/${Day}/${Year}`),
);

export const getProductAvailabilityMap = createSelector([getAdditionalDateAvailability], (records): DatesByProduct => {
  const dates: Record<string, string[]> = {};
  for (const record of records) {
    if (record?.Product?.Id !== undefined) (dates[record.Product.Id] ??= []).push(...datesOf(record));
  }
  return dates;
});

/** So many products that sell stand between two that are sold out. */
const AVAILABLE_IN_A_ROW = 5;

const mixed = <Item>(available: readonly Item[], soldOut: readonly Item[]): Item[] => {
  const list = available.flatMap((item, i) => {
    const before = i % AVAILABLE_IN_A_ROW === 0 ? soldOut[i / AVAILABLE_IN_A_ROW] : undefined;
    return before ? [before, item] : item;
  });
  return [...list, ...soldOut.slice(Math.ceil(available.length / AVAILABLE_IN_A_ROW))];
};

export const listForDay = (
  rows: readonly SearchResultItem[],
  dates: DatesByProduct,
  date: OrbelDate,
  soldOutLast = false,
) => {
  const split = splitProductsByAvailability(rows, dates, getFormattedDate(date));
  const { availableProducts: available, unavailableProducts: soldOut, unavailableProductIds } = split;
  return { products: soldOutLast ? [...available, ...soldOut] : mixed(available, soldOut), unavailableProductIds };
};

export type DayList = Partial<ReturnType<typeof listForDay>>;

export const getProductsWithAvailability = createPropsSelector(
  [getFilteredItems, getProductAvailabilityMap, getSelectedDate],
  (rows, dates, date): DayList => (date ? listForDay(rows, dates, date) : EMPTY_RECORD),
);
