import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { type AnyRoute, useIsInFront, useNavigator } from '@/navigation/toolkit';
import { areOrdersReady, isFetchingOrders, isLoggedInSelector, ordersState } from '@/shop/account/myAccount.selectors';
import { Indicator } from '@/ui';
import { Header } from '@/ui/header/Header';
import { useStatusBar } from '@/ui/header/useStatusBar';
import { useTheme } from '@/ui/theme';
import { TopTabs } from '../TopTabs';
import { loadOrders } from './loadOrders';
import { OrderHistoryList } from './OrderHistoryList';

interface MyOrdersProps {
  /** Takes the place of the page when the shopper is not signed in. */
  signInRoute: AnyRoute;
  /** False in the tab, which has nothing to go back to. */
  canLeave?: boolean;
}

export const OrdersPage = () => <MyOrders signInRoute="BillingLogin" />;
/** For the stack of the sign-in. */
export const OrdersBesideSignIn = () => <MyOrders signInRoute="Login" />;
export const OrdersTab = () => <MyOrders signInRoute="Login" canLeave={false} />;

/** What the shopper has bought. */
const MyOrders = ({ signInRoute, canLeave = true }: MyOrdersProps) => {
  const { dark, colors } = useTheme();
  const ground = { backgroundColor: colors.background };
  const words = { color: colors.text };
  useStatusBar(dark ? 'light-content' : 'dark-content');
  return (
    <Header
      title="My Orders"
      isSearchable={false}
      leftIcon={canLeave ? undefined : ''}
      statusbarStyle={ground}
      toolbarStyle={ground}
      leftElement={words}
      textStyle={words}
    >
      <Orders signInRoute={signInRoute} />
    </Header>
  );
};

const Orders = ({ signInRoute }: { signInRoute: AnyRoute }) => {
  const dispatch = useDispatch();
  const { replace } = useNavigator();
  const isLoggedIn = useSelector(isLoggedInSelector);
  const isInFront = useIsInFront();
  const signIn = useEffectEvent(() => replace(signInRoute));
  useEffect(() => {
    if (!isInFront) return;
    if (isLoggedIn) void dispatch(loadOrders());
    else signIn();
  }, [dispatch, isInFront, isLoggedIn]);
  return <OrderTabs />;
};

const OrdersOfTab = ({ showPastOrders }: { showPastOrders: boolean }) => {
  const dispatch = useDispatch();
  const isFetching = useSelector(isFetchingOrders);
  const areHeld = useSelector((state) => areOrdersReady(state) || ordersState(state).orderItems !== undefined);
  const [isPulled, setIsPulled] = useState(false);
  const pull = async () => {
    setIsPulled(true);
    await dispatch(loadOrders({ isPulled: true }));
    setIsPulled(false);
  };
  return (
    <Indicator fullScreen shouldDisplay={isFetching && !isPulled && !areHeld}>
      <OrderHistoryList
        showPastOrders={showPastOrders}
        isLoaded={areHeld}
        isRefreshing={isPulled && isFetching}
        onRefresh={pull}
      />
    </Indicator>
  );
};

const OrderTabs = TopTabs({
  Upcoming: () => <OrdersOfTab showPastOrders={false} />,
  Past: () => <OrdersOfTab showPastOrders />,
});
