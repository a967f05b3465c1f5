import type { Id } from '@/api/types/values';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './searchByMap.constants';
import type { Bounds } from './searchByMap.reducer';

export const setMobileMapOpen = createAction<boolean>(CONSTANTS.SET_MOBILE_MAP_OPEN);

export const setHoveredProductId = createAction<Id | undefined>(CONSTANTS.SET_HOVERED_PRODUCT_ID);

/** Shows only what lies in a box, given by any two opposite corners. */
export const setGeofenceBounds = createAction<Bounds>(CONSTANTS.SET_GEOFENCE_BOUNDS);

export const clearGeofenceBounds = createAction(CONSTANTS.CLEAR_GEOFENCE_BOUNDS);
