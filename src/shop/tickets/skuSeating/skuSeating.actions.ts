import {
  getSeatAssignment as requestAssignment,
  getSeatAvailability as requestAvailability,
  unassignSeats as requestRelease,
} from '@/api/dromethApi';
import type { SeatingState, SeatRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { createAction, createActionThunk, type Dispatch, type StoreApi } from '@/core/actionKit';
import { delay } from '@/core/util/timing';
import { getUnselectedAvailableAndHasAssignedSupportSkus } from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { clearSkuQuantities } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { CONSTANTS } from './skuSeating.constants';

/** A ticket type for which the service shall hold these seats, or the best that are free. */
export interface SeatsWanted {
  ItemId?: string;
  EquivalencyKey?: string;
  SeatId?: readonly Id[];
}

/** A ticket type that gives these seats back, or all that it holds. */
export interface SeatsReleased {
  itemId?: string;
  equivalencyKey?: string;
  oldSeats?: readonly Id[];
}

/** Seats that a ticket type shows as its own before the service holds them. */
export interface TemporarySeats {
  equivalencyKey: string;
  oldSeats?: readonly Id[];
  newSeats?: readonly Id[];
}

// Requests

let lastResponse: Promise<unknown> = Promise.resolve();

/**
 * Seat requests go out one after another: the service lists all seats of a ticket type as they are when it responds, so
 * the late response to a release would take away the seats that were assigned meanwhile.
 */
const inTurn =
  <Request extends { skus?: readonly unknown[] }>(
    request: (wanted: Request) => Promise<SeatingState> | Partial<SeatingState>,
  ) =>
  (wanted: Request): Promise<Partial<SeatingState>> | Partial<SeatingState> => {
    if (!wanted.skus?.length) return request(wanted);
    const response = lastResponse.then(() => request(wanted));
    lastResponse = response.catch(() => undefined);
    return response;
  };

/** Resolves once the store knows the responses to all requests so far. */
export const seatsSettled = async (): Promise<void> => {
  await lastResponse;
  await delay(0);
};

/** `isFallback` marks the search for the best seats after the chosen ones could not be had. */
export const getSeatAssignment = createAction(
  CONSTANTS.GET_SEAT_ASSIGNMENT,
  inTurn((wanted: { skus?: readonly SeatsWanted[]; isFallback?: boolean }) => requestAssignment(wanted)),
  (wanted) => wanted,
);

export const unassignSeats = createAction(
  CONSTANTS.UNASSIGN_SEATS,
  inTurn((released: { skus: readonly SeatsReleased[] }) => requestRelease(released)),
  (released) => released,
);

export const _getSeatAvailability = createActionThunk(
  CONSTANTS.GET_SEAT_AVAILABILITY,
  inTurn((wanted: { skus?: readonly SeatsWanted[] }) => requestAvailability(wanted)),
  (wanted) => wanted,
);

/** By default for the ticket types that are left at the chosen time. */
export const getSeatAvailability =
  ({ skus }: { skus?: readonly SeatsWanted[] } = {}) =>
  ({ getState }: StoreApi) =>
    _getSeatAvailability({ skus: skus ?? getUnselectedAvailableAndHasAssignedSupportSkus(getState()) });

// Choices

export const resetSkuSeating = createAction(CONSTANTS.RESET_SKU_SEATING);

export const clearQuantitiesAndResetSeating = (dispatch: Dispatch): void => {
  dispatch(clearSkuQuantities());
  dispatch(resetSkuSeating());
};

export const setTemporarySeats = createAction(CONSTANTS.SET_TEMPORARY_SEATS, (seats: TemporarySeats) => seats);
export const unsetTemporarySeats = createAction(CONSTANTS.UNSET_TEMPORARY_SEATS, (seats: TemporarySeats) => seats);
export const resetTemporarySeats = createAction(CONSTANTS.RESET_TEMPORARY_SEATS);

// What the shopper touches

export const seatMouseEnter = createAction(CONSTANTS.SEAT_MOUSE_ENTER, (seat: SeatRecord) => seat);
export const seatMouseLeave = createAction(CONSTANTS.SEAT_MOUSE_LEAVE);
export const ticketTypeMouseEnter = createAction(
  CONSTANTS.TICKET_TYPE_ENTER,
  (payload: { ticketType?: string; skuId?: Id }) => payload,
);
export const ticketTypeMouseLeave = createAction(CONSTANTS.TICKET_TYPE_LEAVE);
