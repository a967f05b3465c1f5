import { StyleSheet, View } from 'react-native';
import { PAYMENT_TYPES } from '@/api/api.constants';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { toggleMoreLessBillingInfoSel } from '@/core/uiSlices/simpleToggle.selectors';
import { formatUsd } from '@/core/util/money';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { firstItemType } from '@/shop/cart/firstCartItem.selectors';
import { Divider, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { PromoCodeButton } from '../codes/PromoCodeButton';
import { DetailedCartTotals } from '../totals/DetailedCartTotals';
import { BillingSelectOptions } from './BillingSelectOptions';
import { CardForm } from './CardForm';
import { DetailedCartGroupedTotals } from './DetailedCartGroupedTotals';

export const BillingPayment = () => {
  const { colors } = useTheme();
  const due = useSelector(balanceDue);
  const isUnfolded = useSelector(toggleMoreLessBillingInfoSel);
  return (
    <View style={styles.page}>
      <BillingSelectOptions />
      <PromoCodeButton />
      <Divider />
      <PaymentArea isPaid={due <= 0} />
      <Text style={[styles.urgency, { color: colors.errorWord }]}>Book now, prices may go up soon.</Text>
      {due > 0 && (
        <Text style={[TYPE.body, { color: colors.quiet }]}>
          {`By clicking on the "Place Order" button, you understand that your credit card will be charged ${formatUsd(due)} by Ardenza and/or our reservation partners.`}
        </Text>
      )}
      {isUnfolded && <Totals />}
    </View>
  );
};

/** What the price bar unfolds. */
const Totals = () => {
  const cartItems = useSelector(cartItemsSelector);
  const itemType = useSelector(firstItemType);
  return (
    <>
      <Divider />
      {cartItems.length === 1 ? (
        <DetailedCartTotals cartItems={cartItems} itemType={itemType} />
      ) : (
        <DetailedCartGroupedTotals cartItems={cartItems} />
      )}
    </>
  );
};

/** What the chosen way to pay asks for. Wallets ask in sheets of their own. */
const PaymentArea = ({ isPaid }: { isPaid: boolean }) => {
  const { colors } = useTheme();
  const type = useSelector((state) => state.cart.paymentType);
  switch (type) {
    case PAYMENT_TYPES.CREDIT_CARD:
      return !isPaid && <CardForm />;
    case PAYMENT_TYPES.PAYPAL_BRAINTREE:
    case PAYMENT_TYPES.APPLE_PAY:
    case PAYMENT_TYPES.GOOGLE_PAY:
      return null;
    default:
      return <Text style={{ color: colors.errorWord }}>Please select a payment type from the list.</Text>;
  }
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: SPACE.lg },
  urgency: { ...TYPE.row, fontSize: 17, textAlign: 'center', marginVertical: SPACE.sm },
});
