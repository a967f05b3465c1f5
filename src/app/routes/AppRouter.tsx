import { useEffect } from 'react';
import { AnalyticsTracker } from '@/analytics';
import { useStore } from '@/core/store/hooks';
import { matchLink } from '@/navigation/matchLink';
import { setCurrentRoute } from '@/navigation/navigation.actions';
import { getCurrentRoute } from '@/navigation/navigation.selectors';
import { NavigationService } from '@/navigation/NavigationService';
import { navigate } from '@/navigation/navigator.actions';
import type { Visit } from '@/navigation/toolkit';
import { links } from '@/platform/links';
import { onConnectionChange } from '@/platform/network';
import { restoreCart } from '@/screens/shared/cart/restoreCart';
import { useCartNotice } from '@/screens/shared/cart/useCartNotice';
import { confirmationSel } from '@/shop/checkout/confirmation.selectors';
import { changeConnectionStatus } from '@/shop/connection/connection.actions';
import { takeLinkedSearch } from '@/shop/search/linkedSearch.actions';
import { Modal } from '@/ui';
import { ConnectionHandler } from '@/ui/connection/ConnectionHandler';
import { DatePickerManager } from '@/ui/dates/datePicker';
import { launch } from './launch';
import { AppContainer } from './navigators';

/** The navigators, tied to the rest of the app: the route in front, the network and links. */
export const AppWithNavigationState = ConnectionHandler(function Router({
  theme,
  opensWith,
}: {
  theme: string;
  opensWith?: Visit;
}) {
  const { dispatch, getState } = useStore();

  useEffect(() => onConnectionChange((connection) => void dispatch(changeConnectionStatus(connection))), [dispatch]);

  useEffect(() => void dispatch(restoreCart()), [dispatch]);
  useCartNotice();

  useEffect(() => {
    const follow = (link: string | null) => {
      const route = link ? matchLink(link) : undefined;
      if (!route) return;
      // They lie over every screen, and so over the one that opens.
      Modal.dismiss();
      DatePickerManager.dismiss();
      dispatch(takeLinkedSearch(route.params));
      dispatch(navigate(route.routeName, route.params));
      NavigationService.navigate(route.routeName, route.params);
    };
    const open = (link: string | null) => {
      if (link) follow(link);
      // The app was closed at the confirmation: guests find the order nowhere else.
      else if (confirmationSel(getState()).Order) NavigationService.navigate('Confirmation');
    };
    // Its page may be the one that cannot be rendered: "Try Again" mounts the router anew, and must lead to another.
    if (!launch.isFollowed) links.getLaunchUrl().then(open, () => undefined);
    launch.isFollowed = true;
    return links.onUrl(follow);
  }, [dispatch, getState]);

  const reportRoute = () => {
    const { routeName, params } = NavigationService.getCurrentRoute() ?? {};
    if (!routeName || routeName === getCurrentRoute(getState())) return;
    dispatch(setCurrentRoute(routeName));
    AnalyticsTracker.trackScreenView({ screenName: routeName, screenParams: { ...params } });
  };

  return (
    <AppContainer
      screenProps={{ theme }}
      opensWith={opensWith}
      onMount={NavigationService.attach}
      // A navigator that was just opened has its first route a moment later.
      onChange={() => void setTimeout(reportRoute)}
    />
  );
});
