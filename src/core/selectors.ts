import { createSelectorCreator, lruMemoize } from 'reselect';

/**
 * Memoised selector that remembers its last arguments only. The library's default keeps every earlier result, so that
 * an old answer of the clock or of a cookie would come back.
 */
export const createSelector = createSelectorCreator({ memoize: lruMemoize, argsMemoize: lruMemoize });
