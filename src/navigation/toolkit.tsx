import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator, getDrawerStatusFromState } from '@react-navigation/drawer';
import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  getFocusedRouteNameFromRoute,
  NavigationContainer,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
  useNavigation as useToolkitNavigation,
  useRoute,
} from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { findDestination, type RouteNames } from './destination';
import type { GivenParams, ScreenParams } from './navigationParams';
import type { MountedNavigators } from './NavigationService';
import type { NavigatorState } from './navigatorState';
import type { RouteName } from './routePaths';

/**
 * Navigators made of route tables, and the one way in which screens move between routes. No other module knows the
 * navigation packages.
 */

/** Every place that code can open: those that links reach, the sheets over the app, and the tabs. */
export type AnyRoute = RouteName | 'Modal' | 'LoginModal' | 'My Orders' | 'My Account';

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
  replace<Next extends AnyRoute>(routeName: Next, params?: GivenParams<Next>): void;
  setParams(params: ScreenParams<Route>): void;
  goBack(): void;
  popToTop(): void;
  openDrawer(): void;
  closeDrawer(): void;
  onWillFocus(listener: () => void): () => void;
  onDidBlur(listener: () => void): () => void;
}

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
  readonly identity?: (params: Params) => string;
}

export type RouteTable = Readonly<Record<string, RouteEntry>>;

/** A navigator can stand wherever a screen can. */
export type NavigatorComponent = ComponentType & { readonly routes: RouteNames };

export function createStack(
  routes: RouteTable,
  options: { initialRoute: string; cardColor?: ColorValue; gestures?: boolean },
): NavigatorComponent {
  const Stack = createNativeStackNavigator();
  const screenOptions: NativeStackNavigationOptions = {
    headerShown: false,
    gestureEnabled: options.gestures ?? true,
    contentStyle: { backgroundColor: options.cardColor },
  };
  const entries = Object.entries(routes).map(([name, entry]) => ({ name, entry, component: screenOf(entry.screen) }));
  function StackRoutes() {
    return (
      <Stack.Navigator initialRouteName={options.initialRoute} screenOptions={screenOptions}>
        {entries.map(({ name, entry: { gestures, presentation, identity }, component }) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            getId={identity && (({ params }) => identity({ ...params }))}
            options={{
              ...(gestures !== undefined && { gestureEnabled: gestures }),
              ...(presentation === 'modal' && { animation: 'slide_from_bottom', gestureEnabled: true }),
            }}
          />
        ))}
      </Stack.Navigator>
    );
  }
  return Object.assign(StackRoutes, { routes: namesOf(routes) });
}

/** One navigator with a side menu, which a swipe opens only while `opensOn` is the route that the navigator shows. */
export function createDrawer(
  routes: RouteTable,
  options: { menu: ScreenComponent; opensOn: string },
): NavigatorComponent {
  const Drawer = createDrawerNavigator();
  const Menu = screenOf(options.menu);
  const entries = Object.entries(routes).map(([name, { screen }]) => ({ name, component: screenOf(screen) }));
  function DrawerRoutes() {
    const [isMoving, setIsMoving] = useState(false);
    const starts = () => setIsMoving(true);
    const ends = () => setIsMoving(false);
    // A swipe that ends where it began is not followed by a transition.
    const swipeEnds = () => void setTimeout(ends, 500);
    return (
      <Drawer.Navigator
        drawerContent={({ state }) => (
          <MenuHost isHidden={!isMoving && getDrawerStatusFromState(state) === 'closed'}>
            <Menu />
          </MenuHost>
        )}
        screenListeners={{
          gestureStart: starts,
          gestureEnd: swipeEnds,
          gestureCancel: swipeEnds,
          transitionStart: starts,
          transitionEnd: ends,
        }}
        screenOptions={({ route }) => ({
          headerShown: false,
          swipeEnabled: (getFocusedRouteNameFromRoute(route) ?? options.opensOn) === options.opensOn,
        })}
      >
        {entries.map(({ name, component }) => (
          <Drawer.Screen key={name} name={name} component={component} />
        ))}
      </Drawer.Navigator>
    );
  }
  return Object.assign(DrawerRoutes, { routes: namesOf(routes) });
}

