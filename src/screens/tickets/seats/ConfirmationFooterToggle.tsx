import { StyleSheet, View } from 'react-native';
import { FEATURES } from '@/core/features/features';
import { featureToggle } from '@/core/features/FeatureToggle';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { AddToCartButton } from '@/screens/tickets/AddToCartButton';
import { seatSelectAndContinueToCartOrBilling } from '@/shop/buying/chooseSeats';
import { getAssignedSeatTotalQuantityAndPrice } from '@/shop/tickets/skuSeating/bestFit.selectors';
import { Icon, Price, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { ConfirmationNextButton } from './ConfirmationNextButton';

/** What the chosen seats cost, and one button. */
export const ConfirmationFooter = () => (
  <View style={styles.footer}>
    <Summary />
    <ConfirmationNextButton />
  </View>
);

/** What the chosen seats cost, with a button that leads to the cart, and one that leads to the payment. */
export const ConfirmationFooterNativeCart = () => (
  <View style={styles.footer}>
    <Summary />
    <View style={styles.line}>
      <AddToCartButton
        flow={({ dispatch }) => dispatch(seatSelectAndContinueToCartOrBilling({ cartRouteName: true }))}
      />
      <ConfirmationNextButton />
    </View>
  </View>
);

export const ConfirmationFooterToggle = featureToggle(FEATURES.NATIVE_CART)(
  ConfirmationFooterNativeCart,
  ConfirmationFooter,
);

const Summary = () => (
  <View style={styles.summary}>
    <SelectedTicketsCount />
    <TotalTicketPrice />
  </View>
);

export const SelectedTicketsCount = () => {
  const { colors } = useTheme();
  const { qty } = useSelector(getAssignedSeatTotalQuantityAndPrice);
  if (qty === 0) return null;
  return (
    <View style={styles.count}>
      <Icon name="confirmation-number" size={20} color={colors.primary} />
      <Text style={TYPE.row}>{counted(qty, 'Ticket')}</Text>
    </View>
  );
};

export const TotalTicketPrice = () => {
  const { price } = useSelector(getAssignedSeatTotalQuantityAndPrice);
  return price !== 0 && <Price price={price} unit="+Fees" size="bar" style={styles.price} />;
};

const styles = StyleSheet.create({
  footer: { rowGap: SPACE.sm, paddingTop: SPACE.md },
  summary: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 6 },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: SPACE.sm },
  // The glyph, not the area around it, stands at the edge.
  count: { flexDirection: 'row', alignItems: 'center', columnGap: SPACE.xs, marginLeft: -5 },
  // Also where there is no count at its left.
  price: { marginLeft: 'auto' },
});
