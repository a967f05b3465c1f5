import type { SeatRecord } from '@/api/types/seats';
import { createSelector } from '@/core/selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { getStoredSeats } from './seatingState.selectors';
import { placesOf } from './skuSeating.seatBlocks';

/*
 * Where the seats of a house stand, and as what they are sold. A large house has 3,000, and no choice changes this.
 */

interface SeatPlan {
  /** By seat id: a number for each place, by section, row and seat. */
  places: Readonly<Record<string, number>>;
  /** The seats that the same ticket types sell. */
  offers: readonly { ticketTypes: readonly string[]; ids: readonly string[] }[];
}

type Seats = Readonly<Record<string, SeatRecord>>;

const haveSamePlan = (a: Seats, b: Seats): boolean => {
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
  (seats): SeatPlan => {
    const placeOf = placesOf(Object.values(seats));
    const places: Record<string, number> = {};
    const offers = new Map<string, { ticketTypes: readonly string[]; ids: string[] }>();
    for (const [id, seat] of Object.entries(seats)) {
      places[id] = placeOf(seat);
      const { ticketTypes = EMPTY_LIST } = seat;
      const key = ticketTypes.join('\n');
      const offer = offers.get(key);
      if (offer) offer.ids.push(id);
      else offers.set(key, { ticketTypes, ids: [id] });
    }
    return { places, offers: [...offers.values()] };
  },
  { memoizeOptions: { equalityCheck: haveSamePlan } },
);
