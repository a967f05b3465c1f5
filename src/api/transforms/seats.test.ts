import { getSeatKey } from '@/api/records/getSeatKey';
import type { SeatingInfo, ServiceSeat } from '../types/seats';
import { normalizeSeatResponse } from './seats';

const seat = (SeatId: number, place = SeatId): ServiceSeat => ({
  SeatId,
  SectionCode: 'A',
  RowCode: 'B',
  SeatCode: String(place),
  SplitSeat: false,
});

interface Listed {
  assigned?: ServiceSeat[];
  available?: ServiceSeat[];
  unavailable?: ServiceSeat[];
}

const info = (key: string, { assigned, available, unavailable }: Listed): SeatingInfo => ({
  ItemId: `item-${key}`,
  ItemInfo: { EquivalencyKey: key, EventDate: '2027-03-05T19:30:00', SkuId: `sku-${key}` },
  SeatMapImageUrl: `/${key}.png`,
  Seats: {
    AssignedSeats: { AssignedSeat: assigned },
    AvailableSeats: { AvailableSeat: available },
    UnavailableSeats: { UnavailableSeat: unavailable },
  },
});

test('a seat stays with the ticket type that holds it, though another lists it as unavailable', () => {
  const response = {
    SeatAssignmentResponse: {
      SeatingInfo: [
        info('K1', { assigned: [seat(1)], available: [seat(2)] }),
        info('K2', { unavailable: [seat(1)], available: [seat(2)] }),
      ],
    },
  };
  expect(normalizeSeatResponse(response)).toEqual({
    dateTimes: { '20270305-1930': ['K1', 'K2'] },
    ticketTypes: {
      K1: expect.objectContaining({ itemId: 'item-K1', assignedSeats: [1], availableSeats: [2], unavailableSeats: [] }),
      K2: expect.objectContaining({ itemInfo: expect.objectContaining({ skuId: 'sku-K2' }), unavailableSeats: [1] }),
    },
    seats: {
      1: expect.objectContaining({ assignedTicketType: 'K1', ticketTypes: ['K1'], skuId: 'sku-K1' }),
      2: { seatId: 2, sectionCode: 'A', rowCode: 'B', seatCode: '2', ticketTypes: ['K2', 'K1'], skuId: 'sku-K2' },
    },
    seatSvgKeyMap: { 'A-B-1': 1, 'A-B-2': 2 },
    allAssignedSeats: { 1: 'K1' },
    seatMapImageUrl: '/K1.png',
  });
});

test('a place with a new id keeps the ticket types under which it was on offer', () => {
  const { seats, seatSvgKeyMap } = normalizeSeatResponse({
    seatingInfo: [info('K1', { available: [seat(1, 7)] }), info('K2', { available: [seat(2, 7)] })],
  });
  expect(seats[2]?.ticketTypes).toEqual(['K2', 'K1']);
  expect(seatSvgKeyMap).toEqual({ 'A-B-7': 2 });
});

test('a response without seats, or with seats of nothing, gives nothing', () => {
  const nothing = { dateTimes: {}, ticketTypes: {}, seats: {}, seatSvgKeyMap: {}, allAssignedSeats: {} };
  expect(normalizeSeatResponse({})).toEqual(nothing);
  expect(normalizeSeatResponse({ response: { SeatingInfo: [{ ItemId: 'x' }] } })).toEqual(nothing);
});

test.each([
  [{ SectionName: 'SECTION101', RowName: 'Row B', SeatName: 'Seat 9' }],
  [{ sectionCode: '101', rowName: 'row B', seatCode: '9', seatName: 'Seat 10' }],
])('%j is the seat 101-B-9', (record) => {
  expect(getSeatKey(record)).toBe('101-B-9');
});
