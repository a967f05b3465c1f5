import { BillingScrollView } from '../BillingScrollView';
import { type BillingPageProps, STEP, useStepReport } from '../steps';
import { BillingPayment } from './BillingPayment';

/** The second step: how the order is paid. */
export const BillingPaymentPage = ({ innerRef }: BillingPageProps) => {
  useStepReport(STEP.PAYMENT, 'Payment Info');
  return (
    <BillingScrollView innerRef={innerRef}>
      <BillingPayment />
    </BillingScrollView>
  );
};
