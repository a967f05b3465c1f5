/** A route, with the routes of the navigator that it shows, if it shows one. */
export interface RouteTree {
  readonly routes?: Readonly<Record<string, RouteTree>>;
  /** Of a navigator that frames its screens: one that replaces itself must not take the frame away with it. */
  readonly frame?: 'menu' | 'tabs';
}

/** A mounted navigator. */
export interface Level extends RouteTree {
  readonly key: string;
}

/** The navigator that can open a route, and the names that lead down to the route from there. */
interface Destination {
  readonly navigatorKey: string;
  readonly path: readonly string[];
}

/**
 * Finds who opens a route for a screen inside these navigators, the innermost first: the nearest that has the route, else
 * the nearest that contains a navigator with it.
 */
export function findDestination(around: readonly Level[], routeName: string): Destination | undefined {
  for (const find of [ownPath, pathBelow]) {
    for (const level of around) {
      const path = find(level, routeName);
      if (path) return { navigatorKey: level.key, path };
    }
  }
  return undefined;
}

export const hasRoute = ({ routes = {} }: RouteTree, name: string): boolean => Object.hasOwn(routes, name);

function ownPath({ routes = {} }: RouteTree, name: string): string[] | undefined {
  const own = Object.hasOwn(routes, name) ? routes[name] : undefined;
  if (!own) return undefined;
  // Tabs stay at the last one: whoever asks for "Home" means the tab of that name.
  return own.frame === 'tabs' && hasRoute(own, name) ? [name, name] : [name];
}

function pathBelow({ routes = {} }: RouteTree, name: string): string[] | undefined {
  for (const [child, tree] of Object.entries(routes)) {
    const path = ownPath(tree, name) ?? pathBelow(tree, name);
    if (path) return [child, ...path];
  }
  return undefined;
}
