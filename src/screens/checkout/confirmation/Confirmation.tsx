import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsTracker } from '@/analytics';
import { useStore } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { EMPTY_LIST } from '@/core/util/empty';
import { ErrorBoundary } from '@/platform/ErrorBoundary';
import { getOrdersNative } from '@/shop/account/myAccount.nativeActions';
import { accessToken } from '@/shop/account/myAccount.selectors';
import { loadProductsOf } from '@/shop/cart/cart.load';
import { isCartBookedSelector } from '@/shop/cart/cart.selectors';
import { bookingSettled } from '@/shop/cart/unconfirmedBooking';
import { resetConfirmation } from '@/shop/checkout/confirmation.actions';
import { confirmationSel } from '@/shop/checkout/confirmation.selectors';
import { resetSession } from '@/shop/checkout/session.actions';
import { setDefaultDates } from '@/shop/search/searchWidget/searchDates.actions';
import { Indicator } from '@/ui';
import { ConfirmationBilling } from './ConfirmationBilling';
import { ConfirmationDetails } from './ConfirmationDetails';
import { ConfirmationNumber } from './ConfirmationNumber';
import { ConfirmationThankYouMessage } from './ConfirmationThankYouMessage';
import { Itinerary } from './Itinerary';

/**
 * The order that has just been booked. Leaving it ends the purchase. A record that cannot be shown costs its own section: a
 * guest finds the order's number nowhere else.
 */
export const Confirmation = () => {
  const { dispatch, getState } = useStore();
  // As it was at first: the store forgets the order while the page still slides away.
  const [confirmation] = useState(() => confirmationSel(getState()));
  const { Order: order, BillingInfo, Payments } = confirmation;

  useEffect(() => void dispatch(loadProductsOf(order?.OrderItems?.OrderItem)), [order, dispatch]);

  useEffect(() => {
    // After a restart it is an older order, and a newer one may be in doubt.
    if (!order || !isCartBookedSelector(getState())) return;
    dispatch(bookingSettled());
    const { '@ConfirmationNumber': confirmationNumber, OrderItems, Total, Fees } = order;
    AnalyticsTracker.trackTransaction({
      confirmationNumber,
      eventData: { orderItems: OrderItems, orderTotal: Total, orderFees: Fees },
    });
    // The new tickets may next be wanted at a door without a network.
    if (accessToken(getState())) void dispatch(getOrdersNative());
  }, [order, dispatch, getState]);

  useEffect(
    () => () => {
      // A new cart may have been begun meanwhile, or this was a link without an order.
      if (!isCartBookedSelector(getState())) {
        dispatch(resetConfirmation());
        return;
      }
      dispatch(resetSession());
      dispatch(setDefaultDates());
    },
    [dispatch, getState],
  );

  if (!order) {
    return (
      <View style={styles.waiting}>
        <Indicator shouldDisplay />
      </View>
    );
  }
  const orderItems = order.OrderItems?.OrderItem ?? EMPTY_LIST;
  return (
    <View style={styles.sections}>
      <ConfirmationNumber confirmationId={order['@ConfirmationNumber']} />
      <ErrorBoundary>
        <Itinerary orderItems={orderItems} />
      </ErrorBoundary>
      <ErrorBoundary>
        <ConfirmationDetails orderItems={orderItems} confirmation={confirmation} />
      </ErrorBoundary>
      <ErrorBoundary>
        <ConfirmationBilling orderItems={orderItems} payments={Payments?.Payment ?? EMPTY_LIST} />
      </ErrorBoundary>
      <ErrorBoundary>
        <ConfirmationThankYouMessage email={BillingInfo?.Email} />
      </ErrorBoundary>
    </View>
  );
};

const styles = StyleSheet.create({
  waiting: { height: 200 },
  sections: { gap: SPACE.xl, paddingHorizontal: SPACE.lg },
});
