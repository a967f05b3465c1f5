import { useEffect } from 'react';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { BillingScrollView } from '../BillingScrollView';
import { Confirmation } from './Confirmation';

/** The third step: the order as it has been booked. */
export const BillingConfirmationPage = () => {
  useEffect(() => {
    AnalyticsTracker.trackEvent({
      action: ACTIONS.IMPRESSION,
      type: 'Step 3',
      category: 'Billing Page Steps',
      label: 'Confirmation Page',
    });
  }, []);
  return (
    <BillingScrollView>
      <Confirmation />
    </BillingScrollView>
  );
};
