import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector, useStore } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { isCartBookedSelector } from '@/shop/cart/cart.selectors';
import { orderInfo } from '@/shop/checkout/confirmation.selectors';
import { resetSession } from '@/shop/checkout/session.actions';
import { Text } from '@/ui';
import { BillingScrollView } from '../BillingScrollView';

/** The third step: the order as it has been booked. Leaving it ends the purchase. */
export const BillingConfirmationPage = () => {
  const { dispatch, getState } = useStore();
  const number = useSelector((state) => orderInfo(state)['@ConfirmationNumber']);
  useEffect(
    () => () => {
      if (isCartBookedSelector(getState())) void dispatch(resetSession());
    },
    [dispatch, getState],
  );
  return (
    <BillingScrollView>
      <Text selectable style={styles.number}>{`Confirmation Number: ${number ?? ''}`}</Text>
    </BillingScrollView>
  );
};

const styles = StyleSheet.create({ number: { ...TYPE.heading, margin: 16, textAlign: 'center' } });
