import type { SeatRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { getStoredSeats } from './seatingState.selectors';
import { placesOf } from './skuSeating.seatBlocks';

/*
 * Where the seats of a house stand, and as what they are sold. A large house has 3,000, and no choice changes this.
 */

interface SeatPlan {
  /** As they were when the plan was made. What has become of them since then is told elsewhere. */
  seats: readonly SeatRecord[];
  /** By seat id: a number for each place, by section, row and seat. */
  places: ReadonlyMap<Id | undefined, number>;
  /** The combinations of ticket types that sell a seat. */
  offers: readonly (readonly string[])[];
}

type Seats = Readonly<Record<string, SeatRecord>>;

const haveSamePlan = (a: Seats, b: Seats): boolean => {
  if (a === b) return true;
  const ids = Object.keys(a);
  return ids.length === Object.keys(b).length && ids.every((id) => a[id] === b[id] || isSamePlace(a[id], b[id]));
};

const isSamePlace = (a?: SeatRecord, b?: SeatRecord): boolean =>
  a?.sectionCode === b?.sectionCode &&
  a?.rowCode === b?.rowCode &&
  a?.seatCode === b?.seatCode &&
  a?.ticketTypes === b?.ticketTypes;

export const getSeatPlan = createSelector(
  [getStoredSeats],
  (stored): SeatPlan => {
    const seats = Object.values(stored);
    const placeOf = placesOf(seats);
    return {
      seats,
      places: new Map(seats.map((seat) => [seat.seatId, placeOf(seat)])),
      offers: [...new Set(seats.map(({ ticketTypes = EMPTY_LIST }) => ticketTypes))],
    };
  },
  { memoizeOptions: { equalityCheck: haveSamePlan } },
);
