import type { SeatRecord } from '@/api/types/seats';
import { EMPTY_LIST } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';
import { slidingWindows } from '@/core/util/windows';
import { contiguousSeatBlocks, seatBlocksByRow, type Seats } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';

/** @public */
export const firstContiguousSeatBlock = (seats: Seats): SeatRecord[] => contiguousSeatBlocks(seats)[0] ?? [];

/** Leaves out every seat that has no free neighbour. */
export const filterOutIslands = (seats: Seats): SeatRecord[] =>
  seatBlocksByRow(seats).flatMap((row) => {
    const free = new Set(row.filter(({ available }) => available).map(({ seatSort }) => Number(seatSort)));
    return row.filter(({ seatSort }) => free.has(Number(seatSort) - 1) || free.has(Number(seatSort) + 1));
  });

/** All seats that stand side by side. @public */
export const consecutiveContiguousSeatSlices = (seats: Seats = EMPTY_LIST, size: number): SeatRecord[][] =>
  contiguousSeatBlocks(seats)
    .filter((block) => block.length >= size)
    .flatMap((block) => slidingWindows(block, size));

/** Seats of one row, also with gaps between them, but none that would part the neighbours on either side. */
export const nonContiguousSeatSlices = (seats: Seats = EMPTY_LIST, size: number): SeatRecord[][] =>
  seatBlocksByRow(seats)
    .map((row) => firstOfEach(row, ({ seatId }) => seatId))
    .filter((row) => row.length >= size)
    .flatMap((row) =>
      slidingWindows(row, size).filter(
        (slice, start) => !follows(row[start - 1], slice[0]) || !follows(slice.at(-1), row[start + size]),
      ),
    );

const follows = (seat?: SeatRecord, next?: SeatRecord): boolean =>
  seat !== undefined && next !== undefined && Number(next.seatSort) - Number(seat.seatSort) === 1;
