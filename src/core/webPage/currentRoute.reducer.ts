import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import type { currentRouteChanged, RouteEntry } from './currentRoute.actions';
import { CURRENT_ROUTE_CHANGED } from './routing.constants';

export interface CurrentRouteState extends RouteEntry {
  /** All routes of this run in the order in which they were entered, the current one last. */
  previousRoutes: readonly RouteEntry[];
}

declare module '@/core/store/state' {
  interface AppState {
    /** The route as scripts of experiments report it. The navigators' own route stands in `transition`. */
    currentRoute: CurrentRouteState;
  }
}

const logger = createLogger('orbel-app-retail-travel.routing.reducer');

export const currentRouteReducer = handleActions<CurrentRouteState, ActionOf<typeof currentRouteChanged>>(
  {
    [CURRENT_ROUTE_CHANGED]: {
      next: (state, action) => {
        logger.log(`${CURRENT_ROUTE_CHANGED} next`, state, action);
        const { payload: route } = action;
        if (route.name === state.name) return state;
        return { ...route, previousRoutes: [...state.previousRoutes, route] };
      },
      throw: logOnly(logger.error, `${CURRENT_ROUTE_CHANGED} error`),
    },
  },
  { previousRoutes: [] },
);
