import { fetchErrorOf, STATE_COMPLETE, STATE_ERROR, STATE_PROCESSING } from '@/api/search.fetchStates';
import type { SeatingState, SeatRecord, TicketTypeRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import {
  type Action,
  type ActionOf,
  type ActionsOf,
  type FailedAction,
  handleActions,
  type PayloadAction,
  type PhaseHandlers,
  type StartedAction,
} from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { arrayDifference } from '@/core/util/arrayDifference';
import { arrayUnion } from '@/core/util/arrayUnion';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_RECORD } from '@/core/util/empty';
import { haveSameMembers } from '@/core/util/haveSameMembers';
import { isMatch } from '@/core/util/isMatch';
import { memoizeEach } from '@/core/util/memoizeEach';
import { mergeDeep } from '@/core/util/mergeDeep';
import type * as actions from './skuSeating.actions';
import { CONSTANTS } from './skuSeating.constants';
import { type SeatingStatus, STATE_INITIALIZED, STATE_SHIMMED } from './skuSeating.statuses';

export interface SkuSeatingState extends SeatingState {
  ui: {
    hoveredSeat: SeatRecord | null;
    hoveredTicketType: string | null;
    hoveredSkuId: Id | null;
    /** How the search for the best seats went, after the chosen ones could not be had. */
    fallbackStatus: SeatingStatus;
  };
  /** Laid over the members of the same names: seats chosen before the service holds them. */
  tempOverrides: {
    ticketTypes: Readonly<Record<string, Pick<TicketTypeRecord, 'assignedSeats' | 'status'>>>;
    seats: Readonly<Record<string, Pick<SeatRecord, 'locked' | 'available' | 'assignedTicketType'>>>;
    /** Null for a seat that is given up. */
    allAssignedSeats: Readonly<Record<string, string | null>>;
  };
  /** Requests under way, by their `meta`. A reset makes them stale. */
  requests?: readonly { meta: unknown; isStale?: boolean }[];
}

declare module '@/core/store/state' {
  interface BrowseState {
    skuSeating: SkuSeatingState;
  }
}

const noOverrides = { ticketTypes: EMPTY_RECORD, seats: EMPTY_RECORD, allAssignedSeats: EMPTY_RECORD };

const initialState: SkuSeatingState = {
  seatMapImageUrl: null,
  dateTimes: EMPTY_RECORD,
  ticketTypes: EMPTY_RECORD,
  seats: EMPTY_RECORD,
  allAssignedSeats: EMPTY_RECORD,
  seatSvgKeyMap: EMPTY_RECORD,
  ui: { hoveredSeat: null, hoveredTicketType: null, hoveredSkuId: null, fallbackStatus: STATE_INITIALIZED },
  tempOverrides: noOverrides,
};

const logger = createLogger('orbel-app-retail-travel.skuSeating.reducer');

const logged =
  <Received extends Action>(note: string, change: (state: SkuSeatingState, action: Received) => SkuSeatingState) =>
  (state: SkuSeatingState, action: Received): SkuSeatingState => {
    logger.log(note, state, action);
    return change(state, action);
  };

// Requests

/** Keeps a list of the requests under way. What began before a reset changes nothing any more: it is about another show. */
const request = <Received extends Action>({
  start,
  next,
  throw: fail,
}: Required<PhaseHandlers<SkuSeatingState, Received>>): PhaseHandlers<SkuSeatingState, Received> => {
  const unlessStale =
    <Ended extends Action>(handle: (state: SkuSeatingState, action: Ended) => SkuSeatingState) =>
    (state: SkuSeatingState, action: Ended): SkuSeatingState => {
      const { requests: held = [], ...rest } = state;
      const ended = held.find(({ meta }) => meta === action.meta);
      const requests = held.filter((each) => each !== ended);
      const settled = requests.length > 0 ? { ...rest, requests } : rest;
      return ended?.isStale ? settled : handle(settled, action);
    };
  return {
    start: (state, action) => ({
      ...start(state, action),
      requests: [...(state.requests ?? []), { meta: action.meta }],
    }),
    next: unlessStale(next),
    throw: unlessStale(fail),
  };
};

const reset = ({ requests }: SkuSeatingState): SkuSeatingState =>
  requests ? { ...initialState, requests: requests.map(({ meta }) => ({ meta, isStale: true })) } : initialState;

