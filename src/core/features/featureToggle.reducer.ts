import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { type FailureMarks, keepFailure } from '@/core/store/failures';
import type { toggleFeatures } from './featureToggle.actions';
import { TOGGLE_FEATURES } from './featureToggle.constants';

/** The switched flags by their ids. */
export interface FeatureState extends FailureMarks {
  readonly [flagId: string]: unknown;
}

declare module '@/core/store/state' {
  interface AppState {
    feature: FeatureState;
  }
}

const logger = createLogger('orbel-reactor.featureToggle.reducer');

export const featureToggleReducer = handleActions<FeatureState, ActionOf<typeof toggleFeatures>>(
  {
    [TOGGLE_FEATURES]: {
      next: (state, { payload }) => ({
        ...state,
        ...(isList(payload) ? Object.fromEntries(payload.map((flagId) => [flagId, !state[flagId]])) : payload),
      }),
      throw: keepFailure(logger, 'featureToggle state error'),
    },
  },
  {},
);

const isList = (payload: object): payload is readonly string[] => Array.isArray(payload);
