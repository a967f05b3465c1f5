import type { SeatRecord, TicketTypeRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { pickKeys } from '@/core/util/pickKeys';
import { getSelectedTicketTypes } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { getStoredSeats, getTicketTypes } from './seatingState.selectors';
import { getSeatPlan } from './seatPlan.selectors';

/*
 * The seats of each ticket type, in the order in which they stand. All of them are read again after every tap on one, so
 * nothing is sorted twice.
 */

export type SeatsByTicketType = Readonly<Record<string, readonly SeatRecord[]>>;

/** Sorts a ticket type's many free seats once, and puts the few that are held between them. */
const getOrdering = createSelector([getSeatPlan], ({ places }) => {
  const placeOf = (id: Id) => places.get(id) ?? 0;
  const sorted = memoizeEach((ids: readonly Id[]) => [...ids].sort((a, b) => placeOf(a) - placeOf(b)));

  return (held: readonly Id[], offered: readonly Id[]): readonly Id[] => {
    const ordered = [...sorted(offered)];
    for (const id of held) {
      const after = ordered.findIndex((other) => placeOf(other) >= placeOf(id));
      ordered.splice(after < 0 ? ordered.length : after, 0, id);
    }
    return ordered;
  };
});

/** By the lists of ids: the other fields of a ticket type change with every request. */
const getSeatsOf = createSelector([getOrdering, getStoredSeats], (order, seats) => {
  const seatsOf = memoizeEach((offered: readonly Id[]) =>
    memoizeEach((held: readonly Id[]): readonly SeatRecord[] => order(held, offered).flatMap((id) => seats[id] ?? [])),
  );
  return ({ assignedSeats, availableSeats }: TicketTypeRecord) =>
    seatsOf(availableSeats ?? EMPTY_LIST)(assignedSeats ?? EMPTY_LIST);
});

/** Held and free seats together. One that is just chosen is both, and stands there twice. */
export const seatsGroupedByTicketType = createSelector(
  [getTicketTypes, getSeatsOf],
  (ticketTypes, seatsOf): SeatsByTicketType =>
    Object.fromEntries(Object.entries(ticketTypes).map(([key, ticketType]) => [key, seatsOf(ticketType)])),
);

/** Only those of the ticket types that the shopper has picked by their price, if any. */
export const ofPickedTicketTypes = (seats: SeatsByTicketType, picked: readonly string[]): SeatsByTicketType =>
  picked.length > 0 ? pickKeys(seats, ...picked) : seats;

export const filteredSeatsGroupedByTicketType = createSelector(
  [seatsGroupedByTicketType, getSelectedTicketTypes],
  ofPickedTicketTypes,
);
