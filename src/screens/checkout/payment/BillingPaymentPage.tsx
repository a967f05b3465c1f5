import { useEffect } from 'react';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { BillingScrollView } from '../BillingScrollView';
import type { BillingPageProps } from '../steps';
import { BillingPayment } from './BillingPayment';

/** The second step: how the order is paid. */
export const BillingPaymentPage = ({ innerRef }: BillingPageProps) => {
  useEffect(() => {
    AnalyticsTracker.trackEvent({
      action: ACTIONS.IMPRESSION,
      type: 'Step 2',
      category: 'Billing Page Steps',
      label: 'Payment Info',
    });
  }, []);
  return (
    <BillingScrollView innerRef={innerRef}>
      <BillingPayment />
    </BillingScrollView>
  );
};
