import type { StoreApi } from '@/core/actionKit';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { getOrdersNative } from '@/shop/account/myAccount.nativeActions';
import { ordersState } from '@/shop/account/myAccount.selectors';
import { showError } from '@/ui';

/** A failure is told to a shopper who waits: after a pull, or in front of an empty page. */
export const loadOrders =
  ({ isPulled = false } = {}) =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    await dispatch(getOrdersNative());
    const { status, orderItems } = ordersState(getState());
    if (status === MY_ACCOUNT_STATUS.ERROR && (isPulled || !orderItems))
      showError('Your orders did not load. Please try again.');
  };
