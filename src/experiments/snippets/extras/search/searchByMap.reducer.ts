import type { Id } from '@/api/types/values';
import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import type * as actions from './searchByMap.actions';
import { CONSTANTS } from './searchByMap.constants';
import type { MapCorner } from './searchResults.filtering';

export type Bounds = readonly [MapCorner, MapCorner];

/** The results on a map. */
export interface SearchByMapState {
  mobileMapOpen: boolean;
  hoveredProductId?: Id;
  /** The box to which the results are limited, from its south-west to its north-east corner. */
  geofence: { active: boolean; bounds?: Bounds };
}

declare module '@/core/store/state' {
  interface SearchState {
    searchByMap: SearchByMapState;
  }
}

const logger = createLogger('orbel-app-retail-travel.requestSearchResults.reducer');

const setting = <Received extends { type: string }>(
  note: string,
  change: (action: Received) => Partial<SearchByMapState>,
) => ({
  next: (state: SearchByMapState, action: Received): SearchByMapState => {
    logger.log(note);
    return { ...state, ...change(action) };
  },
  throw: logOnly(logger.error, note),
});

export const searchByMapReducer = handleActions<SearchByMapState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.SET_MOBILE_MAP_OPEN]: setting('Set mobile map open', ({ payload }) => ({ mobileMapOpen: payload })),
    [CONSTANTS.SET_HOVERED_PRODUCT_ID]: setting('Set hovered product id', ({ payload }) => ({
      hoveredProductId: payload,
    })),
    [CONSTANTS.SET_GEOFENCE_BOUNDS]: setting('Set geofence bounds', ({ payload: [a, b] }) => {
      const southWest = { lat: Math.min(a.lat, b.lat), lng: Math.min(a.lng, b.lng) };
      const northEast = { lat: Math.max(a.lat, b.lat), lng: Math.max(a.lng, b.lng) };
      return { geofence: { active: true, bounds: [southWest, northEast] } };
    }),
    [CONSTANTS.CLEAR_GEOFENCE_BOUNDS]: setting('Clear geofence bounds', () => ({ geofence: { active: false } })),
  },
  { mobileMapOpen: false, geofence: { active: false } },
);
