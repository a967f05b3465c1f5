import type { OrderItem } from '@/api/types/orderItems';
import { CONSTANTS as SKUS } from '@/shop/tickets/productSkus/productSkus.constants';
import {
  clearSkuQuantities,
  selectQuantity,
  selectTicketType,
} from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { CONSTANTS as QUANTITIES } from '@/shop/tickets/skuQuantities/skuQuantities.constants';
import { openShop } from '@/testing/openShop';
import { seatRow } from '@/testing/seatRow';
import { getEquivalencyKeyOfBestFit } from './bestFit.equivalencyKey';
import {
  getAssignedSeatTotalQuantityAndPrice,
  getBestFitTicketTypeSet,
  getContiguousSeatsForAssignedSeatSkus,
  getSeatBlockWithBestFit,
} from './bestFit.selectors';
import { seatMouseEnter } from './skuSeating.actions';
import { CONSTANTS } from './skuSeating.constants';
import { idsOf } from './skuSeating.seatBlocks';

test.each([
  ['the cheapest', {}, 4, 'cheap'],
  ['the cheapest for groups as small', { minimumQuantity: 6 }, 4, 'dear'],
  ['the cheapest with so many seats', { AssignedSeatsAvailable: 3 }, 4, 'dear'],
  ['the cheapest with just so many seats', { AssignedSeatsAvailable: 4 }, 4, 'cheap'],
  ['none for more than any has', {}, 9, undefined],
  ['none without a number', {}, 0, undefined],
])('the best fit is %s', (_, cheap, quantity, expected) => {
  const availabilities = {
    dear: { Price: 80, AssignedSeatsAvailable: 5 },
    cheap: { Price: 50, AssignedSeatsAvailable: 5, ...cheap },
  };
  expect(getEquivalencyKeyOfBestFit(availabilities, quantity)).toBe(expected);
});

const sku = (key: string, Price: number): OrderItem => ({
  '@EquivalencyKey': key,
  '@IsAvailable': true,
  '@SupportsAssignedSeats': true,
  Price,
  Availability: [{ Price, AssignedSeatsAvailable: 8, QuantityAvailable: 8 }],
});

/** Seats 1 to 6 are sold as both ticket types, 7 and 8 as the dear one alone. Two tickets are wanted. */
const openHouse = async ({ held, chosen }: { held: number[]; chosen: string }) => {
  const store = await openShop();
  const skus = [sku('dear', 80), sku('cheap', 50.25)];
  const free = (last: number) => Array.from({ length: last }, (_, i) => i + 1).filter((id) => !held.includes(id));
  const seats = seatRow({
    dear: { availableSeats: free(8) },
    cheap: { assignedSeats: held, availableSeats: free(6) },
  });
  store.dispatch({ type: SKUS.GET_PRODUCT_SKUS, payload: { orderItems: skus } });
  store.dispatch({ type: CONSTANTS.GET_SEAT_AVAILABILITY, payload: seats });
  store.dispatch(selectQuantity({ quantity: 2 }));
  store.dispatch({ type: QUANTITIES.GET_SKU_QUANTITIES, payload: { skus: [{ sku: sku(chosen, 0), qty: 2 }] } });
  return store;
};

test.each([
  ['the held seats first', { held: [3, 4], chosen: 'cheap' }, undefined, ['3,4', '1,2', '5,6', '7,8']],
  ['all seats as the chosen ticket type', { held: [], chosen: 'dear' }, undefined, ['1,2', '3,4', '4,5', '5,6', '7,8']],
  ['one ticket type alone', { held: [3, 4], chosen: 'cheap' }, 'dear', ['1,2', '5,6', '7,8']],
])('the list of choices shows %s', async (_, house, ticketType, expected) => {
  const { dispatch, read } = await openHouse(house);
  dispatch(selectTicketType({ ticketType }));
  expect(read(getContiguousSeatsForAssignedSeatSkus).map((slice) => idsOf(slice).join())).toEqual(expected);
});

test('the list of choices stays as it is while the service sets another quantity', async () => {
  const { dispatch, read } = await openHouse({ held: [3, 4], chosen: 'cheap' });
  const choices = read(getContiguousSeatsForAssignedSeatSkus);
  dispatch(clearSkuQuantities());
  expect(read(getContiguousSeatsForAssignedSeatSkus)).toEqual(choices);
});

test('a seat that is touched is offered as its best fit', async () => {
  const { dispatch, read } = await openHouse({ held: [], chosen: 'cheap' });
  dispatch(seatMouseEnter({ seatId: 7, ticketTypes: ['dear'] }));
  expect(idsOf(read(getSeatBlockWithBestFit))).toEqual([7, 8]);
  expect(read(getBestFitTicketTypeSet)).toEqual(new Set(['cheap', 'dear']));
});

test('held seats cost what their ticket type does', async () => {
  const { read } = await openHouse({ held: [3, 4], chosen: 'cheap' });
  expect(read(getAssignedSeatTotalQuantityAndPrice)).toEqual({ qty: 2, price: 100.5 });
});
