import type { TicketTypeRecord } from '@/api/types/seats';
import { NOOP, type StoreApi } from '@/core/actionKit';
import type { OrbelDate } from '@/core/dates';
import type { Instrumentation } from '@/core/instrumentation';
import { holdSeats } from '@/shop/buying/chooseSeats';
import { unassignSeatsAndRemoveFromCart } from '@/shop/buying/releaseSeats';
import type { PurchaseOptions } from '@/shop/buying/seatsToCart';
import { selectGAAndContinue } from '@/shop/buying/selectGAAndContinue';
import { selectTicketType, updateItemQuantityAction } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import {
  selectedAssignedSeatSkuKeysSelector,
  skuQuantityByEquivalencyKeySelector,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { ticketTypeByEquivalencyKey } from '@/shop/tickets/skuSeating/seatingState.selectors';
import {
  getSeatAssignment,
  getSeatAvailability,
  seatMouseEnter,
  unsetTemporarySeats,
} from '@/shop/tickets/skuSeating/skuSeating.actions';
import { getEquivalentSeatsForDate } from './bestFit.selectors';
import { handleSelectedTicketTypeNonContiguousSeatClick } from './seatClick.flows';
import { getRowOfSkuWithMinimumNumberOfSeats } from './seatLimits.selectors';

/*
 * Other tickets, in other numbers or for another date, with the seats that come with them.
 */

interface NewQuantity {
  skuItemId?: string;
  /** An equivalency key. */
  ticketType: string;
  quantity: number | string;
}

/** Gives the ticket type's seats back and sets its quantity; 0 drops it. */
const changeQuantity = async (
  { dispatch, getState }: StoreApi,
  { skuItemId: ItemId, ticketType: equivalencyKey, quantity }: NewQuantity,
): Promise<void> => {
  const { itemId, assignedSeats: oldSeats } = ticketTypeByEquivalencyKey(getState(), { key: equivalencyKey });
  if (oldSeats?.length) {
    dispatch(unsetTemporarySeats({ equivalencyKey, oldSeats }));
    await dispatch(unassignSeatsAndRemoveFromCart({ skus: [{ itemId, equivalencyKey }] }));
  }
  await dispatch(updateItemQuantityAction({ items: [{ ItemId, EquivalencyKey: equivalencyKey, Quantity: quantity }] }));
};

const pickChosenTicketTypes = ({ dispatch, getState }: StoreApi) =>
  dispatch(selectTicketType({ ticketType: selectedAssignedSeatSkuKeysSelector(getState()) }));

/** The service picks the best seats for the new quantity. */
export const updateQuantityAndRequestSeats = (change: NewQuantity) => async (api: StoreApi) => {
  const { skuItemId, ticketType } = change;
  await changeQuantity(api, change);
  if (parseInt(String(change.quantity), 10)) {
    const assigned = await holdSeats(api, ticketType);
    if (!assigned || assigned.error || !assigned.payload.seats) {
      void api.dispatch(getSeatAvailability({ skus: [{ ItemId: skuItemId, EquivalencyKey: ticketType }] }));
    }
  }
  pickChosenTicketTypes(api);
  return { type: 'updateQuantityAndRequestSeats' };
};

/** The first seats of a row that has so many are chosen, with or without gaps between them. */
export const updateQuantityAndRequestNonContiguousSeats =
  ({ i13n, ...change }: NewQuantity & { i13n?: Instrumentation }) =>
  async (api: StoreApi) => {
    const findRow = getRowOfSkuWithMinimumNumberOfSeats(api.getState());
    await changeQuantity(api, change);
    const count = parseInt(String(change.quantity), 10);
    const [seat] = (count && findRow(change.ticketType, count)) || [];
    if (seat) {
      api.dispatch(seatMouseEnter(seat));
      handleSelectedTicketTypeNonContiguousSeatClick({ i13n, seat })(api);
    }
    pickChosenTicketTypes(api);
    return { type: 'updateQuantityAndRequestSeats' };
  };

export const selectGAAndContine = (options: PurchaseOptions & { key: string; itemId?: string }) =>
  selectGAAndContinue({ ...options, keepsCart: true });

/** Takes as many of the best seats on another date, as far as the same ticket types have them there. */
export const transferSeatsToDate =
  (skus: readonly TicketTypeRecord[], date: OrbelDate, releasesFirst = false) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    if (releasesFirst) await dispatch(unassignSeatsAndRemoveFromCart({ skus }));
    const items = getEquivalentSeatsForDate(getState(), { skus, date });
    if (items.length > 0) {
      await dispatch(updateItemQuantityAction({ items }));
      pickChosenTicketTypes(api);
      const quantities = items.flatMap(
        ({ EquivalencyKey: key }) => skuQuantityByEquivalencyKeySelector(getState(), { key }) ?? [],
      );
      void dispatch(
        getSeatAssignment({ skus: quantities.map(({ ItemId, EquivalencyKey }) => ({ ItemId, EquivalencyKey })) }),
      );
    }
    return NOOP;
  };