const withStatus = (
  state: SkuSeatingState,
  keys: readonly (string | undefined)[],
  status: SeatingStatus,
): SkuSeatingState => {
  const ticketTypes = { ...state.ticketTypes };
  for (const key of keys) if (key) ticketTypes[key] = { ...ticketTypes[key], status };
  return { ...state, ticketTypes };
};

type AssignmentAction = ActionOf<typeof actions.getSeatAssignment>;
type ReleaseAction = ActionOf<typeof actions.unassignSeats>;
type AvailabilityAction = ActionOf<typeof actions._getSeatAvailability>;

const keysWanted = ({ skus = [] }: AssignmentAction['meta'] = {}) => skus.map(({ EquivalencyKey }) => EquivalencyKey);
const keysReleased = ({ skus }: ReleaseAction['meta']) => skus.map(({ equivalencyKey }) => equivalencyKey);

const failed =
  <Meta>(note: string, keysIn: (meta: Meta) => (string | undefined)[]) =>
  (state: SkuSeatingState, action: FailedAction<Meta>): SkuSeatingState => {
    logger.error(note, state, action);
    return withStatus(state, keysIn(action.meta), fetchErrorOf(action.payload));
  };

// Responses

/** A ticket type that the response leaves out would otherwise seem to load for good. */
const received =
  <Meta>(keysIn: (meta: Meta) => (string | undefined)[]) =>
  (state: SkuSeatingState, { payload, meta }: PayloadAction<Partial<SeatingState>, Meta>): SkuSeatingState => {
    const merged = mergeNewResponse(state, payload);
    const { ticketTypes = EMPTY_RECORD } = payload;
    const missing = keysIn(meta).filter((key = '') => !ticketTypes[key]);
    if (missing.length === 0) return merged;
    return withStatus(merged, missing, Object.keys(ticketTypes).length > 0 ? STATE_COMPLETE : STATE_ERROR);
  };

/** Whatever a response does not change stays the same object: selectors and the saver then have nothing to do for it. */
const mergeNewResponse = (held: SkuSeatingState, payload: Partial<SeatingState>): SkuSeatingState => {
  const state = withoutLost(held, payload);
  return {
    ...state,
    ticketTypes: mergeEach(state.ticketTypes, payload.ticketTypes, mergeTicketType),
    seats: mergeEach(state.seats, payload.seats, seatMerger()),
    seatSvgKeyMap: mergeNews(state.seatSvgKeyMap, payload.seatSvgKeyMap),
    dateTimes: mergeNews(state.dateTimes, payload.dateTimes),
    allAssignedSeats: mergeNews(state.allAssignedSeats, payload.allAssignedSeats),
    seatMapImageUrl: payload.seatMapImageUrl || state.seatMapImageUrl,
    ui: {
      ...state.ui,
      fallbackStatus: state.ui.fallbackStatus === STATE_PROCESSING ? STATE_COMPLETE : STATE_INITIALIZED,
    },
  };
};

/** Seats that their ticket type holds no longer: the service has picked others, or their time has run out. */
const withoutLost = (state: SkuSeatingState, { ticketTypes }: Partial<SeatingState>): SkuSeatingState => {
  const lost = Object.entries(state.allAssignedSeats).flatMap(([id, key]) => {
    const { assignedSeats } = ticketTypes?.[key] ?? {};
    return assignedSeats && !assignedSeats.some((seatId) => String(seatId) === id) ? id : [];
  });
  return lost.length > 0 ? freed(state, lost) : state;
};

const mergeEach = <Entry>(
  held: Record<string, Entry>,
  received: Record<string, Entry> = {},
  merge: (held: Entry | undefined, received: Entry) => Entry,
): Record<string, Entry> => {
  let merged = held;
  for (const [key, entry] of Object.entries(received)) {
    const news = merge(held[key], entry);
    if (news === held[key]) continue;
    if (merged === held) merged = { ...held };
    merged[key] = news;
  }
  return merged;
};

/** The received record takes the other's place, but keeps the lists that have not changed. */
const mergeTicketType = (held: TicketTypeRecord | undefined, received: TicketTypeRecord): TicketTypeRecord => {
  const merged = {
    ...received,
    assignedSeats: keepList(held?.assignedSeats, received.assignedSeats),
    availableSeats: keepList(held?.availableSeats, received.availableSeats),
    unavailableSeats: keepList(held?.unavailableSeats, received.unavailableSeats),
    status: STATE_COMPLETE,
  };
  return held && deepEqual(held, merged) ? held : merged;
};

