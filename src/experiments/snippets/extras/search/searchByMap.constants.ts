import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'SET_HOVERED_PRODUCT_ID',
  'SET_GEOFENCE_BOUNDS',
  'CLEAR_GEOFENCE_BOUNDS',
  'SET_MOBILE_MAP_OPEN',
);
