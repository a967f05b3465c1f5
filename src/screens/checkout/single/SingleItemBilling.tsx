import { StyleSheet, View } from 'react-native';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { unorderedCartItemsSelector } from '@/shop/cart/cart.selectors';
import { Divider } from '@/ui';
import { CartTotalDueNow } from '../footer/CartTotalDueNow';
import type { CheckoutProduct } from '../steps';
import { BillingInformation } from '../totals/BillingInformation';
import { BillingTravelerInfo } from '../travelers/BillingTravelerInfo';
import { BillingHeader } from './BillingHeader';

/** The review of an order of one item: all about it from top to bottom, then who it is for. */
export const SingleItemBilling = ({ productType }: CheckoutProduct) => {
  const cartItems = useSelector(unorderedCartItemsSelector);
  const isHotel = productType === PRODUCT_TYPE.HOTEL;
  return (
    <>
      <BillingHeader />
      <View style={styles.page}>
        <Divider />
        {isHotel ? <BillingInformation showOnlyTotal cartItems={cartItems} /> : <CartTotalDueNow />}
        <Divider />
        <BillingTravelerInfo />
      </View>
    </>
  );
};

const styles = StyleSheet.create({ page: { paddingHorizontal: SPACE.lg } });
