import type { AppState } from '@/core/store/state';

export const currentRouteSel = (state: AppState) => state.currentRoute;

export const currentRouteNameSelector = (state: AppState) => state.currentRoute.name;

export const previousRoutes = (state: AppState) => state.currentRoute.previousRoutes;

/** The name of the route from which the current one was entered. */
export const previousRouteName = (state: AppState) => previousRoutes(state).at(-2)?.name;

export const didVisitRouteSelector = (name: string) => (state: AppState) =>
  previousRoutes(state).some((route) => route.name === name);
