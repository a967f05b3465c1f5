import type { Action, PhaseHandlers } from '@/core/actionKit';
import { deepEqual } from '@/core/util/deepEqual';

/** What a slice keeps to tell stale responses. */
export interface LatestRequest {
  /** The `meta` of the request that was started last. A reset sets it to null: nothing under way counts any more. */
  latest?: unknown;
}

/** Written as a method, so that a comparison can name the type of its requests' `meta`. */
type IsSame = { isSame(latest: unknown, meta: unknown): boolean }['isSame'];

/**
 * Handlers for requests of which only the latest counts: the response to an earlier one, or its failure, changes
 * nothing. Requests whose `meta` are equal, or the same to `isSame`, count as one. An action without `meta` always
 * counts, and so does every one before the first start.
 */
export const ignoreStale = <State extends LatestRequest, Received extends Action>(
  handlers: PhaseHandlers<State, Received>,
  isSame: IsSame = deepEqual,
): Required<PhaseHandlers<State, Received>> => {
  const isStale = ({ latest }: State, { meta }: Action) =>
    latest !== undefined && meta !== undefined && (latest === null || !isSame(latest, meta));

  return {
    start: (state, action) => ({ ...(handlers.start?.(state, action) ?? state), latest: action.meta }),
    next: (state, action) => (isStale(state, action) ? state : (handlers.next?.(state, action) ?? state)),
    throw: (state, action) => (isStale(state, action) ? state : (handlers.throw?.(state, action) ?? state)),
  };
};
