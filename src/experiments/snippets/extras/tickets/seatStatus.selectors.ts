import { STATE_COMPLETE, STATE_PROCESSING } from '@/api/search.fetchStates';
import type { SeatRecord, TicketTypeRecord } from '@/api/types/seats';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import {
  getAssignedSeatIdsByTicketType,
  getSeatsByIds,
  getTicketTypes,
  type OfTicketType,
  ticketTypeByEquivalencyKey,
  ticketTypeSeatingStatus,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import { STATE_SHIMMED } from '@/shop/tickets/skuSeating/skuSeating.statuses';

/*
 * How the seat requests of each ticket type went, and which seats it has.
 */

export const getTicketTypeKeys = createSelector([getTicketTypes], (ticketTypes) => Object.keys(ticketTypes));

const isSettled = (status?: string): boolean => status !== STATE_PROCESSING && status !== STATE_SHIMMED;

export const areTicketTypesReady = (state: AppState): boolean => isSettled(ticketTypeSeatingStatus(state));

const statusOf = (state: AppState, props: OfTicketType) => ticketTypeByEquivalencyKey(state, props).status;

export const isTicketTypeLoadingByEquivalencyKeyFactory = () => (state: AppState, props: OfTicketType) =>
  statusOf(state, props) === STATE_PROCESSING;
export const isTicketTypeReady = (state: AppState, props: OfTicketType): boolean => isSettled(statusOf(state, props));

/** Whether the service looks for the best seats because it could not hold the chosen ones. */
export const isFetchingFallback = (state: AppState): boolean =>
  state.browse.skuSeating.ui.fallbackStatus === STATE_PROCESSING;
export const isFallbackFetched = (state: AppState): boolean =>
  state.browse.skuSeating.ui.fallbackStatus === STATE_COMPLETE;

// Errors

const lockErrors: Readonly<Record<string, string>> = {
  140: 'One or more of the seats you selected are no longer available.',
  141: 'One or more of the seats you selected could not be locked.',
  142: 'One or more of the seats you selected are split seats.',
};

export const getTicketTypeErrorMap = createSelector(
  [getTicketTypes],
  (ticketTypes): Readonly<Record<string, TicketTypeRecord['errors']>> =>
    Object.fromEntries(Object.entries(ticketTypes).map(([key, { errors }]) => [key, errors])),
);

export const getTicketTypesWithErrors = createSelector([getTicketTypeErrorMap], (errorsByKey) =>
  Object.keys(errorsByKey).filter((key) => Array.isArray(errorsByKey[key])),
);

export const getAllUniqueErrorMessages = createSelector([getTicketTypeErrorMap], (errorsByKey): readonly string[] => {
  const errors = Object.values(errorsByKey).flatMap((held) => (Array.isArray(held) ? held : []));
  const texts = errors.map(
    ({ '@Code': code = '' }) => lockErrors[code] ?? 'There was an issue locking the selected seats',
  );
  return [...new Set(texts)];
});

export const errorsExist = (state: AppState): boolean => getAllUniqueErrorMessages(state).length > 0;

export const getErrorsByTicketTypeFactory = () => (state: AppState, props: OfTicketType) =>
  ticketTypeByEquivalencyKey(state, props).errors;

export const hasAssignedSeatingErrors = createSelector([getTicketTypeErrorMap], (errorsByKey) =>
  Object.values(errorsByKey).some(Boolean),
);

// Seats of a ticket type

export const getAssignedSeatsByTicketType = (state: AppState, props: OfTicketType): readonly SeatRecord[] =>
  getSeatsByIds(state)(getAssignedSeatIdsByTicketType(state, props));

export const getAvailableSeatsByTicketType = (state: AppState, props: OfTicketType): readonly SeatRecord[] =>
  getSeatsByIds(state)(ticketTypeByEquivalencyKey(state, props).availableSeats ?? EMPTY_LIST);

export const getLockedAssignedSeatsByTicketTypeFactory = () =>
  createSelector([getAssignedSeatsByTicketType], (seats) => seats.filter(({ locked }) => locked));

export const ticketTypeHasAssignedSeatsFactory = () => (state: AppState, props: OfTicketType) =>
  getAssignedSeatIdsByTicketType(state, props).length > 0;
