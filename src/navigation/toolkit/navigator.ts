import {
  CommonActions,
  DrawerActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { createContext, useContext, useMemo } from 'react';
import { findDestination, hasRoute, type Level, type RouteTree } from '../destination';
import type { GivenParams, ScreenParams } from '../navigationParams';
import type { RouteName } from '../routePaths';

/** Every place that code can open: those that links reach, the sheets over the app, the tabs, and those of the sign-in. */
export type AnyRoute = RouteName | 'Modal' | 'LoginModal' | 'My Orders' | 'My Account' | 'Tabs';

/** What a screen gets as its property `navigation`, and any component below it from `useNavigator`. */
export interface Navigator<Route extends string = string> {
  readonly routeName: string;
  readonly routeKey: string;
  readonly params: ScreenParams<Route>;
  getParam<Name extends keyof ScreenParams<Route>>(
    name: Name,
    fallback?: ScreenParams<Route>[Name],
  ): ScreenParams<Route>[Name];
  /**
   * Opens a route of the own navigator, of those around it or of those they contain. One that is already in the stack
   * is returned to and takes the new parameters; a name that leads nowhere does nothing.
   */
  navigate<Next extends AnyRoute>(routeName: Next, params?: GivenParams<Next>): void;
  /** Puts the route in the place of the screen, or of the navigator around it that is the screen's. Tabs stay. */
  replace<Next extends AnyRoute>(routeName: Next, params?: GivenParams<Next>): void;
  setParams(params: ScreenParams<Route>): void;
  goBack(): void;
  /** Tells whether the step back leads to this route. */
  liesOn(routeName: AnyRoute): boolean;
  openDrawer(): void;
  closeDrawer(): void;
  onWillFocus(listener: () => void): () => void;
  onDidBlur(listener: () => void): () => void;
}

/** The navigator of the screen around the component. */
export function useNavigator<Route extends string = string>(): Navigator<Route> {
  const navigation = useNavigation<Navigation>();
  const route = useRoute<HeldRoute<Route>>();
  const around = useContext(AroundContext);
  return useMemo(() => navigatorOf(navigation, route, around), [navigation, route, around]);
}

export type Navigation = NavigationProp<ParamListBase>;

/** `params` is missing where the route was opened without any. */
interface HeldRoute<Route extends string> {
  readonly key: string;
  readonly name: string;
  readonly params: ScreenParams<Route>;
}

/** The navigators around a component, the innermost first. */
export const AroundContext = createContext<readonly RouteTree[]>([]);

function navigatorOf<Route extends string>(
  navigation: Navigation,
  route: HeldRoute<Route>,
  around: readonly RouteTree[],
): Navigator<Route> {
  const params: ScreenParams<Route> = { ...route.params };
  const navigate = (routeName: string, next?: Params) =>
    openRoute(levelsAround(navigation, around), navigation.dispatch, routeName, next);
  return {
    routeName: route.name,
    routeKey: route.key,
    params,
    getParam: (name, fallback) => params[name] ?? fallback,
    navigate,
    replace: (routeName, next) => {
      const nearest = around.find((level) => level.frame || hasRoute(level, routeName));
      if (nearest && !nearest.frame) navigation.dispatch(StackActions.replace(routeName, next));
      else navigate(routeName, next);
    },
    setParams: (next) => navigation.dispatch({ ...CommonActions.setParams(next), source: route.key }),
    goBack: () => {
      // A second press comes from a screen that is already leaving, and would take the next one along.
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    },
    liesOn: (routeName) => {
      const { routes } = navigation.getState();
      return routes[routes.findIndex(({ key }) => key === route.key) - 1]?.name === routeName;
    },
    openDrawer: () => navigation.dispatch(DrawerActions.openDrawer()),
    closeDrawer: () => navigation.dispatch(DrawerActions.closeDrawer()),
    onWillFocus: (listener) => navigation.addListener('focus', listener),
    onDidBlur: (listener) => navigation.addListener('blur', listener),
  };
}

function levelsAround(navigation: Navigation | undefined, [inner, ...outer]: readonly RouteTree[]): Level[] {
  if (!navigation || !inner) return [];
  return [{ ...inner, key: navigation.getState().key }, ...levelsAround(navigation.getParent(), outer)];
}

type Params = Readonly<Record<string, unknown>>;

/** Opens a route for a screen inside these navigators, the innermost first. A side menu closes. */
export function openRoute(
  around: readonly Level[],
  dispatch: Navigation['dispatch'],
  routeName: string,
  params?: Params,
): void {
  const destination = findDestination(around, routeName);
  const [first, ...below] = destination?.path ?? [];
  if (!destination || first === undefined) return;
  const menu = around.find(({ frame }) => frame === 'menu');
  if (menu) dispatch({ ...DrawerActions.closeDrawer(), target: menu.key });
  // A route that is returned to without new parameters keeps those it has.
  const merge = params === undefined;
  const nested = below.reduceRight<Params | undefined>(
    (inner, screen) => ({ screen, params: inner, merge: merge && inner === undefined, pop: true, initial: false }),
    params,
  );
  dispatch({
    ...CommonActions.navigate(first, nested, { merge: merge && below.length === 0, pop: true }),
    target: destination.navigatorKey,
  });
}
