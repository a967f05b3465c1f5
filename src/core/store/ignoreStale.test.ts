import { handleActions, phases } from '@/core/actionKit';
import { ignoreStale, type LatestRequest } from './ignoreStale';

interface Seats extends LatestRequest {
  row: unknown;
}

const keepPayload = (state: Seats, { payload }: { payload?: unknown }): Seats => ({ ...state, row: payload });

const reducer = handleActions<Seats>(
  {
    LOAD: ignoreStale({ next: keepPayload, throw: keepPayload }),
    LOAD_BY_DAY: ignoreStale(
      { next: keepPayload },
      (latest: { day: number }, { day }: { day: number }) => latest.day === day,
    ),
    RESET: () => ({ row: 'none', latest: null }),
  },
  { row: 'none' },
);

const load = (day: number, type = 'LOAD') => ({ type, meta: { day, at: Math.random() } });
const [first, second] = [load(1), load(2)];
const [early, late] = [load(1, 'LOAD_BY_DAY'), load(1, 'LOAD_BY_DAY')];
const started = phases.start;

test.each([
  ['an earlier request', [started(first), started(second), phases.next(first, 'A')], 'none'],
  ['the latest request', [started(first), started(second), phases.next(second, 'B'), phases.next(first, 'A')], 'B'],
  ['an equal request', [started(first), started({ ...first, meta: { ...first.meta } }), phases.next(first, 'A')], 'A'],
  ['a request that is the same in what counts', [started(early), started(late), phases.next(early, 'A')], 'A'],
  ['a request from before a reset', [started(first), { type: 'RESET' }, phases.next(first, 'A')], 'none'],
  ['no request in particular', [started(first), { type: 'LOAD', payload: 'A' }], 'A'],
  ['a request that was never started', [phases.next(first, 'A')], 'A'],
  ['an earlier request that failed', [started(first), started(second), phases.throw(first, 'No')], 'none'],
  ['the latest request that failed', [started(first), phases.throw(first, 'No')], 'No'],
])('after the response to %s', (_, actions, row) => {
  expect(actions.reduce(reducer, undefined)?.row).toBe(row);
});
