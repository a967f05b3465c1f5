import { type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { ScreenInFront } from '@/core/forms/screenInFront';
import { useHasArrived } from '@/platform/arrival';
import { focusTitle } from '@/platform/focus';
import { useChangeUnderFinger } from '@/platform/patience';
import { useFocusReturn } from '@/platform/useFocusReturn';
import type { RouteTree } from '../destination';
import { routePaths } from '../routePaths';
import { ScreenVersion, useRouteVariations } from '../routeVariations';
import { AroundContext, type Navigator, useNavigator } from './navigator';

/** The properties of the screen of a route, or of several that share their parameters: `ScreenProps<'Billing'>`. */
export interface ScreenProps<Route extends string = string> {
  readonly navigation: Navigator<Route>;
  readonly theme?: string;
}

/** Written as a method, so that a screen can name the very route that it is for. */
export type ScreenComponent = { render(props: ScreenProps): ReactNode }['render'];

export interface RouteEntry {
  readonly screen: ScreenComponent | NavigatorComponent;
  /** False where a swipe must not take the shopper back. */
  readonly gestures?: boolean;
  /** Slides up as an ordinary card: a native modal route would cover sheets and messages. */
  readonly presentation?: 'modal';
  /** Tells visits of one route apart: `navigate` returns only to a visit with the same text, else it opens another. */
  readonly identity?: (params: Readonly<Record<string, unknown>>) => string;
}

type ScreenTable = Readonly<Record<string, Pick<RouteEntry, 'screen'>>>;

/** A navigator can stand wherever a screen can. */
export type NavigatorComponent = ComponentType<{ route?: OpenedRoute }> &
  Required<Pick<RouteTree, 'routes'>> &
  RouteTree;

/** The route that shows the navigator. The outermost has none. */
interface OpenedRoute {
  readonly params?: object;
}

/**
 * Makes the component that renders a table of routes. `Routes` gets what the navigator was opened with, as long as that
 * is not meant for one of its own routes.
 */
export function createNavigator(
  table: ScreenTable,
  Routes: ComponentType<{ openedWith?: object }>,
  frame?: RouteTree['frame'],
): NavigatorComponent {
  const tree = {
    routes: Object.fromEntries(
      Object.entries(table).map(([name, { screen }]) => [name, isNavigator(screen) ? screen : {}]),
    ),
    frame,
  };
  function NavigatorRoutes({ route: { params } = {} }: { route?: OpenedRoute }) {
    const outer = useContext(AroundContext);
    const around = useMemo(() => [tree, ...outer], [outer]);
    return (
      <AroundContext value={around}>
        <Routes openedWith={params && 'screen' in params ? undefined : params} />
      </AroundContext>
    );
  }
  return Object.assign(NavigatorRoutes, tree);
}

const isNavigator = (screen: RouteEntry['screen']): screen is NavigatorComponent => 'routes' in screen;

/** What the app gives to every screen. */
export type SharedProps = Omit<ScreenProps, 'navigation'>;

export const SharedPropsContext = createContext<SharedProps>({});

/** The entries of a table, each with the component to render: a navigator, or a screen with its own `navigation`. */
export const entriesOf = <Entry extends Pick<RouteEntry, 'screen'>>(table: Readonly<Record<string, Entry>>) =>
  Object.entries(table).map(([name, entry]) => ({ name, entry, component: routed(entry.screen) }));

export function routed(screen: RouteEntry['screen']): ComponentType<{ route?: OpenedRoute }> {
  if (isNavigator(screen)) return screen;
  const Screen = screen;
  return function RoutedScreen() {
    const shared = useContext(SharedPropsContext);
    const navigation = useNavigator();
    const version = useRouteVariations(navigation.routeName, navigation.onWillFocus);
    // Without a path, a screen has no variations of its own, and is shown under any.
    const ownVersion = Object.hasOwn(routePaths, navigation.routeName) ? version : undefined;
    return (
      version !== undefined && (
        <ScreenVersion value={ownVersion}>
          <InFront>
            <Arrival>
              <Screen {...shared} navigation={navigation} />
            </Arrival>
          </InFront>
        </ScreenVersion>
      )
    );
  };
}

/** Renders nothing anew when another screen comes to the front but the fields that ask for it. */
const InFront = ({ children }: { children: ReactNode }) => {
  const isInFront = useIsInFront();
  // The menu has no route that could be covered: it begins anew each time.
  useFocusReturn(!useIsFocused());
  useEffect(focusTitle, []);
  useChangeUnderFinger(isInFront);
  return <ScreenInFront value={isInFront}>{children}</ScreenInFront>;
};

const ScreenArrived = createContext(false);

const Arrival = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const hasArrived = useHasArrived(useIsInFront(), (arrive) => navigation.addListener('transitionEnd', arrive));
  return <ScreenArrived value={hasArrived}>{children}</ScreenArrived>;
};

/** Whether the screen around a component is in front and has slid in. Only then may a `PageSheet` open by itself. */
export const useHasSlidIn = (): boolean => useContext(ScreenArrived);

/** Whether the screen around a component is in front: no other one lies over it. For a side menu: whether it is open. */
export function useIsInFront(): boolean {
  // The menu is no route: only its host knows.
  const isShown = useContext(ScreenInFront);
  return useIsFocused() && isShown;
}
