import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleMoreLessBillingInfoSel } from '@/core/uiSlices/simpleToggle.selectors';
import { Ripple } from '@/ui';
import { CartItemsQuantity } from './CartItemsQuantity';
import { CartTotalDueNow } from './CartTotalDueNow';
import { TurningArrow } from './TurningArrow';

/** How many tickets, and what they cost. On the payment step a press unfolds how the total comes about. */
export const CartPriceDetails = ({ disabled = false }: { disabled?: boolean }) => {
  const dispatch = useDispatch();
  const isOpen = useSelector(toggleMoreLessBillingInfoSel) ?? false;
  return (
    <View style={styles.row}>
      {!disabled && <TurningArrow isOpen={isOpen} />}
      <View style={styles.words}>
        <CartItemsQuantity />
        <CartTotalDueNow totalDueLabel="Total: " />
      </View>
      {!disabled && (
        // Over the words, which screen readers read out by themselves.
        <Ripple
          aria-label="Price details"
          aria-expanded={isOpen}
          onPress={() => dispatch(toggle(toggleMoreLessBillingInfoSel))}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1 },
});
