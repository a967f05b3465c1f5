import type { Action } from '@/core/actionKit';
import { CONSTANTS as QUANTITIES } from '@/shop/tickets/skuQuantities/skuQuantities.constants';
import { openShop } from '@/testing/openShop';
import { seatRow } from '@/testing/seatRow';
import { getSeatBlock } from './seatChoice.selectors';
import * as seating from './seatingState.selectors';
import { filteredSeatsGroupedByTicketType } from './seatOrder.selectors';
import { seatMouseEnter, setTemporarySeats } from './skuSeating.actions';
import { CONSTANTS } from './skuSeating.constants';
import { idsOf } from './skuSeating.seatBlocks';
import type { SeatingStatus } from './skuSeating.statuses';

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

const availability = (payload: ReturnType<typeof seatRow>): Action => ({
  type: CONSTANTS.GET_SEAT_AVAILABILITY,
  payload,
});

const chosen = (quantities: Record<string, number>): Action => ({
  type: QUANTITIES.GET_SKU_QUANTITIES,
  payload: { skus: Object.entries(quantities).map(([key, qty]) => ({ sku: { '@EquivalencyKey': key }, qty })) },
});

test.each<[SeatingStatus | undefined, SeatingStatus[]]>([
  [undefined, []],
  ['error', ['complete', 'error', 'processing']],
  ['processing', ['processing', 'shimmed']],
  ['complete', ['complete', 'initialized']],
])('"%s" is the status of ticket types with %j', async (expected, statuses) => {
  const { read } = await openShop();
  const ticketTypes = Object.fromEntries(statuses.map((status) => [status, { status }]));
  const withTypes = read((state) => ({
    ...state,
    browse: { ...state.browse, skuSeating: { ...state.browse.skuSeating, ticketTypes } },
  }));
  expect(seating.ticketTypeSeatingStatus(withTypes)).toBe(expected);
});

test('seats that the shopper has just chosen are held, and the others given up', async () => {
  const { dispatch, read } = await openShop();
  dispatch(
    availability(seatRow({ K: { assignedSeats: [1, 2], availableSeats: [3, 4] }, L: { availableSeats: [3, 4] } })),
  );
  dispatch({ type: CONSTANTS.UNASSIGN_SEATS, phase: 'start', meta: { skus: [{ equivalencyKey: 'K' }] } });
  dispatch(setTemporarySeats({ equivalencyKey: 'L', oldSeats: [1, 2], newSeats: [3, 4] }));
  expect(read(seating.ticketTypeKeysWithAssignedSeats)).toEqual(['L']);
  expect(read(seating.getAllAssignedSeatsInfo)).toEqual([
    expect.objectContaining({ seatId: 3, locked: true, assignedTicketType: 'L' }),
    expect.objectContaining({ seatId: 4, locked: true, assignedTicketType: 'L' }),
  ]);
  expect(read(seating.getSeats)[1]).toMatchObject({ available: true, locked: false });
});

test.each([
  [4, [4, 5]],
  [8, [7, 8]],
  [9, []],
])('a tap on seat %i of a row offers %j', async (id, expected) => {
  const { dispatch, read } = await openShop();
  dispatch(
    availability(seatRow({ K: { availableSeats: [...range(5, 8), ...range(1, 4)] }, L: { availableSeats: [9] } })),
  );
  dispatch(chosen({ K: 2 }));
  dispatch(
    seatMouseEnter(
      seating.getSeatById(
        read((state) => state),
        { seatId: id },
      ),
    ),
  );
  expect(idsOf(read(getSeatBlock))).toEqual(expected);
  expect(idsOf(read(filteredSeatsGroupedByTicketType).K ?? [])).toEqual(range(1, 8));
});