const keepList = (held: Id[] | undefined, received: Id[] | undefined): Id[] | undefined =>
  held && received && haveSameMembers(held, received) ? held : received;

/**
 * A field that the response leaves out keeps its value. The few combinations of ticket types that sell thousands of seats
 * are the same lists for all of them, so that selectors can memoize by these.
 */
const seatMerger = () => {
  const shared = memoizeEach(
    (ticketTypes: string[]) => ticketTypes,
    (ticketTypes) => ticketTypes.join('\n'),
  );
  return (held: SeatRecord | undefined, received: SeatRecord): SeatRecord => {
    const { ticketTypes: sold = [] } = held ?? {};
    const { ticketTypes: added = [] } = received;
    const ticketTypes = added.every((key) => sold.includes(key)) ? sold : shared(arrayUnion(sold, added));
    if (!held) return { ...received, ticketTypes };
    if (ticketTypes === sold && hasNoNews(held, received)) return held;
    return { ...held, ...received, ticketTypes, skuId: received.skuId ?? held.skuId };
  };
};

/** All fields of a seat but its ticket types are plain values. Comparing 3,000 of them must be quick. */
const hasNoNews = (held: Record<string, unknown>, received: Record<string, unknown>): boolean => {
  for (const name in received) if (received[name] !== held[name] && name !== 'ticketTypes') return false;
  return true;
};

const mergeNews = <Held extends object>(held: Held, received: Partial<Held> = {}): Held =>
  isMatch(held, received) ? held : mergeDeep(held, received);

// Seats given back

/** Frees the seats before the service has responded. They stay free when the request fails. */
const release = (state: SkuSeatingState, { meta }: StartedAction<ReleaseAction['meta']>): SkuSeatingState => {
  const ticketTypes = { ...state.ticketTypes };
  const released = meta.skus.flatMap(({ equivalencyKey = '', oldSeats }) => {
    const held = ticketTypes[equivalencyKey];
    const given = oldSeats?.length ? oldSeats : (held?.assignedSeats ?? []);
    ticketTypes[equivalencyKey] = {
      ...held,
      assignedSeats: arrayDifference(held?.assignedSeats, given),
      availableSeats: arrayUnion(held?.availableSeats, given),
      status: STATE_PROCESSING,
    };
    return given;
  });

  return { ...freed(state, released), ticketTypes };
};

const freed = (state: SkuSeatingState, ids: readonly Id[]): SkuSeatingState => {
  const seats = { ...state.seats };
  for (const id of ids) {
    const { lockExpireDate: _, assignedTicketType: __, ...seat } = seats[id] ?? {};
    seats[id] = { ...seat, locked: false, available: true };
  }
  return { ...state, seats, allAssignedSeats: without(state.allAssignedSeats, ids) };
};

const without = <Value>(record: Readonly<Record<string, Value>>, keys: readonly Id[]): Record<string, Value> => {
  const rest = { ...record };
  for (const key of keys) delete rest[key];
  return rest;
};

// Seats chosen before the service holds them

const recordOf = <Value>(ids: readonly Id[], value: Value): Record<string, Value> =>
  Object.fromEntries(ids.map((id) => [id, value]));

const setTemporarySeats = (
  state: SkuSeatingState,
  { payload: { equivalencyKey, oldSeats = [], newSeats = [] } }: ActionOf<typeof actions.setTemporarySeats>,
): SkuSeatingState => ({
  ...state,
  tempOverrides: mergeDeep(state.tempOverrides, {
    ticketTypes: { [equivalencyKey]: { assignedSeats: [...newSeats], status: STATE_SHIMMED } },
    seats: {
      ...recordOf(oldSeats, { locked: false, available: true, assignedTicketType: null }),
      ...recordOf(newSeats, { locked: true, available: false, assignedTicketType: equivalencyKey }),
    },
    allAssignedSeats: { ...recordOf(oldSeats, null), ...recordOf(newSeats, equivalencyKey) },
  }),
});

