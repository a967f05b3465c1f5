import { useDispatch, useSelector } from '@/core/store/hooks';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleMoreLessBillingInfoSel } from '@/core/uiSlices/simpleToggle.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { CartTotalDueNow } from '../footer/CartTotalDueNow';
import { DetailedCartTotals } from './DetailedCartTotals';
import { UnfoldingTotal } from './UnfoldingTotal';

/** The total, which unfolds. */
export const CartItemTotalDueNow = () => {
  const dispatch = useDispatch();
  const cartItems = useSelector(cartItemsSelector);
  const isOpen = useSelector(toggleMoreLessBillingInfoSel) ?? false;
  return (
    <>
      <UnfoldingTotal isOpen={isOpen} onPress={() => dispatch(toggle(toggleMoreLessBillingInfoSel))}>
        <CartTotalDueNow />
      </UnfoldingTotal>
      {isOpen && <DetailedCartTotals cartItems={cartItems} />}
    </>
  );
};
