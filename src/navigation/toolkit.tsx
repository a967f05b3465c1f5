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
  type Route,
  StackActions,
  useNavigation as useToolkitNavigation,
  useRoute,
} from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { memoizeEach } from '@/core/util/memoizeEach';
import { findDestination, type RouteNames } from './destination';
import type { MountedNavigators } from './NavigationService';
import type { NavigatorState } from './navigatorState';
import type { RouteName } from './routePaths';

/**
 * Navigators made of route tables, and the one way in which screens move between routes. No other module knows the
 * navigation packages.
 */

/** Every place that code can open: those that links reach, the sheets over the app, and the tabs. */
export type AnyRoute = RouteName | 'Modal' | 'LoginModal' | 'My Orders' | 'My Account';

export type RouteParams = Readonly<Record<string, unknown>>;

/** What a screen gets as its property `navigation`, and any component below it from `useNavigator`. */
export interface Navigator {
  readonly routeName: string;
  readonly routeKey: string;
  readonly params: RouteParams;
  /** Parameters can come from links: look before you use one. */
  getParam(name: string, fallback?: unknown): unknown;
  /**
   * Opens a route of the own navigator, of those around it or of those they contain. One that is already in the stack
   * is returned to and takes the new parameters; a name that leads nowhere does nothing.
   */
  navigate(routeName: AnyRoute, params?: RouteParams): void;
  replace(routeName: AnyRoute, params?: RouteParams): void;
  setParams(params: RouteParams): void;
  goBack(): void;
  popToTop(): void;
  openDrawer(): void;
  closeDrawer(): void;
  onWillFocus(listener: () => void): () => void;
  onDidBlur(listener: () => void): () => void;
}

/** Given to every screen beside its `navigation`. */
export interface ScreenProps {
  readonly theme?: string;
}

export type ScreenComponent = ComponentType<ScreenProps & { navigation: Navigator }>;

export interface RouteEntry {
  readonly screen: ScreenComponent | NavigatorComponent;
  /** False where a swipe must not take the shopper back. */
  readonly gestures?: boolean;
  /** Slides up as an ordinary card: a native modal route would cover sheets and messages. */
  readonly presentation?: 'modal';
  /** Tells visits of one route apart: `navigate` returns only to a visit with the same text, else it opens another. */
  readonly identity?: (params: RouteParams) => string;
}

export type RouteTable = Readonly<Record<string, RouteEntry>>;

/** A navigator can stand wherever a screen can. */
export type NavigatorComponent = ComponentType & { readonly routes: RouteTable };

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
  return Object.assign(StackRoutes, { routes });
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
  return Object.assign(DrawerRoutes, { routes });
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
  return Object.assign(TabRoutes, { routes: tabs });
}

/** Renders the navigators; `onReady` gets them once, `onChange` each time that they have moved. */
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
    onReady,
    onChange,
  }: {
    screenProps: ScreenProps;
    onReady?: (container: MountedNavigators) => void;
    onChange?: (state: NavigatorState | undefined) => void;
  }): ReactNode {
    const Root = root;
    return (
      <RootContext value={root}>
        <ScreenPropsContext value={screenProps}>
          <NavigationContainer
            ref={ref}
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

/** The navigator of the screen around the component. */
export function useNavigator(): Navigator {
  const navigation = useToolkitNavigation<NavigationProp<ParamListBase>>();
  const route = useRoute();
  const root = useContext(RootContext);
  return useMemo(() => navigatorOf(navigation, route, root), [navigation, route, root]);
}

const ScreenPropsContext = createContext<ScreenProps>({});
const RootContext = createContext<NavigatorComponent | undefined>(undefined);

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

const routeNames: (navigator: NavigatorComponent) => RouteNames = memoizeEach(({ routes }) =>
  Object.fromEntries(
    Object.entries(routes).map(([name, { screen }]) => [
      name,
      { routes: isNavigator(screen) ? routeNames(screen) : undefined },
    ]),
  ),
);

function open(
  state: NavigatorState,
  root: NavigatorComponent,
  dispatch: Dispatch,
  routeName: string,
  params?: RouteParams,
  from?: string,
): void {
  const destination = findDestination(state, routeNames(root), routeName, from);
  const [first, ...below] = destination?.path ?? [];
  if (!destination || first === undefined) return;
  // A route that is returned to without new parameters keeps those it has.
  const merge = params === undefined;
  const nested = below.reduceRight<RouteParams | undefined>(
    (inner, screen) => ({ screen, params: inner, merge: merge && inner === undefined, pop: true, initial: false }),
    params,
  );
  dispatch({
    ...CommonActions.navigate({ name: first, params: nested, merge: merge && below.length === 0, pop: true }),
    target: destination.navigatorKey,
  });
}

function navigatorOf(
  navigation: NavigationProp<ParamListBase>,
  route: Route<string>,
  root: NavigatorComponent | undefined,
): Navigator {
  const params: RouteParams = { ...route.params };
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
