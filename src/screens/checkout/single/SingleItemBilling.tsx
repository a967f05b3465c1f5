import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import type { CheckoutProduct } from '../steps';
import { BillingTravelerInfo } from '../travelers/BillingTravelerInfo';

/** The review of an order of one item. */
export const SingleItemBilling = (_product: CheckoutProduct) => (
  <View style={styles.page}>
    <BillingTravelerInfo />
  </View>
);

const styles = StyleSheet.create({ page: { paddingHorizontal: SPACE.lg } });
