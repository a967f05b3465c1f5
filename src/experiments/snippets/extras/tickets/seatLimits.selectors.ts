import type { SeatRecord } from '@/api/types/seats';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  combinedAllAssignedSeats,
  getSeatsByIds,
  ticketTypesWithAssignedSeats,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import { seatsGroupedByTicketType } from '@/shop/tickets/skuSeating/seatOrder.selectors';
import { contiguousSeatBlocks, seatBlocksByRow, seatGroup } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { nonIslandSeatsGroupedByTicketType } from './seatMap.selectors';
import { getSkuById } from './skuRows.selectors';

/*
 * How many seats of a ticket type can be had together.
 */

/** Whether a seat has no free neighbour, and so can't be had with others. */
export const isSeatAnIsland = createSelector([nonIslandSeatsGroupedByTicketType], (seats) => {
  const othersOf = memoizeEach((key: string) => new Set(seats[key]?.map(({ seatId }) => seatId)));
  return ({ seatId, ticketTypes: [key = ''] = [] }: SeatRecord): boolean => !othersOf(key).has(seatId);
});

/** The seats of a ticket type that are free or held by the shopper, for each row. */
const getRows = createSelector([nonIslandSeatsGroupedByTicketType], (seats) =>
  memoizeEach((key: string) =>
    seatBlocksByRow(seats[key] ?? EMPTY_LIST).map((row) => firstOfEach(row, ({ seatId }) => seatId)),
  ),
);

export const getMaxSeatsInSingleRowOfSku = createSelector([getRows, combinedAllAssignedSeats], (rowsOf, holders) =>
  memoizeEach((key: string) =>
    Math.max(
      0,
      ...rowsOf(key).map((row) => row.filter(({ seatId = '', available }) => available || holders[seatId]).length),
    ),
  ),
);

/** The first row in which so many seats are free. */
export const getRowOfSkuWithMinimumNumberOfSeats = createSelector([getRows], (rowsOf) => {
  const freeRowsOf = memoizeEach((key: string) => rowsOf(key).map((row) => row.filter(({ available }) => available)));
  return (key: string, count: number): readonly SeatRecord[] | null =>
    freeRowsOf(key).find(({ length }) => length >= count) ?? null;
});

const getLargestBlocks = createSelector([seatsGroupedByTicketType], (seats) =>
  memoizeEach((key: string) => {
    const blocks = contiguousSeatBlocks(seats[key] ?? EMPTY_LIST);
    return blocks.length > 0 ? Math.max(...blocks.map(({ length }) => length)) : undefined;
  }),
);

export const getLargestContiguousSeatBlockByKey = (
  state: AppState,
  { ticketType = '' }: { ticketType?: string },
): number | undefined => getLargestBlocks(state)(ticketType);

/** How many tickets the shopper can choose. Those with seats must fit into one block. */
export const getMaxSelectable = (state: AppState, props: { itemId?: string; ticketType?: string }): number => {
  const sku = getSkuById(state, props);
  const left = sku?.Availability?.[0]?.QuantityAvailable ?? 0;
  const together = getLargestContiguousSeatBlockByKey(state, props) ?? 0;
  const most = sku?.['@SupportsAssignedSeats'] ? Math.min(left, together) : left;
  return most < (sku?.MinPurchaseQuantity ?? 0) ? 0 : most;
};

// How held seats are shown

export const getSeatGroupFactory = () =>
  createSelector([(_: AppState, { seats }: { seats?: readonly SeatRecord[] }) => seats], (seats) => seatGroup(seats));

export const getSeatGroups = createSelector([ticketTypesWithAssignedSeats, getSeatsByIds], (ticketTypes, seatsBy) =>
  ticketTypes.map(({ assignedSeats = EMPTY_LIST }) => seatGroup(seatsBy(assignedSeats))),
);
