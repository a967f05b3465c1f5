import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { createNavigator, entriesOf, type NavigatorComponent, type RouteEntry } from './routes';

/** How the bar and the pages look, and whether pages can be swiped. */
export type TopTabsLook = Omit<MaterialTopTabNavigationOptions, 'title'>;

/**
 * Pages side by side under a bar with the names of their routes. All of them take the parameters with which the tabs
 * themselves are opened. The look is a hook, so that it follows the theme.
 */
export function createTopTabs(
  tabs: Readonly<Record<string, Pick<RouteEntry, 'screen'>>>,
  useLook: () => TopTabsLook,
  initialRoute?: string,
): NavigatorComponent {
  const Tabs = createMaterialTopTabNavigator();
  const entries = entriesOf(tabs);
  return createNavigator(tabs, function TopTabRoutes({ openedWith }) {
    const look = useLook();
    const { width } = useWindowDimensions();
    const [isSwiping, setIsSwiping] = useState(false);
    const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
    useEffect(() => () => clearTimeout(settling.current), []);
    const swipeStart = () => {
      clearTimeout(settling.current);
      setIsSwiping(true);
    };
    // The page that slides in is in front only when it has come to rest.
    const swipeEnd = () => {
      clearTimeout(settling.current);
      settling.current = setTimeout(() => setIsSwiping(false), 1500);
    };
    return (
      <Tabs.Navigator
        initialRouteName={initialRoute}
        // Else the first frame shows the pages under each other.
        initialLayout={{ width }}
        screenOptions={look}
        screenListeners={{ swipeStart, swipeEnd }}
        screenLayout={({ children }) => <TabPage isSwiping={isSwiping}>{children}</TabPage>}
      >
        {entries.map(({ name, component }) => (
          <Tabs.Screen key={name} name={name} component={component} initialParams={openedWith} />
        ))}
      </Tabs.Navigator>
    );
  });
}

/** Keyboards and screen readers would reach the page beside the one in front. */
function TabPage({ isSwiping, children }: { isSwiping: boolean; children: ReactNode }) {
  const isInFront = useIsFocused();
  return <View style={isSwiping || isInFront ? styles.shown : styles.hidden}>{children}</View>;
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
