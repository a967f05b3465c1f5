import { getSeatAssignment, getSeatAvailability, relockSeats, unassignSeats } from './seats';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const show = (sku: number, quantity: number) => `${sku}.202703051930.${quantity}.3f9a`;
const keyOf = (sku: number) => `K${sku}202703051930`;

test('seats are looked at, held as chosen or as they come, held for longer, and given back', async () => {
  const free = await getSeatAvailability({ skus: [{ ItemId: show(1011, 1) }] });
  const chosen = free.ticketTypes?.[keyOf(1011)]?.availableSeats?.slice(3, 5) ?? [];
  const skus = [
    { ItemId: show(1011, 2), SeatId: chosen },
    { ItemId: show(1012, 1), SeatId: [] },
  ];
  const { ticketTypes, allAssignedSeats } = await getSeatAssignment({ skus });
  expect(ticketTypes?.[keyOf(1011)]?.assignedSeats).toEqual(chosen);
  expect(Object.values(allAssignedSeats ?? {}).sort()).toEqual([keyOf(1011), keyOf(1011), keyOf(1012)]);

  const { SeatRelockResponse } = await relockSeats({ itemId: show(1011, 2) });
  expect(SeatRelockResponse?.SeatingInfo).toMatchObject([{ ItemId: `${show(1011, 2)}~1`, Seats: {} }]);

  const given = await unassignSeats({ skus: [{ itemId: show(1011, 2) }, { itemId: show(1012, 1) }] });
  expect(given.allAssignedSeats).toEqual({});
});

test('a refused seat stands in the errors of its ticket type', async () => {
  const refused = { ItemId: '1031.202703061800.2.3f9a', SeatId: [103004, 103005] };
  const { ticketTypes } = await getSeatAssignment({ skus: [refused] });
  expect(Object.values(ticketTypes ?? {})).toMatchObject([{ errors: [{ '@Code': '140' }], assignedSeats: [] }]);
});

test('without tickets nothing is sent and nobody has to wait', () => {
  expect([getSeatAvailability({}), getSeatAssignment({ skus: [] }), unassignSeats({})]).toEqual([{}, {}, {}]);
  expect(controls.requests()).toEqual([]);
});
