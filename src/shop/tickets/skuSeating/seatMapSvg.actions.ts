import type { Id } from '@/api/types/values';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './seatMapSvg.constants';

/** @public */
export const setAspectRatioSVG = createAction(CONSTANTS.SET_ASPECT_RATIO, (ratio: number) => ratio);

/** Marks seats on the map that nobody holds; without a list, the map shows the held ones again. */
export const setTempAssignedSeats = createAction(
  CONSTANTS.SET_TEMP_ASSIGNED_SEATS,
  (seatIds: readonly Id[] | undefined) => seatIds,
);
