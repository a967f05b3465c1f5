import type { Id } from '@/api/types/values';
import { createConstants, handleActions, type PayloadAction } from '@/core/actionKit';

export const CONSTANTS = createConstants('SET_ASPECT_RATIO', 'SET_TEMP_ASSIGNED_SEATS');

export interface SeatMapSvgState {
  aspectRatio?: number;
  /** Seats marked on the map before the service has assigned them. */
  seatIds: readonly Id[];
}

declare module '@/core/store/state' {
  interface AppState {
    seatMapSvg: SeatMapSvgState;
  }
}

export const seatMapSvgReducer = handleActions<SeatMapSvgState>(
  {
    [CONSTANTS.SET_ASPECT_RATIO]: {
      next: (state, { payload }: PayloadAction<number>) => ({ ...state, aspectRatio: payload }),
    },
    [CONSTANTS.SET_TEMP_ASSIGNED_SEATS]: {
      next: (state, { payload }: PayloadAction<readonly Id[]>) => ({ ...state, seatIds: payload }),
    },
  },
  { seatIds: [] },
);
