import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import type { QuantitySelectState } from './quantitySelect.reducer';

/** Counts by the id of their picker. */
export const getQuantityComponents = (state: AppState): QuantitySelectState['components'] | undefined =>
  state.ui?.quantitySelect?.components;

/** A picker's count, and at least the minimum. */
export const getQuantityByIdWithMin = createSelector(
  [getQuantityComponents],
  (counts) =>
    (id: string, min: number): number =>
      Math.max(counts?.[id] ?? min, min),
);
