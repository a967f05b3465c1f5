import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { useIsInFront, useNavigator } from '@/navigation/toolkit';
import { useRenewedLogin } from '@/screens/shared/useRenewedLogin';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { getOrdersNative } from '@/shop/account/myAccount.nativeActions';
import { areOrdersReady, hasLogin, isFetchingOrders, ordersState } from '@/shop/account/myAccount.selectors';
import { Indicator } from '@/ui';
import { Header } from '@/ui/header/Header';
import { useStatusBar } from '@/ui/header/useStatusBar';
import { useTheme } from '@/ui/theme';
import { TopTabs } from '../TopTabs';
import { OrderHistoryList } from './OrderHistoryList';
import { pullOrders } from './pullOrders';

/** What the shopper has bought. In the tab, there is nothing to go back to. */
export const Orders = ({ canLeave = true }: { canLeave?: boolean }) => {
  const { dark, colors } = useTheme();
  const ground = { backgroundColor: colors.background };
  const words = { color: colors.text };
  useStatusBar(dark ? 'light-content' : 'dark-content');

  const dispatch = useDispatch();
  const { replace } = useNavigator();
  const isLoggedIn = useSelector(hasLogin);
  const isInFront = useIsInFront();
  useRenewedLogin(() => dispatch(getOrdersNative()));
  const signIn = useEffectEvent(() => replace('Tabs'));
  useEffect(() => {
    if (isInFront && !isLoggedIn) signIn();
  }, [isInFront, isLoggedIn]);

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
      <OrderTabs />
    </Header>
  );
};

const OrdersOfTab = ({ showPastOrders }: { showPastOrders: boolean }) => {
  const dispatch = useDispatch();
  const isFetching = useSelector(isFetchingOrders);
  const areHeld = useSelector((state) => areOrdersReady(state) || ordersState(state).orderItems !== undefined);
  const hasFailed = useSelector((state) => ordersState(state).status === MY_ACCOUNT_STATUS.ERROR);
  const [isPulled, setIsPulled] = useState(false);
  const pull = async () => {
    setIsPulled(true);
    await dispatch(pullOrders());
    setIsPulled(false);
  };
  return (
    <Indicator fullScreen shouldDisplay={isFetching && !isPulled && !areHeld}>
      <OrderHistoryList
        showPastOrders={showPastOrders}
        isLoaded={areHeld}
        onRetry={hasFailed ? () => void dispatch(getOrdersNative()) : undefined}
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
