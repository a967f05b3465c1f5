import type { StoreApi } from '@/core/actionKit';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { getOrdersNative } from '@/shop/account/myAccount.nativeActions';
import { ordersState } from '@/shop/account/myAccount.selectors';
import { showError } from '@/ui';

/** For a pull of the list: whoever pulls is told of a failure. */
export const pullOrders =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    await dispatch(getOrdersNative());
    if (ordersState(getState()).status === MY_ACCOUNT_STATUS.ERROR)
      showError('Your orders did not load. Please try again.');
  };
