import type { OrderItem } from '@/api/types/orderItems';
import type { SeatRecord } from '@/api/types/seats';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { arrayDifference } from '@/core/util/arrayDifference';
import { EMPTY_LIST } from '@/core/util/empty';
import { haveSameMembers } from '@/core/util/haveSameMembers';
import { memoizeEach } from '@/core/util/memoizeEach';
import { add } from '@/core/util/money';
import { pickKeys } from '@/core/util/pickKeys';
import {
  assignedSeatSkuKeysSelector,
  generalAdmissionSkusSelector,
  getAllSkusAvailability,
  getSkuByEquivalencyKey,
  getSkusByEquivalencyKeys,
  priceSortedAssignedSeatingSkus,
  type SkuAvailability,
} from '@/shop/tickets/productSkus/availableSkus.selectors';
import { getSkus, skuSectionNameByTicketType } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import {
  getSelectedQuantity,
  getSelectedSkus,
  getSelectedTicketType,
  getSingleSelectedSkuEquivalencyKey,
  getSingleSelectedSkuQuantity,
  selectedAssignedSeatSkuKeysSelector,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { getEquivalencyKeyOfBestFit } from './bestFit.equivalencyKey';
import { blockAroundHoveredSeat, getHoveredSeatTicketTypes } from './seatChoice.selectors';
import {
  getAllAssignedSeatsInfo,
  getSeatById,
  type OfSeat,
  ticketTypeKeysWithAssignedSeats,
} from './seatingState.selectors';
import { filteredSeatsGroupedByTicketType, seatsGroupedByTicketType } from './seatOrder.selectors';
import { getSeatPlan } from './seatPlan.selectors';
import { politeSeatSlices } from './skuSeating.seatBlocks';

/*
 * Several ticket types can sell the same seat. For the chosen number of tickets it is sold as the best fit: the ticket type
 * that the shopper has chosen, else the cheapest.
 */

/**
 * While the service sets the quantity of another ticket type, none is chosen. The offers would vanish for that time, so the
 * one that shows seats counts as chosen then.
 */
const getChosenKey = (state: AppState): string | undefined =>
  getSelectedSkus(state).length > 0
    ? getSingleSelectedSkuEquivalencyKey(state)
    : ticketTypeKeysWithAssignedSeats(state)[0];

const getChosenQuantity = (state: AppState): number | undefined =>
  getSelectedSkus(state).length > 0 ? getSingleSelectedSkuQuantity(state) : getSelectedQuantity(state);

const fit = (
  availabilities: Readonly<Record<string, SkuAvailability>>,
  preferred: string | undefined,
  quantity: number | undefined,
): string | undefined =>
  preferred !== undefined && availabilities[preferred]
    ? preferred
    : getEquivalencyKeyOfBestFit(availabilities, quantity);

// A single seat

const bestFitAmong = (state: AppState, keys?: readonly string[]): string | undefined =>
  fit(getSkusByEquivalencyKeys(state, { keys }), getChosenKey(state), getChosenQuantity(state));

const bestFitOfSeat = (state: AppState, props: OfSeat) => bestFitAmong(state, getSeatById(state, props).ticketTypes);

export const bestFitTicketTypeOfSeatFactory = () => bestFitOfSeat;

export const getColorOfSeatByBestFitFactory = () => (state: AppState, props: OfSeat) =>
  skuSectionNameByTicketType(state)?.[bestFitOfSeat(state, props) ?? ''];

export const getPriceOfSeatByBestFitFactory = () => (state: AppState, props: OfSeat) =>
  getSkuByEquivalencyKey(state, { equivalencyKey: bestFitOfSeat(state, props) })?.Price;

export const getHoveredSeatQuantityBasedTicketType = (state: AppState): string | undefined =>
  bestFitAmong(state, getHoveredSeatTicketTypes(state));

/** The seats that are offered when one is touched. */
export const getSeatBlockWithBestFit = blockAroundHoveredSeat({
  ticketType: getHoveredSeatQuantityBasedTicketType,
  quantity: getChosenQuantity,
  seats: seatsGroupedByTicketType,
  slicesOf: politeSeatSlices,
});

// All seats

/** The best fit for each combination of ticket types: thousands of seats share a handful of them. */
export const getBestFits = createSelector(
  [getAllSkusAvailability, (state: AppState) => getSelectedTicketType(state) ?? getChosenKey(state), getChosenQuantity],
  (availabilities, preferred, quantity) =>
    memoizeEach((ticketTypes: readonly string[]) => fit(pickKeys(availabilities, ...ticketTypes), preferred, quantity)),
);

export const getBestFitTicketTypeSet = createSelector(
  [getSeatPlan, getBestFits],
  ({ offers }, bestFitOf) => new Set(offers.map(bestFitOf)),
);

export const getBestFitTicketColorMap = createSelector(
  [getBestFitTicketTypeSet, skuSectionNameByTicketType],
  (bestFits, colors = {}) => pickKeys(colors, ...[...bestFits].flatMap((key) => key ?? [])),
);

// The list of choices

type Block = readonly SeatRecord[];

/** For each ticket type, the choices among the seats that are sold as it. */
const getSlices = createSelector([getBestFits, getSelectedQuantity], (bestFitOf, quantity) =>
  memoizeEach((key: string) =>
    memoizeEach((seats: Block): readonly Block[] =>
      quantity > 0
        ? politeSeatSlices(
            seats.filter(({ ticketTypes = EMPTY_LIST }) => bestFitOf(ticketTypes) === key),
            quantity,
          )
        : EMPTY_LIST,
    ),
  ),
);

/** The chosen ticket type before the others. */
const getKeysInOrder = createSelector(
  [getChosenKey, assignedSeatSkuKeysSelector, selectedAssignedSeatSkuKeysSelector],
  (chosen, keys, selected) =>
    chosen ? [chosen, ...arrayDifference(keys, [chosen, ...selected])] : arrayDifference(keys, selected),
);

/** The seats that can be had together for the chosen number of tickets. Those that are held come first. */
export const getContiguousSeatsForAssignedSeatSkus = createSelector(
  [filteredSeatsGroupedByTicketType, getSlices, getKeysInOrder, getAllAssignedSeatsInfo, getSelectedTicketType],
  (seats, slicesOf, keys, held, picked): readonly Block[] => {
    const heldIds = new Set(held.map(({ seatId }) => seatId));
    const isHeld = (slice: Block) => slice.every(({ seatId }) => heldIds.has(seatId));
    const isShown = held.length > 0 && held.every(({ assignedTicketType }) => !picked || assignedTicketType === picked);
    const slices = keys.flatMap((key) => slicesOf(key)(seats[key] ?? EMPTY_LIST));
    return [...(isShown ? [held] : []), ...slices.filter((slice) => !isHeld(slice))];
  },
  { memoizeOptions: { resultEqualityCheck: haveSameMembers } },
);

// Ticket types for a number of tickets

const canSeat =
  (quantity: number) =>
  ({ MinPurchaseQuantity, Availability = [] }: OrderItem): boolean =>
    (MinPurchaseQuantity ?? 0) <= quantity &&
    Availability.every(({ AssignedSeatsAvailable = 0 }) => AssignedSeatsAvailable >= quantity);

export const getPurchasableFromAvailableSkus = createSelector(
  [getSkus, getBestFitTicketTypeSet, getSelectedQuantity],
  (skus, bestFits, quantity) => skus.filter((sku) => bestFits.has(sku['@EquivalencyKey'])).filter(canSeat(quantity)),
);

/** The cheapest one. */
export const getBestFitSkuFromQuantityFactory = (quantity: number) =>
  createSelector([priceSortedAssignedSeatingSkus], (skus) => skus.find(canSeat(quantity)));

export const getBestFitSkuOnQuantityChange = createSelector(
  [priceSortedAssignedSeatingSkus, getSelectedQuantity],
  (skus, quantity) => skus.find(canSeat(quantity)),
);

/** None once the shopper has picked a ticket type by its price: only those with seats can be picked. */
export const filteredGeneralAdmissionSelector = createSelector(
  [generalAdmissionSkusSelector, getSelectedTicketType, getSelectedQuantity],
  (skus, picked, quantity): readonly OrderItem[] =>
    picked
      ? EMPTY_LIST
      : skus.filter(({ Availability = [] }) =>
          Availability.every(({ QuantityAvailable = 0 }) => QuantityAvailable >= quantity),
        ),
);

// Prices of held seats

export const getPriceOfAssignedSeatingSku = (state: AppState): number | undefined =>
  getSkuByEquivalencyKey(state, { equivalencyKey: ticketTypeKeysWithAssignedSeats(state)[0] })?.Price;

export const getAssignedSeatTotalQuantityAndPrice = createSelector(
  [getSkus, ticketTypeKeysWithAssignedSeats, getSelectedQuantity],
  (skus, keys, qty) => {
    const held = skus.filter((sku) => keys.includes(sku['@EquivalencyKey'] ?? ''));
    return { qty, price: add(...held.map(({ Price = 0 }) => Price * qty)) };
  },
);
