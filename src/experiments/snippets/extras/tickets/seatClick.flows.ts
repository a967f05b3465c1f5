import { createActionThunk, type StoreApi } from '@/core/actionKit';
import { EMPTY_LIST } from '@/core/util/empty';
import {
  handleSelectedTicketTypeSeatClick,
  holdSeats,
  includesAll,
  replaceQuantity,
  seatSelect,
  type SeatTap,
  ticketTypeToMove,
} from '@/shop/buying/chooseSeats';
import { unassignSeatsAndRemoveFromCart } from '@/shop/buying/releaseSeats';
import {
  getSingleSelectedSkuEquivalencyKey,
  getSingleSelectedSkuQuantity,
  getTicketTypeQuantityByKey,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { bestFitTicketTypeOfSeatFactory, getSeatBlockWithBestFit } from '@/shop/tickets/skuSeating/bestFit.selectors';
import { getHoveredTicketInfo, getSeatBlock } from '@/shop/tickets/skuSeating/seatChoice.selectors';
import {
  getSeatsByIds,
  ticketTypeByEquivalencyKey,
  ticketTypesWithAssignedSeats,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import { setTemporarySeats, unsetTemporarySeats } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { CONSTANTS } from '@/shop/tickets/skuSeating/skuSeating.constants';
import { idsOf } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { trackSelectSeats } from '@/shop/tickets/skuSeating/skuSeating.tracking';
import { getNonContiguousSeatBlock } from './seatMap.selectors';
import { isTicketTypeReady } from './seatStatus.selectors';

/*
 * Other things that a tap on a seat can do: have the service hold the seats at once, or choose seats with gaps between
 * them. Call them between `seatMouseEnter` and `seatMouseLeave`.
 */

type Tap = SeatTap & { isSeatInSelectedTicketType?: boolean };

// Held at once

const bestFitOfSeat = bestFitTicketTypeOfSeatFactory();

/** Moves the seats of a chosen ticket type. When the new ones can't be had, the service picks the best. */
const moveSeats = async ({ i13n, seat }: SeatTap, api: StoreApi): Promise<void> => {
  const { dispatch, getState } = api;
  const state = getState();
  const key = ticketTypeToMove(state, seat);
  const block = getSeatBlock(state);
  const newSeats = idsOf(block);
  const { itemId, itemInfo, assignedSeats: oldSeats = EMPTY_LIST } = getHoveredTicketInfo(state);
  if (!key || !isTicketTypeReady(state, { key }) || includesAll(oldSeats, newSeats)) return;

  const choice = { equivalencyKey: key, oldSeats, newSeats };
  dispatch(setTemporarySeats(choice));
  await dispatch(unassignSeatsAndRemoveFromCart({ skus: [{ itemId, equivalencyKey: key, oldSeats }] }));
  const assigned = await holdSeats(api, key, { SeatId: newSeats });
  if (assigned && !assigned.error && assigned.payload.ticketTypes?.[key]?.errors) {
    await holdSeats(api, key, { isFallback: true });
  }
  dispatch(unsetTemporarySeats(choice));
  const { productName } = itemInfo ?? {};
  trackSelectSeats({ i13n, productName, oldSeats: getSeatsByIds(state)(oldSeats), newSeats: block });
};

/** Takes the seats around the touched one as another ticket type, in the quantity of the one chosen before. */
const changeTicketType = async ({ i13n, seat }: SeatTap, api: StoreApi): Promise<void> => {
  const { dispatch, getState } = api;
  const state = getState();
  const key = bestFitOfSeat(state, seat);
  const block = getSeatBlockWithBestFit(state);
  const newSeats = idsOf(block);
  const [held] = ticketTypesWithAssignedSeats(state);
  const oldSeats = held?.assignedSeats ?? EMPTY_LIST;
  if (!key || !isTicketTypeReady(state, { key }) || includesAll(oldSeats, newSeats)) return;

  const { itemId: ItemId, itemInfo } = ticketTypeByEquivalencyKey(state, { key });
  const Quantity =
    getTicketTypeQuantityByKey(state, { key: held?.equivalencyKey }) ?? getSingleSelectedSkuQuantity(state) ?? 0;
  const choice = { equivalencyKey: key, oldSeats, newSeats };
  dispatch(setTemporarySeats(choice));
  await replaceQuantity(api, { ItemId, EquivalencyKey: key, Quantity });
  if (held) {
    const { itemId, equivalencyKey } = held;
    await dispatch(unassignSeatsAndRemoveFromCart({ skus: [{ itemId, equivalencyKey }] }));
  }
  await holdSeats(api, key, { SeatId: newSeats });
  dispatch(unsetTemporarySeats(choice));
  const { productName } = itemInfo ?? {};
  trackSelectSeats({ i13n, productName, oldSeats: getSeatsByIds(state)(oldSeats), newSeats: block });
};

export const seatClick = createActionThunk(
  CONSTANTS.SEAT_CLICK,
  (tap: Tap, api: StoreApi) => (tap.isSeatInSelectedTicketType ? moveSeats : changeTicketType)(tap, api),
  (tap) => tap,
);

// With gaps

export const handleSelectedTicketTypeNonContiguousSeatClick = (tap: SeatTap) =>
  handleSelectedTicketTypeSeatClick(
    tap,
    getNonContiguousSeatBlock,
    (state) => getSingleSelectedSkuEquivalencyKey(state) ?? tap.seat.ticketTypes?.[0],
  );

export const nonContiguousSeatSelect = (tap: Tap) => seatSelect(tap, handleSelectedTicketTypeNonContiguousSeatClick);
