/** A route as the navigators hold it; `state` is that of the navigator which the route shows. */
export interface HeldRoute {
  readonly key?: string;
  readonly name: string;
  readonly params?: object;
  readonly state?: NavigatorState;
}

export interface NavigatorState {
  readonly key?: string;
  /** The place of the active route; without one it is the last. */
  readonly index?: number;
  readonly routes: readonly HeldRoute[];
}

export const activeChild = ({ routes, index = routes.length - 1 }: NavigatorState) => routes[index];

/** The route in front: the active child of the active child, down to one without a navigator of its own. */
export const frontRoute = (state: NavigatorState | undefined): HeldRoute | undefined => {
  const active = state && activeChild(state);
  return active?.state ? frontRoute(active.state) : active;
};
