import type { SeatRecord, TicketTypeRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import type { Action, StoreApi } from '@/core/actionKit';
import { hasPast, orbelDateFromServerString } from '@/core/dates';
import type { Instrumentation } from '@/core/instrumentation';
import type { AppState } from '@/core/store/state';
import { toggleOff, toggleOn } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSeatConfirmInterstitial, toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { push } from '@/core/webPage/routerActions';
import { encodeProductName } from '@/shop/search/requestSearchResults/search.text';
import { getSkuByEquivalencyKey } from '@/shop/tickets/productSkus/availableSkus.selectors';
import {
  clearSkuQuantities,
  selectQuantity,
  selectTicketType,
  updateItemQuantityAction,
} from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import {
  getSelectedQuantity,
  getSelectedTicketType,
  getSingleSelectedSkuEquivalencyKey,
  skuQuantityByEquivalencyKeySelector,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import {
  bestFitTicketTypeOfSeatFactory,
  getBestFitSkuOnQuantityChange,
  getSeatBlockWithBestFit,
} from '@/shop/tickets/skuSeating/bestFit.selectors';
import { getHoveredTicketInfo, getSeatBlock } from '@/shop/tickets/skuSeating/seatChoice.selectors';
import {
  areSeatsMissing,
  areTicketTypesLoading,
  getAssignedSeatIdsByTicketType,
  getSeatsByIds,
  hasAssignedSeats,
  isTicketTypeShimmed,
  minLockDate,
  ticketTypeByEquivalencyKey,
  ticketTypeKeysWithAssignedSeats,
  ticketTypesWithAssignedSeats,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import {
  getSeatAssignment,
  getSeatAvailability,
  resetTemporarySeats,
  seatsSettled,
  setTemporarySeats,
  unsetTemporarySeats,
} from '@/shop/tickets/skuSeating/skuSeating.actions';
import { idsOf } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { trackSelectSeats } from '@/shop/tickets/skuSeating/skuSeating.tracking';
import { findShortage } from './findShortage';
import { handleUnassignSeats, removeReleasedItems, unassignSeatsAndRemoveFromCart } from './releaseSeats';
import { addToCart_goToCart, createCart_goToBilling, handleSeatAssignment, type PurchaseOptions } from './seatsToCart';
import { setSkuFormCartErrorDefinitions } from './skuForm.errors';

/*
 * What the shopper does on the seat screen. Chosen seats are shown at once; the service holds them when the shopper goes on
 * to the cart or to billing.
 */

const bestFitOfSeat = bestFitTicketTypeOfSeatFactory();

const heldSeats = (state: AppState): readonly Id[] =>
  ticketTypesWithAssignedSeats(state)[0]?.assignedSeats ?? EMPTY_LIST;

export const includesAll = (ids: readonly Id[], others: readonly Id[]): boolean =>
  others.every((id) => ids.includes(id));

/** Shows other seats as chosen and gives the held ones back, unless these are among them. Tells whether it did. */
const chooseSeats = (api: StoreApi, equivalencyKey: string, newSeats: readonly Id[]): boolean => {
  const oldSeats = heldSeats(api.getState());
  const lockEnd = minLockDate(api.getState());
  const isHeld = !lockEnd || !hasPast(lockEnd);
  if (isHeld && oldSeats.length > 0 && includesAll(newSeats, oldSeats)) return false;
  api.dispatch(resetTemporarySeats());
  handleUnassignSeats(api);
  api.dispatch(setTemporarySeats({ equivalencyKey, oldSeats, newSeats }));
  return true;
};

const trackChoice = (
  state: AppState,
  choice: { i13n?: Instrumentation; productName?: string; newSeats: readonly SeatRecord[] },
): void => trackSelectSeats({ ...choice, oldSeats: getSeatsByIds(state)(heldSeats(state)) });

/** Makes a ticket type the only chosen one. */
export const replaceQuantity = (
  { dispatch }: StoreApi,
  item: { ItemId?: string; EquivalencyKey: string; Quantity: number },
): Promise<Action> => {
  dispatch(clearSkuQuantities());
  return dispatch(updateItemQuantityAction({ items: [item] }));
};

/**
 * Makes a ticket type the only chosen one, in the number that the shopper has chosen. When the service has fewer, it
 * gives what ends the flow.
 */
export const takeSelectedQuantity = async (api: StoreApi, item: { ItemId?: string; EquivalencyKey: string }) => {
  const qty = getSelectedQuantity(api.getState());
  const sku = getSkuByEquivalencyKey(api.getState(), { equivalencyKey: item.EquivalencyKey });
  await replaceQuantity(api, { ...item, Quantity: qty });
  return sku && findShortage(api, [{ sku, qty }]);
};

/** Has the service hold these seats for a chosen ticket type. Without a quantity from the service it can't. */
export const holdSeats = async (
  { dispatch, getState }: StoreApi,
  key: string,
  { SeatId, isFallback }: { SeatId?: readonly Id[]; isFallback?: boolean } = {},
) => {
  const { ItemId } = skuQuantityByEquivalencyKeySelector(getState(), { key }) ?? {};
  return ItemId && dispatch(getSeatAssignment({ skus: [{ ItemId, EquivalencyKey: key, SeatId }], isFallback }));
};

// A tap on the map

export interface SeatTap {
  i13n?: Instrumentation;
  seat: SeatRecord;
}

type Flow = (api: StoreApi) => Action;

/** The chosen ticket type whose seats a tap on this one moves; none when it could be several. */
export const ticketTypeToMove = (
  state: AppState,
  { ticketTypes = [] }: SeatRecord,
  getDefaultKey = getSingleSelectedSkuEquivalencyKey,
): string | undefined => {
  const holding = ticketTypeKeysWithAssignedSeats(state).filter((key) => ticketTypes.includes(key));
  const [key = getDefaultKey(state), ...others] = holding;
  return others.length === 0 ? key : undefined;
};

/** A seat of a chosen ticket type: its seats move there. */
export const handleSelectedTicketTypeSeatClick =
  ({ i13n, seat }: SeatTap, getBlock = getSeatBlock, getDefaultKey = getSingleSelectedSkuEquivalencyKey): Flow =>
  ({ dispatch, getState }) => {
    const noop = { type: 'handleSelectedTicketTypeSeatClick_NOOP' };
    const state = getState();
    const equivalencyKey = ticketTypeToMove(state, seat, getDefaultKey);
    if (!equivalencyKey) return noop;

    const block = getBlock(state);
    const newSeats = idsOf(block);
    const { itemId, itemInfo, assignedSeats: oldSeats = EMPTY_LIST } = getHoveredTicketInfo(state);
    if (includesAll(oldSeats, newSeats)) return noop;
    if (hasAssignedSeats(state) && !isTicketTypeShimmed(state, { key: equivalencyKey })) {
      void dispatch(unassignSeatsAndRemoveFromCart({ skus: [{ itemId, equivalencyKey, oldSeats }] }));
    }
    dispatch(unsetTemporarySeats({ equivalencyKey, oldSeats, newSeats }));
    dispatch(setTemporarySeats({ equivalencyKey, oldSeats, newSeats }));
    const { productName } = itemInfo ?? {};
    trackSelectSeats({ i13n, productName, oldSeats: getSeatsByIds(state)(oldSeats), newSeats: block });
    return { type: 'handleSelectedTicketTypeSeatClick' };
  };

/**
 * The seats around the touched one are chosen, as the ticket type that fits best. Call it between `seatMouseEnter` and
 * `seatMouseLeave`.
 */
export const seatSelect =
  (
    { i13n, seat, isSeatInSelectedTicketType }: SeatTap & { isSeatInSelectedTicketType?: boolean },
    handleSelectedTicketType: (tap: SeatTap) => Flow = handleSelectedTicketTypeSeatClick,
  ): Flow =>
  (api) => {
    if (isSeatInSelectedTicketType) return handleSelectedTicketType({ i13n, seat })(api);
    const state = api.getState();
    if (seat.seatId === undefined || areTicketTypesLoading(state)) return { type: 'seatSelect_NOOP' };

    api.dispatch(toggleOn(toggleSeatConfirmInterstitial));
    try {
      const key = bestFitOfSeat(state, seat);
      const block = getSeatBlockWithBestFit(state);
      const { itemId, itemInfo } = ticketTypeByEquivalencyKey(state, { key });
      // A seat that is taken or stands alone changes nothing.
      if (key && block.length > 0 && chooseSeats(api, key, idsOf(block))) {
        void replaceQuantity(api, { ItemId: itemId, EquivalencyKey: key, Quantity: block.length });
      }
      trackChoice(state, { i13n, productName: itemInfo?.productName, newSeats: block });
      return { type: 'seatSelect' };
    } finally {
      api.dispatch(toggleOff(toggleSeatConfirmInterstitial));
    }
  };

// A row of the list

/** Runs without a pause until the seats are shown as chosen: the panel that opens beside it needs them at once. */
export const seatSelectAndContinueToConfirm =
  ({ i13n, seats }: { i13n?: Instrumentation; seats: readonly SeatRecord[] }): Flow =>
  (api) => {
    const { dispatch, getState } = api;
    const state = getState();
    const { seatId } = seats[0] ?? {};
    const key = seatId !== undefined && !areTicketTypesLoading(state) ? bestFitOfSeat(state, { seatId }) : undefined;
    if (!key) return { type: 'seatSelectAndContinueToConfirm_NOOP' };

    dispatch(toggleOn(toggleSeatConfirmInterstitial));
    try {
      const { itemId, itemInfo } = ticketTypeByEquivalencyKey(state, { key });
      chooseSeats(api, key, idsOf(seats));
      if (key !== getSingleSelectedSkuEquivalencyKey(state)) {
        void replaceQuantity(api, { ItemId: itemId, EquivalencyKey: key, Quantity: seats.length });
      }
      trackChoice(state, { i13n, productName: itemInfo?.productName, newSeats: seats });
      return push({ name: 'showSeatSelectionConfirm', params: seatRouteParams(itemInfo) });
    } finally {
      dispatch(toggleOff(toggleSeatConfirmInterstitial));
    }
  };

/** The parameters of the routes on which seats are chosen. */
export const seatRouteParams = ({ productId, productName, eventDate }: TicketTypeRecord['itemInfo'] = {}) => ({
  productID: productId,
  productName: encodeProductName(productName),
  dateTime: eventDate && orbelDateFromServerString(eventDate).toUrl(true),
});

// The number of tickets

/**
 * The cheapest ticket type with so many seats is chosen, and the service holds its best ones: unless the shopper has left
 * before their turn comes.
 */
export const selectItemQuantity =
  ({ quantity, isWanted = () => true }: { quantity: number; i13n?: Instrumentation; isWanted?: () => boolean }) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    dispatch(toggleOff(toggleTicketQuantitySelection));
    dispatch(selectQuantity({ quantity }));
    handleUnassignSeats(api);
    dispatch(clearSkuQuantities());
    if (getSelectedTicketType(getState())) dispatch(selectTicketType({}));

    const { '@ItemId': ItemId, '@EquivalencyKey': EquivalencyKey } = getBestFitSkuOnQuantityChange(getState()) ?? {};
    if (EquivalencyKey) {
      await dispatch(updateItemQuantityAction({ items: [{ ItemId, EquivalencyKey, Quantity: quantity }] }));
      // Whoever comes back is asked for the number before the service has told which seats it holds from the first visit.
      await seatsSettled();
      if (isWanted()) handleUnassignSeats(api);
      if (isWanted()) await handleSeatAssignment(api);
    }
    if (isWanted() && areSeatsMissing(getState())) await dispatch(loadMissingSeats(isWanted));
    return isWanted() ? resetTemporarySeats() : { type: 'selectItemQuantity_NOOP' };
  };

/** Loads what a failed request has left out. Seats that turn out to be held from an earlier visit are given back. */
export const loadMissingSeats =
  (isWanted = () => true) =>
  async (api: StoreApi) => {
    const chosenKeys = ticketTypeKeysWithAssignedSeats(api.getState());
    await api.dispatch(getSeatAvailability());
    if (isWanted()) handleUnassignSeats(api, chosenKeys);
    return { type: 'loadMissingSeats' };
  };

// To the cart and to billing

/**
 * Has the service hold the chosen seats, in the chosen number, and buys them. Without them the shopper stays where the
 * seats were to be confirmed.
 */
export const seatSelectAndContinueToCartOrBilling =
  (options: PurchaseOptions = {}) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    const refused = { type: `seatSelectAndContinueTo${options.cartRouteName ? 'Cart' : 'Billing'}` };
    const state = getState();
    const [key] = ticketTypeKeysWithAssignedSeats(state);
    if (!key) return refused;
    // Seats that the shopper has paid for without knowing it would only seem to be taken.
    if (state.cart.unconfirmedBooking && !(await removeReleasedItems(api))) return setSkuFormCartErrorDefinitions(api);

    const { itemId, assignedSeats: SeatId = EMPTY_LIST } = ticketTypeByEquivalencyKey(state, { key });
    dispatch(toggleOn(toggleSeatConfirmInterstitial));
    try {
      // The panel can have been open until sales ended.
      const shortage = await takeSelectedQuantity(api, { ItemId: itemId, EquivalencyKey: key });
      if (shortage) return shortage;
      await holdSeats(api, key, { SeatId });
      dispatch(resetTemporarySeats());
    } finally {
      dispatch(toggleOff(toggleSeatConfirmInterstitial));
    }
    // The service may go on holding other seats when it refuses these.
    const held = getAssignedSeatIdsByTicketType(getState(), { key });
    if (!includesAll(held, SeatId)) return refused;
    return options.cartRouteName ? addToCart_goToCart({ ...options, isAll: true }) : createCart_goToBilling(options);
  };
