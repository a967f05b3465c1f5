import type { OrderItem } from '@/api/types/orderItems';
import { CONSTANTS as SKUS } from '@/shop/tickets/productSkus/productSkus.constants';
import { CONSTANTS as QUANTITIES } from '@/shop/tickets/skuQuantities/skuQuantities.constants';
import { CONSTANTS } from '@/shop/tickets/skuSeating/skuSeating.constants';
import { idsOf } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { openShop } from '@/testing/openShop';
import { seatRow } from '@/testing/seatRow';
import { getTicketTypeColorPriceDifferenceMap, isSeatSelectableFactory } from './bestFit.selectors';
import {
  getMaxSeatsInSingleRowOfSku,
  getMaxSelectable,
  getRowOfSkuWithMinimumNumberOfSeats,
} from './seatLimits.selectors';
import { nonIslandSeatsGroupedByTicketType } from './seatMap.selectors';
import { getAllUniqueErrorMessages } from './seatStatus.selectors';

/** K holds seat 1, and offers the pair 3 and 4, the single 6, and 8 to 10. */
const seats = seatRow({ K: { assignedSeats: [1], availableSeats: [3, 4, 6, 8, 9, 10] }, L: { availableSeats: [6] } });

const sku = (key: string, Price: number, more: OrderItem = {}): OrderItem => ({
  '@ItemId': key,
  '@EquivalencyKey': key,
  '@SupportsAssignedSeats': true,
  Availability: [{ Price, QuantityAvailable: 10, AssignedSeatsAvailable: 10 }],
  ...more,
});

const openHouse = async (...orderItems: OrderItem[]) => {
  const store = await openShop();
  const productInfo = { ticketTypeToColorCode: { K: 'A', L: 'B', M: 'C' } };
  store.dispatch({ type: SKUS.GET_PRODUCT_SKUS, payload: { orderItems, productInfo } });
  store.dispatch({ type: CONSTANTS.GET_SEAT_AVAILABILITY, payload: seats });
  store.dispatch({ type: QUANTITIES.GET_SKU_QUANTITIES, payload: { skus: [{ sku: orderItems[0], qty: 2 }] } });
  return store;
};

test('free seats without a free neighbour are no choice', async () => {
  const { read } = await openHouse(sku('K', 50));
  expect(idsOf(read(nonIslandSeatsGroupedByTicketType).K ?? [])).toEqual([1, 3, 4, 8, 9, 10]);
  const rowFor = (count: number) => read(getRowOfSkuWithMinimumNumberOfSeats)('K', count)?.length;
  expect([rowFor(2), rowFor(6), read(getMaxSeatsInSingleRowOfSku)('K')]).toEqual([5, undefined, 6]);
});

test.each([
  ['the longest block', {}, 3],
  ['nothing, when groups must be larger', { MinPurchaseQuantity: 4 }, 0],
  ['all that are left, without seats', { '@SupportsAssignedSeats': false, MinPurchaseQuantity: 4 }, 10],
])('the most tickets are %s', async (_, more, expected) => {
  const { read } = await openHouse(sku('K', 50, more));
  expect(read((state) => getMaxSelectable(state, { itemId: 'K', ticketType: 'K' }))).toBe(expected);
});

test('a seat takes a tap when it is held, or free and sold', async () => {
  const { read } = await openHouse(sku('K', 50));
  const isSelectable = isSeatSelectableFactory();
  expect([1, 3, 2].map((seatId) => read((state) => isSelectable(state, { seatId })))).toEqual([true, true, false]);
});

test('the legend begins with the cheapest ticket type', async () => {
  const { read } = await openHouse(sku('K', 50), sku('L', 37.5));
  expect(Object.entries(read((state) => getTicketTypeColorPriceDifferenceMap(state)))).toEqual([
    ['L', { price: -12, color: 'B' }],
    ['K', { price: 0, color: 'A' }],
  ]);
});

test('each trouble with seats is told once', async () => {
  const { dispatch, read } = await openShop();
  const errors = (...codes: string[]) => ({ errors: codes.map((code) => ({ '@Code': code })) });
  const payload = seatRow({ K: errors('140', '999'), L: errors('140') });
  dispatch({ type: CONSTANTS.GET_SEAT_ASSIGNMENT, payload });
  expect(read(getAllUniqueErrorMessages)).toEqual([
    'One or more of the seats you selected are no longer available.',
    'There was an issue locking the selected seats',
  ]);
});