const unsetTemporarySeats = (
  state: SkuSeatingState,
  { payload: { equivalencyKey, oldSeats, newSeats } }: ActionOf<typeof actions.unsetTemporarySeats>,
): SkuSeatingState => {
  const { ticketTypes, seats, allAssignedSeats } = state.tempOverrides;
  const ids = arrayUnion(oldSeats, newSeats);
  return {
    ...state,
    tempOverrides: {
      ticketTypes: without(ticketTypes, [equivalencyKey]),
      seats: without(seats, ids),
      allAssignedSeats: without(allAssignedSeats, ids),
    },
  };
};

// What the shopper touches

const withUi = (state: SkuSeatingState, ui: Partial<SkuSeatingState['ui']>): SkuSeatingState => ({
  ...state,
  ui: { ...state.ui, ...ui },
});

/** A request that was under way when the app was closed will never get its response. */
const forgetRequests = ({ requests: _, ...state }: SkuSeatingState): SkuSeatingState => {
  const settled = (status?: string) => (status === STATE_PROCESSING ? STATE_INITIALIZED : status);
  const ticketTypes = Object.fromEntries(
    Object.entries(state.ticketTypes).map(([key, type]) => [key, { ...type, status: settled(type.status) }]),
  );
  const { fallbackStatus } = state.ui;
  return withUi(
    { ...state, ticketTypes },
    { fallbackStatus: fallbackStatus === STATE_PROCESSING ? STATE_INITIALIZED : fallbackStatus },
  );
};

/** The seats of a performance, and those that the shopper has chosen. */
export const skuSeatingReducer = handleActions<
  SkuSeatingState,
  ActionsOf<typeof actions> | Action<typeof STORAGE_LOAD>
>(
  {
    [CONSTANTS.RESET_SKU_SEATING]: { next: logged('reset skuSeating', reset) },

    [CONSTANTS.GET_SEAT_ASSIGNMENT]: request<AssignmentAction>({
      start: logged('started receiving assigned seats', (state, { meta }) =>
        withUi(withStatus(state, keysWanted(meta), STATE_PROCESSING), {
          fallbackStatus: meta.isFallback ? STATE_PROCESSING : STATE_INITIALIZED,
        }),
      ),
      next: logged('done receiving assigned seats', received(keysWanted)),
      throw: failed('error receiving assigned seats', keysWanted),
    }),
    [CONSTANTS.UNASSIGN_SEATS]: request({
      start: logged('started unassigning seats', release),
      next: logged('done unassigning seats', received(keysReleased)),
      throw: failed('error unassigning seats', keysReleased),
    }),
    [CONSTANTS.GET_SEAT_AVAILABILITY]: request<AvailabilityAction>({
      start: logged('started receiving seat availability', (state, { meta }) =>
        withStatus(state, keysWanted(meta), STATE_PROCESSING),
      ),
      next: logged('done receiving seat availability', received(keysWanted)),
      throw: failed('error receiving seat availability', keysWanted),
    }),

    [CONSTANTS.SET_TEMPORARY_SEATS]: logged('setting temporary seats', setTemporarySeats),
    [CONSTANTS.UNSET_TEMPORARY_SEATS]: logged('unsetting temporary seats', unsetTemporarySeats),
    [CONSTANTS.RESET_TEMPORARY_SEATS]: logged('resetting temporary seats', (state) => ({
      ...state,
      tempOverrides: noOverrides,
    })),

    [CONSTANTS.SEAT_MOUSE_ENTER]: {
      next: logged('seat was hovered', (state, { payload }) => withUi(state, { hoveredSeat: payload })),
    },
    [CONSTANTS.SEAT_MOUSE_LEAVE]: {
      next: logged('seat was blurred', (state) => withUi(state, { hoveredSeat: null })),
    },
    [CONSTANTS.TICKET_TYPE_ENTER]: {
      next: logged('ticket type was hovered', (state, { payload: { ticketType, skuId } }) =>
        withUi(state, { hoveredTicketType: ticketType ?? null, hoveredSkuId: skuId ?? null }),
      ),
    },
    [CONSTANTS.TICKET_TYPE_LEAVE]: {
      next: logged('ticket type was blurred', (state) =>
        withUi(state, { hoveredTicketType: null, hoveredSkuId: null }),
      ),
    },

    [STORAGE_LOAD]: forgetRequests,
  },
  initialState,
);
