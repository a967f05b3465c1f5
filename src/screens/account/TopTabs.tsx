import { StyleSheet } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { createTopTabs, type ScreenComponent, type TopTabsLook } from '@/navigation/toolkit';
import { useTheme } from '@/ui/theme';

/** Tabs under a header, in the app's look. An option replaces the default of the same name. */
export const TopTabs = (
  routes: Readonly<Record<string, ScreenComponent>>,
  options?: TopTabsLook,
  initialRoute?: string,
) => {
  const useLook = (): TopTabsLook => {
    const { colors } = useTheme();
    return {
      swipeEnabled: true,
      animationEnabled: false,
      tabBarActiveTintColor: colors.emberWord,
      tabBarInactiveTintColor: colors.text,
      tabBarPressColor: colors.ripple,
      tabBarStyle: [styles.bar, { backgroundColor: colors.background, borderBottomColor: colors.line }],
      tabBarIndicatorStyle: [styles.indicator, { backgroundColor: colors.primary }],
      tabBarAllowFontScaling: false,
      tabBarLabelStyle: styles.label,
      sceneStyle: { backgroundColor: colors.surface },
      ...options,
    };
  };
  const entries = Object.entries(routes).map(([name, screen]) => [name, { screen }]);
  return createTopTabs(Object.fromEntries(entries), useLook, initialRoute);
};

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, boxShadow: 'none', elevation: 0 },
  indicator: { height: 2.5 },
  label: { ...TYPE.row, textAlign: 'center', textTransform: 'capitalize' },
});
