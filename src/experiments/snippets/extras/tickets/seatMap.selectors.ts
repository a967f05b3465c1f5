import type { SeatRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { getSelectedSkus, getSelectedTicketTypes } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import {
  blockAroundHoveredSeat,
  getSeatBlock,
  getSingleTicketTypeKeyOfHoveredSeat,
  quantityOfHoveredSeat,
} from '@/shop/tickets/skuSeating/seatChoice.selectors';
import {
  combinedAllAssignedSeats,
  getSeatById,
  getStoredSeats,
  getTicketTypes,
  type OfSeat,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import { ofPickedTicketTypes, type SeatsByTicketType } from '@/shop/tickets/skuSeating/seatOrder.selectors';
import { idsOf, sortBySeatKey } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { filterOutIslands, nonContiguousSeatSlices } from './seatBlocks';
import { getAssignedSeatsByTicketType } from './seatStatus.selectors';

/*
 * Single seats of the map: who holds them, and which of them are offered together.
 */

// What the shopper touches

export const getHoveredTicketType = (state: AppState): string | null => state.browse.skuSeating.ui.hoveredTicketType;

export const isHoveringASeat = (state: AppState): boolean => state.browse.skuSeating.ui.hoveredSeat !== null;

export const isSeatInHoveredTicketTypeFactory = () => (state: AppState, props: OfSeat) =>
  getSeatTicketTypesById(state, props).includes(getHoveredTicketType(state) ?? '');

// Single seats

export const getSvgKeyMap = (state: AppState) => state.browse.skuSeating.seatSvgKeyMap;

export const getSeatId = (_: AppState, { seatId }: OfSeat): Id | undefined => seatId;

export const getSeatBySvgKeyFactory =
  () =>
  (state: AppState, { key = '' }: { key?: string }) =>
    getSeatById(state, { seatId: getSvgKeyMap(state)[key] });

export const isSeatInSelectedTicketTypeFactory = () => (state: AppState, props: OfSeat) => {
  const chosen = getSelectedSkus(state);
  return getSeatTicketTypesById(state, props).some((key) => chosen.includes(key));
};

export const isSeatAssignedFactory =
  () =>
  (state: AppState, { seatId = '' }: OfSeat) =>
    Boolean(combinedAllAssignedSeats(state)[seatId]);

export const getSeatTicketTypesById = (state: AppState, props: OfSeat): readonly string[] =>
  getSeatById(state, props).ticketTypes ?? EMPTY_LIST;

// Seats that can be had with others

export const nonIslandSeatsGroupedByTicketType = createSelector(
  [getTicketTypes, getStoredSeats],
  (ticketTypes, seats): SeatsByTicketType => {
    const sorted = (ids: readonly Id[] = EMPTY_LIST) => sortBySeatKey(ids.flatMap((id) => seats[id] ?? []));
    return Object.fromEntries(
      Object.entries(ticketTypes).map(([key, { assignedSeats, availableSeats }]) => [
        key,
        sortBySeatKey([...sorted(assignedSeats), ...filterOutIslands(sorted(availableSeats))]),
      ]),
    );
  },
);

export const filteredNonIslandSeatsGroupedByTicketType = createSelector(
  [nonIslandSeatsGroupedByTicketType, getSelectedTicketTypes],
  ofPickedTicketTypes,
);

export const getNonContiguousSeatBlock = blockAroundHoveredSeat({
  ticketType: getSingleTicketTypeKeyOfHoveredSeat,
  quantity: quantityOfHoveredSeat,
  seats: nonIslandSeatsGroupedByTicketType,
  slicesOf: nonContiguousSeatSlices,
});

export const getSeatBlockIds = createSelector([getSeatBlock], idsOf);
export const getNonContiguousSeatBlockIds = createSelector([getNonContiguousSeatBlock], idsOf);

const isIn =
  (ids: (state: AppState) => readonly Id[]) =>
  (state: AppState, { seatId = '' }: OfSeat): boolean =>
    ids(state).includes(seatId);

export const isSeatHighlighted = isIn(getSeatBlockIds);
export const isNonContiguousSeatHighlighted = isIn(getNonContiguousSeatBlockIds);

export const getHoveredTicketTypeAssignedSeats = (state: AppState): readonly SeatRecord[] =>
  getAssignedSeatsByTicketType(state, { key: getSingleTicketTypeKeyOfHoveredSeat(state) });

/** While other seats are offered, those held now step back. */
export const isSeatDimmedFactory = () => (state: AppState, props: OfSeat) =>
  getSeatBlock(state).length > 0 &&
  getHoveredTicketTypeAssignedSeats(state).some(({ seatId, locked }) => seatId === props.seatId && locked);
