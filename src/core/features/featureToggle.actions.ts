import { createAction } from '@/core/actionKit';
import { TOGGLE_FEATURES } from './featureToggle.constants';

/** Turns each flag of a list over, or sets those of a record to their values. */
export const toggleFeatures = createAction(
  TOGGLE_FEATURES,
  (flags: readonly string[] | Readonly<Record<string, unknown>>) => flags,
);
