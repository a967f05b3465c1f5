import type { SeatRecord, ServiceSeat } from '@/api/types/seats';

/** "101-B-9": section, row and seat, by which the rendered seat map names a seat. Takes either form of a seat record. */
export const getSeatKey = (seat: ServiceSeat & SeatRecord): string =>
  [
    seat.SectionCode ?? seat.sectionCode ?? without('section', seat.SectionName ?? seat.sectionName),
    seat.RowCode ?? seat.rowCode ?? without('row', seat.RowName ?? seat.rowName),
    seat.SeatCode ?? seat.seatCode ?? without('seat', seat.SeatName ?? seat.seatName),
  ].join('-');

const without = (word: string, name: string | null = '') => (name ?? '').replace(new RegExp(`${word} ?`, 'i'), '');
