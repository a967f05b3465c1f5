import { useEffect } from 'react';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { useSelector } from '@/core/store/hooks';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { BillingScrollView } from './BillingScrollView';
import { MultiItemBilling } from './multi/MultiItemBilling';
import { SingleItemBilling } from './single/SingleItemBilling';
import type { BillingPageProps } from './steps';

/** The first step: what is bought, and for whom. */
export const BillingReviewPage = ({ innerRef, ...product }: BillingPageProps) => {
  useEffect(() => {
    AnalyticsTracker.trackEvent({
      action: ACTIONS.IMPRESSION,
      type: 'Step 1',
      category: 'Billing Page Steps',
      label: 'Traveler Info',
    });
  }, []);
  const cartItems = useSelector(cartItemsSelector);
  return (
    <BillingScrollView innerRef={innerRef}>
      {cartItems.length === 1 ? <SingleItemBilling {...product} /> : <MultiItemBilling cartItems={cartItems} />}
    </BillingScrollView>
  );
};
