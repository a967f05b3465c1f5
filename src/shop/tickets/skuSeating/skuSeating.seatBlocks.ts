import { codeInName } from '@/api/records/getSeatKey';
import type { SeatRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { numberCastComparator } from '@/core/util/compare';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { slidingWindows } from '@/core/util/windows';

/*
 * Which seats can be sold together. All of it goes by the order of the given list, so sort the seats first.
 */

export type Seats = readonly SeatRecord[];

export const idsOf = (seats: Seats): Id[] => seats.flatMap(({ seatId }) => seatId ?? []);

/**
 * Numbers the places of a house by section, row and seat. Only the few different codes are compared with each other, not
 * thousands of seats.
 */
export const placesOf = (seats: Seats): ((seat: SeatRecord) => number) => {
  const ranks = (codeOf: (seat: SeatRecord) => string | undefined) => {
    const codes = [...new Set(seats.map(codeOf))].sort(numberCastComparator);
    const rankOf = new Map(codes.map((code, rank) => [code, rank]));
    return { count: codes.length, of: (seat: SeatRecord) => rankOf.get(codeOf(seat)) ?? 0 };
  };
  const section = ranks(({ sectionCode }) => sectionCode);
  const row = ranks(({ rowCode }) => rowCode);
  const place = ranks(({ seatCode }) => seatCode);
  return (seat) => (section.of(seat) * row.count + row.of(seat)) * place.count + place.of(seat);
};

export const sortBySeatKey = (seats: Seats): SeatRecord[] => {
  const placeOf = placesOf(seats);
  return [...seats].sort((a, b) => placeOf(a) - placeOf(b));
};

// Blocks

const areInSameRow = (a: SeatRecord, b: SeatRecord): boolean =>
  a.sectionCode === b.sectionCode && a.rowCode === b.rowCode;

export const areSeatsAdjacent = (a: SeatRecord, b: SeatRecord): boolean =>
  areInSameRow(a, b) && Math.abs(Number(a.seatSort) - Number(b.seatSort)) === 1;

/** Cuts a list wherever a seat does not go with the one before it. */
const cut = (seats: Seats, goTogether: typeof areInSameRow): SeatRecord[][] => {
  const blocks: SeatRecord[][] = [];
  let last: SeatRecord | undefined;
  for (const seat of seats) {
    if (last && goTogether(last, seat)) blocks.at(-1)?.push(seat);
    else blocks.push([seat]);
    last = seat;
  }
  return blocks;
};

/** Seats side by side. */
export const contiguousSeatBlocks = (seats: Seats): SeatRecord[][] => cut(seats, areSeatsAdjacent);

/** Seats of one row, with gaps between them. */
export const seatBlocksByRow = (seats: Seats): SeatRecord[][] => cut(seats, areInSameRow);

// Choices for a number of tickets

/** Seats side by side, without choices that would leave a single seat at an end of a block: hardly anybody buys one. */
export const politeSeatSlices = (seats: Seats = EMPTY_LIST, size: number): SeatRecord[][] =>
  contiguousSeatBlocks(seats)
    .filter((block) => block.length >= size)
    .flatMap((block) => [
      block.slice(0, size),
      ...(block.length >= size + 4 ? slidingWindows(block.slice(2, -2), size) : []),
      ...(block.length > size ? [block.slice(-size)] : []),
    ]);

// How a choice is shown

export interface SeatGroup {
  key: string;
  section: string;
  row: string;
  /** "Seats 4 thru 7". */
  seat: string;
  groupTag: string;
  seats: (SeatRecord & { key?: Id; x?: number; y?: number })[];
}

/** The texts for seats of one row; an empty record without any. */
export const seatGroup = (seats?: Seats | null): SeatGroup | typeof EMPTY_RECORD => {
  const [first] = seats ?? EMPTY_LIST;
  if (!seats || !first) return EMPTY_RECORD;
  const section = codeInName('section', first.sectionName);
  const row = codeInName('row', first.rowName);
  const numbers = seats.map(({ seatName }) => parseInt(codeInName('seat', seatName), 10));
  return {
    key: `${section}_${row}`,
    section: `Section ${section}`,
    row: `Row ${row}`,
    seat: seatText(numbers),
    groupTag: `seats.${section}.${row}.${numbers.join()}`,
    seats: seats.map((seat) => ({ ...seat, key: seat.seatId, x: seat.seatMapXPosition, y: seat.seatMapYPosition })),
  };
};

/** "Section 2, Row C, Seats 4 thru 7". Seats that don't stand side by side are named one after the other. */
export const seatPlaceText = (seats: Seats = EMPTY_LIST): string =>
  contiguousSeatBlocks(sortBySeatKey(seats))
    .map(seatGroup)
    .map(({ section, row, seat }) => `${section}, ${row}, ${seat}`)
    .join('; ');

const seatText = (numbers: readonly number[]): string => {
  const [low, high] = [Math.min(...numbers), Math.max(...numbers)];
  if (numbers.length === 1) return `Seat ${low}`;
  return `Seats ${low} ${numbers.length === 2 ? 'and' : 'thru'} ${high}`;
};
