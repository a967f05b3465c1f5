import { getSeatKey } from '@/api/records/getSeatKey';
import type { SeatRecord } from '@/api/types/seats';
import type { Instrumentation } from '@/core/instrumentation';

const keysOf = (seats: readonly SeatRecord[]): string[] =>
  seats.map(getSeatKey).sort(new Intl.Collator(undefined, { numeric: true }).compare);

/** Reports that the shopper has chosen other seats. Flows can run without anybody who wants to report them. */
export const trackSelectSeats = (
  {
    i13n,
    productName,
    oldSeats,
    newSeats,
  }: {
    i13n?: Instrumentation;
    productName?: string;
    oldSeats: readonly SeatRecord[];
    newSeats: readonly SeatRecord[];
  },
  callback: () => void = () => {},
): void => {
  if (!i13n) return;
  const i13nModel = {
    nonInteraction: false,
    category: 'Seat Map',
    event: 'change:assignedSeats',
    label: productName,
    seatAssignmentData: { current_selected_seats: keysOf(oldSeats), new_selected_seats: keysOf(newSeats) },
  };
  i13n.executeEvent('click', { i13nModel }, callback);
};
