import type { Id } from '@/api/types/values';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './searchByMap.constants';
import type { Bounds } from './searchByMap.reducer';

export const setMobileMapOpen = createAction(CONSTANTS.SET_MOBILE_MAP_OPEN, (isOpen: boolean) => isOpen);

export const setHoveredProductId = createAction(CONSTANTS.SET_HOVERED_PRODUCT_ID, (id: Id | undefined) => id);

/** Shows only what lies in a box, given by any two opposite corners. */
export const setGeofenceBounds = createAction(CONSTANTS.SET_GEOFENCE_BOUNDS, (bounds: Bounds) => bounds);

export const clearGeofenceBounds = createAction(CONSTANTS.CLEAR_GEOFENCE_BOUNDS);
