import { useEffect } from 'react';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { BillingScrollView } from './BillingScrollView';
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
  return (
    <BillingScrollView innerRef={innerRef}>
      <SingleItemBilling {...product} />
    </BillingScrollView>
  );
};
