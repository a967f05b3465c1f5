import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { ViewStyle } from 'react-native';
import { useIsMeant } from '@/platform/patience';
import { createNavigator, entriesOf, type NavigatorComponent, type RouteEntry } from './routes';

interface TabEntry extends Pick<RouteEntry, 'screen'> {
  /** Without one, the tab bears the name of its route. */
  readonly title?: string;
  readonly icon: string;
}

/** How the bar of the tabs looks: it is rendered with these, so that it follows the theme. */
interface TabBarLook {
  readonly Icon: ComponentType<{ name: string; focused: boolean }>;
  readonly Label: ComponentType<{ focused: boolean; children: string }>;
  readonly useStyle: () => ViewStyle;
}

/** Tabs with a bar at the foot. */
export function createTabs(
  tabs: Readonly<Record<string, TabEntry>>,
  { Icon, Label, useStyle }: TabBarLook,
): NavigatorComponent {
  const Tabs = createBottomTabNavigator();
  const entries = entriesOf(tabs);
  function TabRoutes() {
    const tabBarStyle = useStyle();
    const isMeant = useIsMeant();
    return (
      <Tabs.Navigator screenOptions={{ headerShown: false, tabBarStyle }}>
        {entries.map(({ name, entry: { title, icon }, component }) => (
          <Tabs.Screen
            key={name}
            name={name}
            component={component}
            options={{
              title,
              tabBarIcon: ({ focused }) => <Icon name={icon} focused={focused} />,
              tabBarLabel: ({ focused, children }) => <Label focused={focused}>{children}</Label>,
            }}
            listeners={({ navigation }) => ({
              tabPress: (press) => {
                const isWanted = isMeant();
                // The bar itself would open the tab with the parameters that it had before.
                if (!isWanted || !navigation.isFocused()) press.preventDefault();
                if (isWanted) navigation.navigate(name, { navigateFromBottomBar: true }, { merge: true });
              },
            })}
          />
        ))}
      </Tabs.Navigator>
    );
  }
  return createNavigator(tabs, TabRoutes, 'tabs');
}
