import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  getDrawerStatusFromState,
  useDrawerStatus,
} from '@react-navigation/drawer';
import {
  getFocusedRouteNameFromRoute,
  NavigationContext,
  NavigationRouteContext,
  useNavigation,
} from '@react-navigation/native';
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenInFront } from '@/core/forms/screenInFront';
import { keepFocus, moveFocus } from '@/platform/focus';
import { unreachable } from '@/platform/unreachable';
import type { Navigation } from './navigator';
import {
  createNavigator,
  entriesOf,
  type NavigatorComponent,
  routed,
  type RouteEntry,
  type ScreenComponent,
} from './routes';

/** One navigator with a side menu, which a swipe opens only while `opensOn` is the route that the navigator shows. */
export function createDrawer(
  routes: Readonly<Record<string, RouteEntry>>,
  { menu, opensOn }: { menu: ScreenComponent; opensOn: string },
): NavigatorComponent {
  const Drawer = createDrawerNavigator();
  const Menu = routed(menu);
  const entries = entriesOf(routes);
  function DrawerRoutes() {
    const { width } = useWindowDimensions();
    const [isMoving, setIsMoving] = useState(false);
    const starts = () => setIsMoving(true);
    const ends = () => setIsMoving(false);
    // A swipe that ends where it began is not followed by a transition.
    const swipeEnds = () => void setTimeout(ends, 500);
    return (
      <Drawer.Navigator
        drawerContent={({ state, navigation }) => (
          <MenuHost navigation={navigation} isHidden={!isMoving && getDrawerStatusFromState(state) === 'closed'}>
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
        screenLayout={({ children }) => <Covered>{children}</Covered>}
        screenOptions={({ route }) => ({
          headerShown: false,
          // A browser moves it by this width, whatever the highest one is.
          drawerStyle: { width: Math.min(0.8 * width, 360) },
          swipeEnabled: (getFocusedRouteNameFromRoute(route) ?? opensOn) === opensOn,
        })}
      >
        {entries.map(({ name, component }) => (
          <Drawer.Screen key={name} name={name} component={component} />
        ))}
      </Drawer.Navigator>
    );
  }
  return createNavigator(routes, DrawerRoutes, 'menu');
}

/**
 * Spares the first screen the menu, and keeps a closed one from keyboards and screen readers. The menu is no route, so it
 * would get the `navigation` of the route that shows the whole drawer.
 */
function MenuHost({
  navigation,
  isHidden,
  children,
}: {
  navigation: DrawerContentComponentProps['navigation'];
  isHidden: boolean;
  children: ReactNode;
}) {
  const [wasShown, setWasShown] = useState(false);
  if (!isHidden && !wasShown) setWasShown(true);
  const menu = useRef<View>(null);
  useEffect(() => {
    if (isHidden) return undefined;
    const giveBack = keepFocus();
    moveFocus(menu.current);
    return giveBack;
  }, [isHidden]);
  const around = useNavigation<Navigation>();
  const own = useMemo(() => ({ ...around, ...navigation }), [around, navigation]);
  return (
    wasShown && (
      <NavigationContext value={own}>
        <NavigationRouteContext value={MENU}>
          <ScreenInFront value={!isHidden}>
            <View
              ref={menu}
              collapsable={false}
              role="group"
              aria-label="Menu"
              tabIndex={-1}
              style={isHidden ? styles.hidden : styles.shown}
            >
              {children}
            </View>
          </ScreenInFront>
        </NavigationRouteContext>
      </NavigationContext>
    )
  );
}

/** What the open menu lies over: meanwhile keyboards and screen readers reach nothing in it. */
function Covered({ children }: { children: ReactNode }) {
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View collapsable={false} style={styles.shown} {...(isCovered && unreachable)}>
      {children}
    </View>
  );
}

const MENU = { key: 'menu', name: 'Menu' };

const styles = StyleSheet.create({
  shown: { flex: 1, outlineWidth: 0 },
  hidden: { display: 'none' },
});
