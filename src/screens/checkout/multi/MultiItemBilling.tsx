import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { SPACE } from '@/core/theme/design.tokens';
import { Divider } from '@/ui';
import { BillingTerms } from '../BillingTerms';
import { MultiItemBillingFooter } from '../travelers/MultiItemBillingFooter';
import { BillingItem } from './BillingItem';

/** The review of an order of several items. */
export const MultiItemBilling = ({ cartItems }: { cartItems: readonly OrderItem[] }) => (
  <View style={styles.page}>
    {cartItems.map((item, index) => (
      // By its place: seats that are held for longer give the item another id.
      <Fragment key={index}>
        <BillingItem cartItem={item} cartItemIdx={index} />
        <Divider />
      </Fragment>
    ))}
    <MultiItemBillingFooter />
    <BillingTerms cartItems={cartItems} />
  </View>
);

const styles = StyleSheet.create({ page: { paddingHorizontal: SPACE.lg } });
