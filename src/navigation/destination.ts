import { activeChild, type NavigatorState } from './navigatorState';

/** The routes of a navigator by name, each with the table of the navigator that it shows, if it shows one. */
export interface RouteNames {
  readonly [name: string]: { readonly routes?: RouteNames };
}

/** The navigator that can open a route, and the names that lead down to the route from there. */
export interface Destination {
  readonly navigatorKey: string;
  readonly path: readonly string[];
}

/**
 * Finds who opens the route `name`, asked for by the route with the key `from` (without one, by the route in front).
 * The asking route's own navigator comes first, then those around it, then the navigators that these contain.
 */
export function findDestination(
  root: NavigatorState,
  names: RouteNames,
  name: string,
  from?: string,
): Destination | undefined {
  const navigators = (from && chainTo(root, names, from)) || frontChain(root, names);
  for (const find of [ownPath, pathBelow]) {
    for (const { state, routes } of navigators) {
      const path = find(routes, name);
      if (path && state.key) return { navigatorKey: state.key, path };
    }
  }
  return undefined;
}

interface Level {
  readonly state: NavigatorState;
  readonly routes: RouteNames;
}

const ownPath = (routes: RouteNames, name: string) => (Object.hasOwn(routes, name) ? [name] : undefined);

function pathBelow(routes: RouteNames, name: string): string[] | undefined {
  for (const [child, { routes: below }] of Object.entries(routes)) {
    const path = below && (ownPath(below, name) ?? pathBelow(below, name));
    if (path) return [child, ...path];
  }
  return undefined;
}

/** The navigators around the route with this key, the innermost first. */
function chainTo(state: NavigatorState, routes: RouteNames, key: string): Level[] | undefined {
  for (const route of state.routes) {
    if (route.key === key) return [{ state, routes }];
    const inner = route.state && chainTo(route.state, routes[route.name]?.routes ?? {}, key);
    if (inner) return [...inner, { state, routes }];
  }
  return undefined;
}

function frontChain(state: NavigatorState, routes: RouteNames): Level[] {
  const active = activeChild(state);
  const inner = active?.state ? frontChain(active.state, routes[active.name]?.routes ?? {}) : [];
  return [...inner, { state, routes }];
}
