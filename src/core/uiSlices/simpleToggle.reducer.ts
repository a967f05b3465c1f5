import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { keepFailure } from '@/core/store/failures';
import type * as actions from './simpleToggle.actions';
import { SIMPLE_TOGGLE, SIMPLE_TOGGLE_OFF, SIMPLE_TOGGLE_ON, USE_MULTIPLE_NAMES } from './uiSlices.constants';

/** The app's switches by key, beside `useMultipleNamesOnCheckout` and the marks of a failed action. */
export type ToggleState = Readonly<Record<string, unknown>>;

declare module '@/core/store/state' {
  interface UiState {
    toggle: ToggleState;
  }
}

const logger = createLogger('orbel-reactor.simpleToggle.reducer');

const switched = (state: ToggleState, key: string, on: boolean): ToggleState =>
  state[key] === on ? state : { ...state, [key]: on };

export const simpleToggleReducer = handleActions<ToggleState, ActionsOf<typeof actions>>(
  {
    [SIMPLE_TOGGLE]: {
      next: (state, { payload: key }) => switched(state, key, !state[key]),
      throw: keepFailure(logger, 'simpleToggle state error'),
    },
    [SIMPLE_TOGGLE_ON]: {
      next: (state, { payload: key }) => switched(state, key, true),
      throw: keepFailure(logger, 'simpleToggle on state error'),
    },
    [SIMPLE_TOGGLE_OFF]: {
      next: (state, { payload: key }) => switched(state, key, false),
      throw: keepFailure(logger, 'simpleToggle off state error'),
    },
    [USE_MULTIPLE_NAMES]: {
      next: (state, { payload }) => switched(state, 'useMultipleNamesOnCheckout', payload.multipleNames),
      throw: keepFailure(logger, 'USE_MULTIPLE_NAMES error'),
    },
  },
  {},
);
