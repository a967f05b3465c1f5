import type { SeatingState } from '@/api/types/seats';
import { type Action, phases } from '@/core/actionKit';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { resetSkuSeating, setTemporarySeats, unsetTemporarySeats } from './skuSeating.actions';
import { CONSTANTS } from './skuSeating.constants';
import { skuSeatingReducer, type SkuSeatingState } from './skuSeating.reducer';

const after = (state: SkuSeatingState, ...actions: Action[]) => actions.reduce(skuSeatingReducer, state);
const initial = skuSeatingReducer(undefined, { type: 'START' });

const availability = (...keys: string[]): Action => ({
  type: CONSTANTS.GET_SEAT_AVAILABILITY,
  meta: { skus: keys.map((EquivalencyKey) => ({ EquivalencyKey })) },
});
const release = (equivalencyKey: string, oldSeats?: number[]): Action => ({
  type: CONSTANTS.UNASSIGN_SEATS,
  meta: { skus: [{ equivalencyKey, oldSeats }] },
});

const lockExpireDate = '2027-03-05T18:15:00';
/** K holds 3 and 4, and could have 5; L could have 5 too. */
const response = (): SeatingState => ({
  dateTimes: { '20270305-1930': ['K', 'L'] },
  ticketTypes: {
    K: { equivalencyKey: 'K', assignedSeats: [3, 4], availableSeats: [5], errors: [{ '@Code': '140' }] },
    L: { equivalencyKey: 'L', assignedSeats: [], availableSeats: [5] },
  },
  seats: {
    3: { seatId: 3, locked: true, available: false, assignedTicketType: 'K', ticketTypes: ['K'], lockExpireDate },
    4: { seatId: 4, locked: true, available: false, assignedTicketType: 'K', ticketTypes: ['K'], lockExpireDate },
    5: { seatId: 5, locked: false, available: true, ticketTypes: ['K', 'L'] },
  },
  seatSvgKeyMap: { 'A-B-3': 3, 'A-B-4': 4, 'A-B-5': 5 },
  allAssignedSeats: { 3: 'K', 4: 'K' },
  seatMapImageUrl: '/house.svg',
});
const loaded = after(initial, phases.next(availability('K', 'L'), response()));

test('a response that brings nothing new leaves every part of the state as it is', () => {
  const { ui: _, ...parts } = after(loaded, phases.next(availability('K', 'L'), response()));
  for (const [name, part] of Object.entries(parts))
    expect([name, Object.is(part, new Map(Object.entries(loaded)).get(name))]).toEqual([name, true]);
});

test('a response replaces its ticket types, and adds to the seats what it tells of them', () => {
  const seats = {
    4: { seatId: 4, available: true, ticketTypes: ['M'] },
    5: { ...response().seats[5], ticketTypes: ['L'] },
  };
  const ticketTypes = { K: { equivalencyKey: 'K', assignedSeats: [3] } };
  const state = after(loaded, phases.next(availability('K'), { seats, ticketTypes }));
  expect(state.ticketTypes).toEqual({ ...loaded.ticketTypes, K: { ...ticketTypes.K, status: 'complete' } });
  // K holds it no longer.
  expect(state.allAssignedSeats).toEqual({ 3: 'K' });
  expect(state.seats[4]).toEqual({ seatId: 4, locked: false, available: true, ticketTypes: ['K', 'M'] });
  expect(state.seats[5]).toBe(loaded.seats[5]);
});

test.each([
  ['some of its seats', [4], [3]],
  ['all of its seats', undefined, []],
])('a ticket type gives back %s at once', (_, given, kept) => {
  const state = after(loaded, phases.start(release('K', given)));
  expect(state.ticketTypes.K).toMatchObject({ assignedSeats: kept, status: 'processing' });
  expect(state.ticketTypes.K?.availableSeats).toContain(4);
  expect(Object.keys(state.allAssignedSeats).map(Number)).toEqual(kept);
  expect(state.seats[4]).toEqual({ seatId: 4, locked: false, available: true, ticketTypes: ['K'] });
});

test('chosen seats lie over the others until they are taken back', () => {
  const choice = { equivalencyKey: 'K', oldSeats: [1, 2], newSeats: [2, 3] };
  const chosen = { locked: true, available: false, assignedTicketType: 'K' };
  const state = after(initial, setTemporarySeats(choice));
  expect(state.tempOverrides).toEqual({
    ticketTypes: { K: { assignedSeats: [2, 3], status: 'shimmed' } },
    seats: { 1: { locked: false, available: true, assignedTicketType: null }, 2: chosen, 3: chosen },
    allAssignedSeats: { 1: null, 2: 'K', 3: 'K' },
  });
  const nothing = { ticketTypes: {}, seats: {}, allAssignedSeats: {} };
  expect(after(state, unsetTemporarySeats(choice)).tempOverrides).toEqual(nothing);
});

test.each([
  ['Error: Failed to fetch', 'networkError'],
  [undefined, 'error'],
])('a request that fails with "%s" leaves its ticket types with "%s"', (message, status) => {
  const state = after(loaded, phases.throw(release('K'), { message }));
  expect(state).toEqual({ ...loaded, ticketTypes: { ...loaded.ticketTypes, K: { ...loaded.ticketTypes.K, status } } });
});

test.each([
  ['any', {}, 'error'],
  ['this one', { ticketTypes: { L: { equivalencyKey: 'L' } } }, 'complete'],
])('a ticket type does not load for good when the response lacks %s', (_, payload, status) => {
  const request = availability('K', 'L');
  expect(after(initial, phases.start(request), phases.next(request, payload)).ticketTypes.K?.status).toBe(status);
});

test.each([
  ['response', (request: Action) => phases.next(request, response())],
  ['failure', (request: Action) => phases.throw(request, new Error('Failed to fetch'))],
])('a %s to what was requested before a reset changes nothing', (_, end) => {
  const [early, late] = [availability('K'), availability('K')];
  const state = after(initial, phases.start(early), resetSkuSeating(), phases.start(late));
  const ended = after(state, end(early));
  expect(ended.ticketTypes).toEqual({ K: { status: 'processing' } });
  expect(after(ended, end(late)).ticketTypes.K?.status).not.toBe('processing');
  expect(after(ended, end(late))).not.toHaveProperty('requests');
});

test('nothing is under way after a restart', () => {
  const state = after(initial, phases.start(availability('K')), { type: STORAGE_LOAD });
  expect(state).toMatchObject({ ticketTypes: { K: { status: 'initialized' } } });
  expect(state).not.toHaveProperty('requests');
});