/** Spares the first screen the menu, and keeps a closed one from keyboards and screen readers. */
function MenuHost({ isHidden, children }: { isHidden: boolean; children: ReactNode }) {
  const [wasShown, setWasShown] = useState(false);
  if (!isHidden && !wasShown) setWasShown(true);
  return wasShown && <View style={isHidden ? styles.hidden : styles.shown}>{children}</View>;
}

export interface TabEntry extends Pick<RouteEntry, 'screen'> {
  /** Without one, the tab bears the name of its route. */
  readonly title?: string;
  readonly icon: string;
  readonly onPress?: () => void;
}

/** How the bar of the tabs looks: it is rendered with these, so that it follows the theme. */
export interface TabBarLook {
  readonly Icon: ComponentType<{ name: string; focused: boolean }>;
  readonly Label: ComponentType<{ focused: boolean; children: string }>;
  readonly useStyle: () => ViewStyle;
}

export function createTabs(
  tabs: Readonly<Record<string, TabEntry>>,
  { Icon, Label, useStyle }: TabBarLook,
): NavigatorComponent {
  const Tabs = createBottomTabNavigator();
  const entries = Object.entries(tabs).map(([name, tab]) => ({ name, tab, component: screenOf(tab.screen) }));
  function TabRoutes() {
    const tabBarStyle = useStyle();
    return (
      <Tabs.Navigator screenOptions={{ headerShown: false, tabBarStyle }}>
        {entries.map(({ name, tab, component }) => (
          <Tabs.Screen
            key={name}
            name={name}
            component={component}
            options={{
              title: tab.title,
              tabBarIcon: ({ focused }) => <Icon name={tab.icon} focused={focused} />,
              tabBarLabel: ({ focused, children }) => <Label focused={focused}>{children}</Label>,
            }}
            listeners={({ navigation, route }) => ({
              tabPress: () => {
                const pressed = CommonActions.setParams({ navigateFromBottomBar: true });
                navigation.dispatch({ ...pressed, source: route.key });
                tab.onPress?.();
              },
            })}
          />
        ))}
      </Tabs.Navigator>
    );
  }
  return Object.assign(TabRoutes, { routes: namesOf(tabs) });
}

/** A route with what it is opened with. */
export interface Visit {
  readonly routeName: string;
  readonly params?: object;
}

/**
 * Renders the navigators; `onReady` gets them once, `onChange` each time that they have moved. They begin with the route
 * `opensWith` alone, or else where each of them begins.
 */
export function createContainer(root: NavigatorComponent) {
  const ref = createNavigationContainerRef<ParamListBase>();
  const container: MountedNavigators = {
    get state() {
      return ref.isReady() ? ref.getRootState() : undefined;
    },
    navigate(routeName, params) {
      if (container.state) open(container.state, root, ref.dispatch, routeName, params);
    },
  };
  function Navigators({
    screenProps,
    opensWith,
    onReady,
    onChange,
  }: {
    screenProps: SharedProps;
    opensWith?: Visit;
    onReady?: (container: MountedNavigators) => void;
    onChange?: (state: NavigatorState | undefined) => void;
  }): ReactNode {
    const Root = root;
    return (
      <RootContext value={root}>
        <ScreenPropsContext value={screenProps}>
          <NavigationContainer
            ref={ref}
            initialState={opensWith && stateWith(root, opensWith)}
            documentTitle={{ enabled: false }}
            onReady={() => onReady?.(container)}
            onStateChange={onChange}
          >
            <Root />
          </NavigationContainer>
        </ScreenPropsContext>
      </RootContext>
    );
  }
  return Navigators;
}

