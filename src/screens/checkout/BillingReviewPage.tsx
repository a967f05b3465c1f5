import { useSelector } from '@/core/store/hooks';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { BillingScrollView } from './BillingScrollView';
import { MultiItemBilling } from './multi/MultiItemBilling';
import { SingleItemBilling } from './single/SingleItemBilling';
import { type BillingPageProps, STEP, useStepReport } from './steps';

/** The first step: what is bought, and for whom. */
export const BillingReviewPage = ({ innerRef, ...product }: BillingPageProps) => {
  useStepReport(STEP.REVIEW, 'Traveler Info');
  const cartItems = useSelector(cartItemsSelector);
  return (
    <BillingScrollView innerRef={innerRef}>
      {cartItems.length === 1 ? <SingleItemBilling {...product} /> : <MultiItemBilling cartItems={cartItems} />}
    </BillingScrollView>
  );
};
