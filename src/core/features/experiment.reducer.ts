import type { Action } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';

type ExperimentReducer = (state: unknown, action: Action) => unknown;

/** The state of each experiment's reducer, by its key. */
type ExperimentState = Readonly<Record<string, unknown>>;

declare module '@/core/store/state' {
  interface AppState {
    experiments: ExperimentState;
  }
}

const logger = createLogger('orbel-reactor.experiment.reducer');

const reducers = new Map<string, ExperimentReducer>();

/** Lets an experiment keep state of its own. The reducer first runs at the next action, without a state. */
export const createExperimentReducer = (key: string, reducer: ExperimentReducer): void => {
  reducers.set(key, reducer);
};

/** @public */
export const removeExperimentReducer = (key: string): void => {
  reducers.delete(key);
};

export const experimentReducer = (state: ExperimentState = {}, action: Action): ExperimentState => {
  const next: Record<string, unknown> = {};
  let hasChanged = false;
  for (const [key, reducer] of reducers) {
    next[key] = reduce(key, reducer, state[key], action);
    hasChanged ||= next[key] !== state[key];
  }
  return hasChanged ? next : state;
};

/** Experiments come from outside: a faulty one must not stop every dispatch of the app. */
const reduce = (key: string, reducer: ExperimentReducer, held: unknown, action: Action): unknown => {
  try {
    return reducer(held, action);
  } catch (reason) {
    logger.error('experiment reducer failed', key, reason);
    return held;
  }
};
