import type { NavigateAction } from './navigator.actions';
import { frontRoute, type NavigatorState } from './navigatorState';

/** A route as the app speaks of it. One that shows a navigator has `routes`, of which that at `index` is active. */
export interface RouteRecord {
  readonly routeName?: string;
  readonly key?: string;
  readonly params?: Readonly<Record<string, unknown>>;
  readonly routes?: readonly RouteRecord[];
  readonly index?: number;
}

/** The mounted navigators. */
export interface MountedNavigators {
  /** None until the first screen is shown. */
  readonly state: NavigatorState | undefined;
  navigate(routeName: string, params?: Readonly<Record<string, unknown>>): void;
}

let container: MountedNavigators | undefined;

/**
 * The way to the navigators for code that is no screen. While none are mounted, there is no current route, and
 * navigation is dropped.
 */
export const NavigationService = {
  /** The router hands over its navigators once they are ready. Gone again, they have no state. */
  attach: (mounted: MountedNavigators | undefined): void => {
    container = mounted;
  },

  navigate: (routeName: string, params?: NavigateAction['params']): void => container?.navigate(routeName, params),

  dispatch: ({ routeName, params }: NavigateAction): void => NavigationService.navigate(routeName, params),

  /** The route in front: the active one of the innermost navigator. */
  getCurrentRoute: (): RouteRecord | null => {
    const route = frontRoute(container?.state);
    return route ? { routeName: route.name, key: route.key, params: { ...route.params } } : null;
  },

  /** For what comes after a response. Components have `useIsInFront`. */
  isInFront: (routeKey: string | undefined): boolean => NavigationService.getCurrentRoute()?.key === routeKey,
};
