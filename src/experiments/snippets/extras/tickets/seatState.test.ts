import { CONSTANTS as QUANTITIES } from '@/shop/tickets/skuQuantities/skuQuantities.constants';
import { getSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { seatMouseEnter, ticketTypeMouseEnter } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { CONSTANTS } from '@/shop/tickets/skuSeating/skuSeating.constants';
import { openShop } from '@/testing/openShop';
import { seatRow } from '@/testing/seatRow';
import { getSeatState, getSkuContainerState, seatsGroupedBySkuId } from './seatState.selectors';

test('only seats of the chosen ticket type can be picked, and those offered together stand out', async () => {
  const { dispatch, read } = await openShop();
  const row = seatRow({ K: { assignedSeats: [1], availableSeats: [2, 3] }, L: { availableSeats: [4] } });
  const seats = Object.fromEntries(
    Object.entries(row.seats).map(([id, seat]) => [id, { ...seat, skuId: seat.ticketTypes?.includes('K') ? 30 : 7 }]),
  );
  const sku = { '@SkuId': 30, '@EquivalencyKey': 'K', '@SupportsAssignedSeats': true };
  dispatch({ type: CONSTANTS.GET_SEAT_AVAILABILITY, payload: { ...row, seats } });
  dispatch({ type: QUANTITIES.GET_SKU_QUANTITIES, payload: { skus: [{ sku, qty: 2 }] } });
  expect(read(seatsGroupedBySkuId).map(({ skuId, seats: { length } }) => [skuId, length])).toEqual([
    [7, 1],
    [30, 3],
  ]);

  dispatch(seatMouseEnter(read(getSeats)[3] ?? {}));
  dispatch(ticketTypeMouseEnter({ skuId: 7 }));
  expect(Object.values(read(getSeats)).map((apiSeat) => read((state) => getSeatState(state, { apiSeat })))).toEqual([
    { highlighted: false, selectable: true },
    { highlighted: true, selectable: true },
    { highlighted: true, selectable: true },
    { highlighted: false, selectable: false },
  ]);
  expect([7, 30].map((skuId) => read((state) => getSkuContainerState(state, { skuId })))).toEqual([
    { highlighted: true, selected: false, sectionCode: '' },
    { highlighted: false, selected: true, sectionCode: '' },
  ]);
});
