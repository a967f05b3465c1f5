import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import type * as actions from './indicator.actions';
import { RESET_DISPLAY_UNTIL_TIME, SET_DISPLAY_UNTIL_TIME } from './indicator.constants';

/** Until when each indicator is shown, by its key. */
type IndicatorState = Readonly<Record<string, { displayUntilTime?: number }>>;

declare module '@/core/store/state' {
  interface UiState {
    indicator: IndicatorState;
  }
}

const logger = createLogger('orbel-app-retail-travel.indicator.reducer');

export const indicatorReducer = handleActions<IndicatorState, ActionsOf<typeof actions>>(
  {
    [SET_DISPLAY_UNTIL_TIME]: {
      next: (state, action) => {
        logger.log(`${SET_DISPLAY_UNTIL_TIME} done`, state, action);
        const { key, timestamp } = action.payload;
        return { ...state, [key]: { displayUntilTime: timestamp } };
      },
      throw: logOnly(logger.error, `${SET_DISPLAY_UNTIL_TIME} error`),
    },
    [RESET_DISPLAY_UNTIL_TIME]: {
      next: (state, action) => {
        logger.log(`${RESET_DISPLAY_UNTIL_TIME} done`, state, action);
        return { ...state, [action.payload.key]: { displayUntilTime: undefined } };
      },
      throw: logOnly(logger.error, `${RESET_DISPLAY_UNTIL_TIME} error`),
    },
  },
  {},
);
