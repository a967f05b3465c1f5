import { createSelectorCreator, lruMemoize } from 'reselect';

/**
 * A memoized selector with its last result only. The library's default caches every earlier one, so that a stale value
 * of the clock or of a cookie would come back.
 */
export const createSelector = createSelectorCreator({ memoize: lruMemoize, argsMemoize: lruMemoize });
