import { createSelectorCreator, lruMemoize } from 'reselect';

/**
 * A memoized selector with its last result only. The library's default caches every earlier one, so that a stale value
 * of the clock or of a cookie would come back.
 */
export const createSelector = createSelectorCreator({ memoize: lruMemoize, argsMemoize: lruMemoize });

/**
 * For selectors that take properties, whose result depends on nothing else than the selected values. Several components
 * can be mounted with properties of their own: each gets the same object until its own values change.
 */
export const createPropsSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { maxSize: 8 },
  argsMemoize: lruMemoize,
});
