import { BillingScrollView } from '../BillingScrollView';
import { STEP, useStepReport } from '../steps';
import { Confirmation } from './Confirmation';

/** The third step: the order as it has been booked. */
export const BillingConfirmationPage = () => {
  useStepReport(STEP.CONFIRMATION, 'Confirmation Page');
  return (
    <BillingScrollView>
      <Confirmation />
    </BillingScrollView>
  );
};