/** The state in which the route is the only one of its navigator. */
function stateWith({ routes }: NavigatorComponent, { routeName, params }: Visit): PartialState<NavigationState> {
  const { path } = findDestination({ key: 'root', routes: [] }, routes, routeName) ?? {};
  if (!path) throw new Error(`There is no route "${routeName}".`);
  const around = path.slice(0, -1);
  return around.reduceRight<PartialState<NavigationState>>((state, name) => ({ routes: [{ name, state }] }), {
    routes: [{ name: routeName, params }],
  });
}

/** The navigator of the screen around the component. */
export function useNavigator<Route extends string = string>(): Navigator<Route> {
  const navigation = useToolkitNavigation<NavigationProp<ParamListBase>>();
  const route = useRoute<HeldRoute<Route>>();
  const root = useContext(RootContext);
  return useMemo(() => navigatorOf(navigation, route, root), [navigation, route, root]);
}

/** What the app gives to every screen. */
type SharedProps = Omit<ScreenProps, 'navigation'>;

const ScreenPropsContext = createContext<SharedProps>({});
const RootContext = createContext<NavigatorComponent | undefined>(undefined);

type Params = Readonly<Record<string, unknown>>;

type Dispatch = NavigationProp<ParamListBase>['dispatch'];

const isNavigator = (screen: RouteEntry['screen']): screen is NavigatorComponent => 'routes' in screen;

/** The component that a navigator renders for a route: the screen with its own `navigation`. */
function screenOf(screen: RouteEntry['screen']): ComponentType {
  if (isNavigator(screen)) return screen;
  const Screen = screen;
  return function RoutedScreen() {
    return <Screen {...useContext(ScreenPropsContext)} navigation={useNavigator()} />;
  };
}

const namesOf = (routes: Readonly<Record<string, Pick<RouteEntry, 'screen'>>>): RouteNames =>
  Object.fromEntries(
    Object.entries(routes).map(([name, { screen }]) => [name, isNavigator(screen) ? { routes: screen.routes } : {}]),
  );

function open(
  state: NavigatorState,
  root: NavigatorComponent,
  dispatch: Dispatch,
  routeName: string,
  params?: Params,
  from?: string,
): void {
  const destination = findDestination(state, root.routes, routeName, from);
  const [first, ...below] = destination?.path ?? [];
  if (!destination || first === undefined) return;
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

/** `params` is missing where the route was opened without any. */
interface HeldRoute<Route extends string> {
  readonly key: string;
  readonly name: string;
  readonly params: ScreenParams<Route>;
}

function navigatorOf<Route extends string>(
  navigation: NavigationProp<ParamListBase>,
  route: HeldRoute<Route>,
  root: NavigatorComponent | undefined,
): Navigator<Route> {
  const params: ScreenParams<Route> = { ...route.params };
  return {
    routeName: route.name,
    routeKey: route.key,
    params,
    getParam: (name, fallback) => params[name] ?? fallback,
    navigate: (routeName, next) => {
      if (root) open(rootState(navigation), root, navigation.dispatch, routeName, next, route.key);
    },
    replace: (routeName, next) => navigation.dispatch(StackActions.replace(routeName, next)),
    setParams: (next) => navigation.dispatch({ ...CommonActions.setParams(next), source: route.key }),
    goBack: () => {
      if (navigation.canGoBack()) navigation.goBack();
    },
    popToTop: () => navigation.dispatch(StackActions.popToTop()),
    openDrawer: () => navigation.dispatch(DrawerActions.openDrawer()),
    closeDrawer: () => navigation.dispatch(DrawerActions.closeDrawer()),
    onWillFocus: (listener) => navigation.addListener('focus', listener),
    onDidBlur: (listener) => navigation.addListener('blur', listener),
  };
}

function rootState(navigation: NavigationProp<ParamListBase>): NavigationState {
  const parent = navigation.getParent();
  return parent ? rootState(parent) : navigation.getState();
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
