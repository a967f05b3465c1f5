import type { OrderItem } from '@/api/types/orderItems';
import type { SeatingState, SeatRecord } from '@/api/types/seats';
import { rootReducer } from '@/app/native.rootReducer';
import { createRootReducer } from '@/app/root.reducer';
import { configureStore } from '@/core/store/configureStore';
import type { AppState } from '@/core/store/state';
import { seatSelect } from '@/shop/buying/chooseSeats';
import { CONSTANTS as SKUS } from '@/shop/tickets/productSkus/productSkus.constants';
import { selectQuantity } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { CONSTANTS as QUANTITIES } from '@/shop/tickets/skuQuantities/skuQuantities.constants';
import { getContiguousSeatsForAssignedSeatSkus } from '@/shop/tickets/skuSeating/bestFit.selectors';
import { getAllAssignedSeatsInfo, getSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { seatMouseEnter, seatMouseLeave } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { CONSTANTS } from '@/shop/tickets/skuSeating/skuSeating.constants';
import { fastest } from '../budget';
import { listOf } from '../listOf';

const FRAME = 1000 / 60;
const ROUNDS = 9;
const TAPS = 20;

/** Five sections, each with a ticket type of its own, and one that sells every seat. */
const skus: OrderItem[] = listOf(6, (i) => ({
  '@ItemId': `item-${i}`,
  '@EquivalencyKey': `K${i}`,
  '@IsAvailable': true,
  '@SupportsAssignedSeats': true,
  Price: 50 + 10 * i,
  Availability: [{ Price: 50 + 10 * i, QuantityAvailable: 500, AssignedSeatsAvailable: 500 }],
}));

/** 3,000 seats in rows of 30, of which one in seven is taken. */
const house = (): SeatingState => {
  const seats = listOf(3000, (i) => ({
    seatId: 700_000 + i,
    sectionCode: String(Math.floor(i / 600)),
    sectionName: `Section ${Math.floor(i / 600)}`,
    rowCode: String(Math.floor(i / 30) % 20),
    rowName: `Row ${Math.floor(i / 30) % 20}`,
    seatCode: String(i % 30),
    seatName: `Seat ${i % 30}`,
    seatSort: i % 30,
    seatMapXPosition: 20 * (i % 30),
    seatMapYPosition: 20 * Math.floor(i / 30),
    available: i % 7 > 0,
    locked: false,
    skuId: 1,
    ticketTypes: [`K${Math.floor(i / 600)}`, 'K5'],
  }));
  const ticketTypes = skus.map(({ '@EquivalencyKey': key = '', '@ItemId': itemId }) => {
    const own = seats.filter((seat) => seat.ticketTypes.includes(key));
    const idsWhere = (available: boolean) =>
      own.filter((seat) => seat.available === available).map(({ seatId }) => seatId);
    const record = {
      equivalencyKey: key,
      itemId,
      assignedSeats: [],
      availableSeats: idsWhere(true),
      unavailableSeats: idsWhere(false),
    };
    return [key, record] as const;
  });
  return {
    dateTimes: {},
    ticketTypes: Object.fromEntries(ticketTypes),
    seats: Object.fromEntries(seats.map((seat) => [seat.seatId, seat])),
    seatSvgKeyMap: {},
    allAssignedSeats: {},
  };
};

/** What the list and the map of the seat screen render: the seats that can be had together, and those that are held. */
const readChoices = (state: AppState) => [getContiguousSeatsForAssignedSeatSkus(state), getAllAssignedSeatsInfo(state)];

const chosen = (sku?: OrderItem) => ({ type: QUANTITIES.GET_SKU_QUANTITIES, payload: { skus: [{ sku, qty: 2 }] } });

/** For how many frames a tap keeps the thread, on average over a round. Each chooses seats of another ticket type. */
const framesForTap = async (): Promise<number> => {
  // Requests that a tap begins are on their way while it is measured.
  globalThis.fetch = () => new Promise(() => {});
  const { dispatch, getState } = await configureStore({ appReducer: createRootReducer({}, rootReducer) });
  dispatch({ type: SKUS.GET_PRODUCT_SKUS, payload: { orderItems: skus } });
  dispatch({ type: CONSTANTS.GET_SEAT_AVAILABILITY, payload: house() });
  dispatch(selectQuantity({ quantity: 2 }));
  dispatch(chosen(skus[0]));
  readChoices(getState());

  const tap = (seat: SeatRecord) => {
    dispatch(seatMouseEnter(seat));
    dispatch(seatSelect({ seat }));
    dispatch(seatMouseLeave());
    readChoices(getState());
    // The service has the seats in this quantity.
    dispatch(chosen(skus[Number(seat.sectionCode)]));
    readChoices(getState());
    const isChosen = getAllAssignedSeatsInfo(getState()).some(({ seatId }) => seatId === seat.seatId);
    if (!isChosen) throw new Error(`Seat ${seat.seatId} was not chosen`);
  };

  // Those in the middle between two taken ones: one without a neighbour can't be chosen.
  const seats = Object.values(getSeats(getState())).filter((_, i) => i % 7 === 3 && i % 30 > 3 && i % 30 < 27);
  const times = listOf(ROUNDS, (round) => {
    const begun = performance.now();
    for (let i = 0; i < TAPS; i++) tap(seats[((round * TAPS + i) * 97) % seats.length] ?? {});
    return (performance.now() - begun) / TAPS;
  });
  return fastest(times) / FRAME;
};

void framesForTap().then((frames) => Object.assign(globalThis, { framesForTap: frames }));
