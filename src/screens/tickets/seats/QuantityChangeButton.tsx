import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { toggleOn } from '@/core/uiSlices/simpleToggle.actions';
import { toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { counted } from '@/core/util/text';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { getSelectedQuantity } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** The chosen number of tickets. A press asks for another one. */
export const QuantityChangeButton = () => {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const quantity = useSelector(getSelectedQuantity);
  return (
    <Ripple
      aria-label={`${counted(quantity, 'ticket')}, change`}
      disabled={useIsUnderWay()}
      onPress={() => dispatch(toggleOn(toggleTicketQuantitySelection))}
      style={[styles.button, { borderLeftColor: colors.hairline }]}
    >
      <Icon name="confirmation-number" color={colors.primary} />
      <Text style={styles.count}>{quantity}</Text>
    </Ripple>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 65,
    borderLeftWidth: StyleSheet.hairlineWidth,
  },
  count: { ...TYPE.row, fontWeight: '700' },
});
