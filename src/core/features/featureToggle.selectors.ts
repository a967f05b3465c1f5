import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';

/** Tells of a flag id whether it is on. One that was never switched is off. */
export const getFeature = createSelector(
  [(state: Partial<Pick<AppState, 'feature'>> | undefined) => state?.feature ?? EMPTY_RECORD],
  (flags: Readonly<Record<string, unknown>>) =>
    (flagId: string): boolean =>
      Boolean(flags[flagId]),
);
