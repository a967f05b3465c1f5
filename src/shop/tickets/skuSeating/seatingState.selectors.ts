import { STATE_ERROR, STATE_NETWORK_ERROR, STATE_PROCESSING } from '@/api/search.fetchStates';
import type { SeatRecord, TicketTypeRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { endOnPhoneClock, type OrbelDate } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { mergeDeep } from '@/core/util/mergeDeep';
import type { SkuSeatingState } from './skuSeating.reducer';
import { type SeatingStatus, STATE_SHIMMED, statusPriority } from './skuSeating.statuses';

/*
 * Ticket types with their seats. Seats that the shopper has just chosen count as held, though the service doesn't hold
 * them yet.
 */

export interface OfTicketType {
  /** An equivalency key. */
  key?: string;
}

export interface OfSeat {
  seatId?: Id;
}

const getSeating = (state: AppState): SkuSeatingState => state.browse.skuSeating;
const getOverrides = (state: AppState) => getSeating(state).tempOverrides;

/** Without the choices that the service doesn't know yet. */
export const getStoredSeats = (state: AppState): Readonly<Record<string, SeatRecord>> => getSeating(state).seats;

/** Gives back the lower record itself when nothing lies over it. */
const overlay = <Under extends object>(under: Under, over: object): Under =>
  Object.keys(over).length === 0 ? under : mergeDeep(under, over);

export const seatMapImageUrlSelector = (state: AppState) => getSeating(state).seatMapImageUrl;

// Ticket types

export const getTicketTypes = createSelector(
  [(state: AppState) => getSeating(state).ticketTypes, (state: AppState) => getOverrides(state).ticketTypes],
  (ticketTypes, chosen): Readonly<Record<string, TicketTypeRecord>> => overlay(ticketTypes, chosen),
);

export const ticketTypeByEquivalencyKey = (state: AppState, { key = '' }: OfTicketType): TicketTypeRecord =>
  getTicketTypes(state)[key] ?? EMPTY_RECORD;

/** The most urgent status that any ticket type has. */
export const ticketTypeSeatingStatus = createSelector([getTicketTypes], (ticketTypes): SeatingStatus | undefined => {
  const statuses = new Set(Object.values(ticketTypes).map(({ status }) => status));
  return statusPriority.find((status) => statuses.has(status));
});

export const areTicketTypesLoading = (state: AppState): boolean => ticketTypeSeatingStatus(state) === STATE_PROCESSING;
export const areTicketTypesShimmed = (state: AppState): boolean => ticketTypeSeatingStatus(state) === STATE_SHIMMED;
export const isTicketTypeShimmed = (state: AppState, props: OfTicketType): boolean =>
  ticketTypeByEquivalencyKey(state, props).status === STATE_SHIMMED;

export const areSeatsRequested = (state: AppState): boolean => getSeating(state).requests !== undefined;

const hasFailed = (status?: string): boolean => status === STATE_ERROR || status === STATE_NETWORK_ERROR;

/** The seats of the performance have not loaded. */
export const hasSeatingFailed = (state: AppState): boolean =>
  hasFailed(ticketTypeSeatingStatus(state)) && Object.keys(getStoredSeats(state)).length === 0;

/** Of some ticket types they have not. Their seats and prices are then missing beside those of the others. */
export const areSeatsMissing = createSelector([getTicketTypes], (ticketTypes) =>
  Object.values(ticketTypes).some(({ status, availableSeats }) => hasFailed(status) && !availableSeats),
);

// Seats

/** Every seat by its id. To build this record of 3,000 takes a phone half a frame, so look single seats up by their ids. */
export const getSeats = createSelector([getStoredSeats, (state: AppState) => getOverrides(state).seats], overlay);

const getSeatLookup = createSelector(
  [getStoredSeats, (state: AppState) => getOverrides(state).seats],
  (seats, chosen) => {
    const withChoice = memoizeEach((id: Id): SeatRecord => ({ ...seats[id], ...chosen[id] }));
    return (id: Id): SeatRecord | undefined => (chosen[id] ? withChoice(id) : seats[id]);
  },
);

export const getSeatById = (state: AppState, { seatId = '' }: OfSeat): SeatRecord =>
  getSeatLookup(state)(seatId) ?? EMPTY_RECORD;

/** The records to a list of ids: the same list as long as the seats and the ids are the same. */
export const getSeatsByIds = createSelector([getSeatLookup], (seatOf) =>
  memoizeEach((ids: readonly Id[]): readonly SeatRecord[] => ids.flatMap((id) => seatOf(id) ?? [])),
);

// Seats of a ticket type

export const getAssignedSeatIdsByTicketType = (state: AppState, props: OfTicketType): readonly Id[] =>
  ticketTypeByEquivalencyKey(state, props).assignedSeats ?? EMPTY_LIST;

export const hasSeatAvailability = createSelector([getTicketTypes], (ticketTypes) =>
  Object.values(ticketTypes).some(({ availableSeats = [] }) => availableSeats.length > 0),
);

// Held seats

const holdsSeats = ({ assignedSeats = [] }: TicketTypeRecord): boolean => assignedSeats.length > 0;

export const ticketTypeKeysWithAssignedSeats = createSelector([getTicketTypes], (ticketTypes) =>
  Object.entries(ticketTypes).flatMap(([key, ticketType]) => (holdsSeats(ticketType) ? key : [])),
);

export const ticketTypesWithAssignedSeats = createSelector([getTicketTypes], (ticketTypes) =>
  Object.values(ticketTypes).filter(holdsSeats),
);

export const hasAssignedSeats = (state: AppState): boolean => ticketTypesWithAssignedSeats(state).length > 0;

export const ticketTypeWithAssignedSeatsByEquivalencyKey = (
  state: AppState,
  { key }: OfTicketType,
): TicketTypeRecord | undefined =>
  ticketTypesWithAssignedSeats(state).find(({ equivalencyKey }) => equivalencyKey === key);

/** The ticket type that holds each seat. What the service holds comes before the shopper's choices. */
export const combinedAllAssignedSeats = createSelector(
  [(state: AppState) => getOverrides(state).allAssignedSeats, (state: AppState) => getSeating(state).allAssignedSeats],
  (chosen, held): Readonly<Record<string, string | null>> => overlay(chosen, held),
);

export const getAllAssignedSeatsInfo = createSelector(
  [combinedAllAssignedSeats, getSeatLookup],
  (holders, seatOf): readonly SeatRecord[] =>
    Object.entries(holders).flatMap(([id, ticketType]) => (ticketType ? (seatOf(id) ?? []) : [])),
);

/** When the first lock of a held seat ends. */
export const minLockDate = createSelector([getAllAssignedSeatsInfo], (seats): OrbelDate | undefined => {
  const [first] = seats.flatMap(({ lockExpireDate }) => lockExpireDate ?? []).sort();
  return first === undefined ? undefined : endOnPhoneClock(first);
});
