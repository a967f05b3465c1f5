import type { SeatingState, TicketTypeRecord } from '@/api/types/seats';

/**
 * For tests: what the service responds about a house of one row. The seats are numbered from 1, and each ticket type tells
 * by their numbers which it holds and which it has to offer.
 */
export const seatRow = (ticketTypes: Readonly<Record<string, TicketTypeRecord>>): SeatingState => {
  const seating: SeatingState = { dateTimes: {}, ticketTypes: {}, seats: {}, seatSvgKeyMap: {}, allAssignedSeats: {} };
  for (const [equivalencyKey, { assignedSeats = [], availableSeats = [], ...more }] of Object.entries(ticketTypes)) {
    const itemId = `item-${equivalencyKey}`;
    seating.ticketTypes[equivalencyKey] = { equivalencyKey, itemId, assignedSeats, availableSeats, ...more };
    for (const id of assignedSeats) seating.allAssignedSeats[id] = equivalencyKey;
    for (const id of [...assignedSeats, ...availableSeats]) {
      const locked = assignedSeats.includes(id);
      seating.seats[id] = {
        seatId: id,
        sectionCode: '1',
        rowCode: 'A',
        seatCode: String(id),
        seatSort: Number(id),
        locked,
        available: !locked,
        assignedTicketType: locked ? equivalencyKey : undefined,
        ticketTypes: [...(seating.seats[id]?.ticketTypes ?? []), equivalencyKey],
      };
    }
  }
  return seating;
};
