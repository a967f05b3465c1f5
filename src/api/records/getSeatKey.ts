import type { SeatRecord, ServiceSeat } from '@/api/types/seats';

/** "101-B-9": section, row and seat, by which the rendered seat map names a seat. Takes either form of a seat record. */
export const getSeatKey = (seat: ServiceSeat & SeatRecord): string =>
  [
    seat.SectionCode ?? seat.sectionCode ?? codeInName('section', seat.SectionName ?? seat.sectionName),
    seat.RowCode ?? seat.rowCode ?? codeInName('row', seat.RowName ?? seat.rowName),
    seat.SeatCode ?? seat.seatCode ?? codeInName('seat', seat.SeatName ?? seat.seatName),
  ].join('-');

/** "Row B" without its word "row": "B". */
export const codeInName = (word: 'section' | 'row' | 'seat', name?: string | null): string =>
  (name ?? '').replace(new RegExp(`${word} ?`, 'i'), '');
