import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, LABELS, TYPES } from '@/analytics';
import { isProductionBuild } from '@/core/environment/envInfo';
import { eventBus } from '@/core/eventBus';
import { createLogger } from '@/core/logger/logger';
import { useSelector, useStore } from '@/core/store/hooks';
import { storageLoaded } from '@/core/store/storageLoaded';
import type { ScreenProps } from '@/navigation/toolkit';
import { animateNextLayout } from '@/platform/animation';
import { useInsets } from '@/platform/safeArea';
import { DrawerAccountHeader } from '@/screens/shared/DrawerAccountHeader';
import { logoutNative } from '@/shop/account/myAccount.nativeActions';
import { hasLogin, isFetching } from '@/shop/account/myAccount.selectors';
import { COLOR, Snackbar, Surface } from '@/ui';
import { dimensions } from '@/ui/dimensions';
import { useStatusBar } from '@/ui/header/useStatusBar';
import { testIdProps } from '@/ui/testIdProps';
import { useTheme } from '@/ui/theme';
import { STATUS } from '@/ui/toolbar/sizes';
import { DrawerItem } from './DrawerItem';
import { DrawerVersions } from './DrawerVersions';

const logger = createLogger('orbel-app-adnz-native.menu');

/** The side menu, and the same as a tab. */
export const Drawer = ({ navigation }: ScreenProps) => {
  const { closeDrawer, navigate } = navigation;
  const isMenu = navigation.routeName === 'Menu';
  const { colors, dark } = useTheme();
  const { bottom } = useInsets();
  const isLoggedIn = useSelector(hasLogin);
  const logout = useLogout();
  useStatusBar(isMenu ? undefined : dark ? 'light-content' : 'dark-content');

  /** Closes the menu for something else than a screen. */
  const closeFor = (next: () => void) => {
    AnalyticsTracker.trackEvent({
      category: 'NativeHeader',
      action: `${ACTIONS.CLICK}:${TYPES.HAMBURGER_MENU}`,
      label: `${LABELS.CLOSE}:${TYPES.HAMBURGER_MENU}`,
    });
    closeDrawer();
    next();
  };

  return (
    <Surface {...testIdProps('Drawer')} style={styles.menu}>
      <View style={[styles.status, isMenu && { backgroundColor: colors.night }]} />
      <DrawerHeader />
      <ScrollView indicatorStyle="white" style={[styles.links, { borderTopColor: colors.hairline }]}>
        {isLoggedIn && (
          <>
            <DrawerItem icon="shopping-basket" title="Order History" onPress={() => navigate('Orders')} />
            <DrawerItem icon="account-circle" title="My Account" onPress={() => navigate('Account')} />
          </>
        )}
        <DrawerItem icon="favorite" title="Favorites" onPress={() => navigate('Favorites')} />
        <DrawerItem icon="call" title="Contact Us" onPress={() => navigate('Contact')} />
        <DrawerItem icon="lock" title="Privacy Policy" onPress={() => navigate('PrivacyPolicy')} />
        <DrawerItem icon="short-text" title="Terms of Use" onPress={() => navigate('TermsOfService')} />
        {isLoggedIn && (
          <DrawerItem
            icon="exit-to-app"
            title="Logout"
            onPress={() => {
              animateNextLayout();
              logout();
              closeFor(() => Snackbar.show('Successfully logged out!', { backgroundColor: COLOR.ardenza.colorForest }));
            }}
          />
        )}
        {!isProductionBuild && (
          <>
            <DrawerItem icon="http" title="Server Select" onPress={() => navigate('Servers')} />
            <DrawerItem
              icon="developer-board"
              title="Forkline Preview Tool"
              onPress={() => closeFor(() => eventBus.emit('TOGGLE_DEV_MENU'))}
            />
          </>
        )}
      </ScrollView>
      <View style={isMenu && { paddingBottom: bottom }}>
        <DrawerVersions />
      </View>
    </Surface>
  );
};

const DrawerHeader = () => {
  const isLoggedIn = useSelector(hasLogin);
  return (
    <View style={{ minHeight: dimensions.width * (isLoggedIn ? 0.5 : 0.35) - STATUS }}>
      <DrawerAccountHeader />
    </View>
  );
};

/**
 * Logs out, without waiting for the end. The first look at the menu does it for a guest, too: of a login that the app has
 * long forgotten, the phone still keeps the password, and the kits their shopper. Not while another login is under way,
 * whose password would go.
 */
const useLogout = () => {
  const { dispatch, getState } = useStore();
  const logout = useCallback(() => {
    dispatch(logoutNative()).catch((error: unknown) => logger.error(error));
  }, [dispatch]);
  useEffect(() => {
    void storageLoaded.then(() => {
      if (!hasLogin(getState()) && !isFetching(getState())) logout();
    });
  }, [logout, getState]);
  return logout;
};

const styles = StyleSheet.create({
  menu: { flex: 1 },
  status: { height: STATUS },
  links: { flex: 1, borderTopWidth: StyleSheet.hairlineWidth },
});
