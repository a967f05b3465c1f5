import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SIZE } from '@/core/theme/design.tokens';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleMoreLessBillingInfoSel } from '@/core/uiSlices/simpleToggle.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { Ripple } from '@/ui';
import { CartTotalDueNow } from '../footer/CartTotalDueNow';
import { TurningArrow } from '../footer/TurningArrow';
import { DetailedCartTotals } from './DetailedCartTotals';

/** The total, which unfolds. */
export const CartItemTotalDueNow = () => {
  const dispatch = useDispatch();
  const cartItems = useSelector(cartItemsSelector);
  const isOpen = useSelector(toggleMoreLessBillingInfoSel) ?? false;
  return (
    <>
      <Ripple
        role="button"
        aria-expanded={isOpen}
        onPress={() => dispatch(toggle(toggleMoreLessBillingInfoSel))}
        style={styles.row}
      >
        <TurningArrow isOpen={isOpen} />
        <CartTotalDueNow />
      </Ripple>
      {isOpen && <DetailedCartTotals cartItems={cartItems} />}
    </>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', minHeight: SIZE.target } });
