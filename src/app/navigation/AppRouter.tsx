import { useEffect } from 'react';
import { AnalyticsTracker } from '@/analytics';
import { changeConnectionStatus } from '@/core/connection/connection.actions';
import { matchLink } from '@/core/navigation/matchLink';
import { setCurrentRoute } from '@/core/navigation/navigation.actions';
import { getCurrentRoute } from '@/core/navigation/navigation.selectors';
import { NavigationService } from '@/core/navigation/NavigationService';
import { navigate } from '@/core/navigation/navigator.actions';
import { frontRoute } from '@/core/navigation/navigatorState';
import { useStore } from '@/core/store/hooks';
import { COLOR } from '@/core/theme/palette';
import { ConnectionHandler } from '@/navigation/ConnectionHandler';
import { createContainer, createDrawer, createStack } from '@/navigation/toolkit';
import { links } from '@/platform/links';
import { onConnectionChange } from '@/platform/network';
import { ProductRoutes } from './routes';
import { DefaultScreen, Drawer, LoginOrdersStack } from './screens';

const cardColor = COLOR.grey900;

export const ProductStackNavigator = createStack(ProductRoutes, { initialRoute: 'Home', cardColor });

export const AppRouter = createStack(
  {
    Main: {
      screen: createDrawer(
        { ProductStackNavigator: { screen: ProductStackNavigator } },
        { menu: Drawer, opensOn: 'Home' },
      ),
    },
    Modal: { screen: DefaultScreen, presentation: 'modal' },
    LoginModal: { screen: LoginOrdersStack, presentation: 'modal' },
  },
  { initialRoute: 'Main', cardColor, gestures: false },
);

export const AppContainer = createContainer(AppRouter);

/** The navigators, tied to the rest of the app: the route in front, the network and links. */
export const AppWithNavigationState = ConnectionHandler(function Router({ theme }: { theme: string }) {
  const { dispatch, getState } = useStore();

  useEffect(() => onConnectionChange((connection) => void dispatch(changeConnectionStatus(connection))), [dispatch]);

  useEffect(() => {
    const follow = (link: string | null) => {
      const route = link === null ? undefined : matchLink(link);
      if (!route) return;
      dispatch(navigate(route.routeName, route.params));
      NavigationService.navigate(route.routeName, route.params);
    };
    links.getLaunchUrl().then(follow, () => undefined);
    return links.onUrl(follow);
  }, [dispatch]);

  return (
    <AppContainer
      screenProps={{ theme }}
      onReady={NavigationService.attach}
      onChange={(state) => {
        const route = frontRoute(state);
        if (!route || route.name === getCurrentRoute(getState())) return;
        dispatch(setCurrentRoute(route.name));
        AnalyticsTracker.trackScreenView({ screenName: route.name, screenParams: { ...route.params } });
      }}
    />
  );
});
