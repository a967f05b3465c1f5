import { StyleSheet } from 'react-native';
import { alpha, COLOR } from '@/core/theme/palette';
import { lazyScreen } from '@/navigation/lazyScreen';
import { createTabs } from '@/navigation/toolkit';
import { useInsets } from '@/platform/safeArea';
import { AccountTab } from '@/screens/account/accountStack';
import { Home } from '@/screens/home/Home';
import { Drawer } from '@/screens/menu/Drawer';
import { Icon, ICON_TYPES, Text } from '@/ui';
import { useLowestBar } from '@/ui/overlays/useLowestBar';
import { useTheme } from '@/ui/theme';

const HEIGHT = 56;

/** The three tabs at the foot of the first screen. */
export const HomeTabs = createTabs(
  {
    Home: { screen: lazyScreen(() => Home), icon: 'home-outline' },
    'My Orders': {
      screen: AccountTab,
      title: 'Orders',
      icon: 'shopping',
    },
    'My Account': {
      screen: lazyScreen(() => Drawer),
      title: 'Account',
      icon: 'account-outline',
    },
  },
  { Icon: TabBarIcon, Label: TabLabel, useStyle: useBarStyle },
);

function useBarStyle() {
  const { colors, elevation } = useTheme();
  const height = HEIGHT + useInsets().bottom;
  useLowestBar(height);
  return {
    ...elevation.bottomBar,
    borderTopWidth: 0,
    height,
    backgroundColor: colors.background,
  };
}

function useOffTint() {
  const { dark, colors } = useTheme();
  return dark ? colors.quiet : alpha(COLOR.ardenza.colorBarfly, 0.65);
}

function TabBarIcon({ name, focused }: { name: string; focused: boolean }) {
  const offTint = useOffTint();
  const color = focused ? COLOR.ardenza.colorArdenzaOrange : offTint;
  return <Icon name={name} iconType={ICON_TYPES.MATERIAL_COMMUNITY} size={26} color={color} />;
}

function TabLabel({ focused, children }: { focused: boolean; children: string }) {
  const { colors } = useTheme();
  const offTint = useOffTint();
  return (
    <Text
      allowFontScaling
      maxFontSizeMultiplier={1.3}
      style={[styles.label, { color: focused ? colors.emberWord : offTint }]}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ label: { fontSize: 12.5, fontWeight: '500' } });
