import type { Id } from '@/api/types/values';
import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { EMPTY_LIST } from '@/core/util/empty';
import type * as actions from './seatMapSvg.actions';
import { CONSTANTS } from './seatMapSvg.constants';

export interface SeatMapSvgState {
  aspectRatio: number | null;
  /** Seats marked on the map before the service has assigned them. */
  seatIds?: readonly Id[];
}

declare module '@/core/store/state' {
  interface AppState {
    seatMapSvg: SeatMapSvgState;
  }
}

const logger = createLogger('orbel-app-adnz-native.seatMapSvg.reducer');

export const seatMapSvgReducer = handleActions<SeatMapSvgState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.SET_ASPECT_RATIO]: {
      next: (state, { payload: aspectRatio }) => {
        logger.log('aspect ratio set', state, aspectRatio);
        return { ...state, aspectRatio };
      },
    },
    [CONSTANTS.SET_TEMP_ASSIGNED_SEATS]: {
      next: (state, action) => {
        logger.log('SET_TEMP_ASSIGNED_SEATS', state, action);
        return { ...state, seatIds: action.payload };
      },
    },
  },
  { aspectRatio: null, seatIds: EMPTY_LIST },
);
