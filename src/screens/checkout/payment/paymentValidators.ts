import { formatMessage } from '@/platform/messages';
import { makeValidators } from '@/ui/forms';

export const validators = makeValidators(formatMessage, {
  required: { id: 'billing.paymentInfo.error.required', defaultMessage: 'Field is required.' },
  properName: {
    id: 'billing.paymentInfo.error.properName',
    defaultMessage: 'Must contain {min} to {max} characters.',
  },
  creditCard: { id: 'billing.paymentInfo.error.creditCard', defaultMessage: 'Invalid card number' },
  ccExpMonth: { id: 'billing.paymentInfo.error.ccExpMonth', defaultMessage: 'Month is in the past.' },
  ccCvn: { id: 'billing.paymentInfo.error.ccCvn', defaultMessage: 'Must be {min} to {max} digits' },
  postalCode: {
    id: 'billing.paymentInfo.error.postalCode',
    defaultMessage: 'Invalid postal code for {country}.',
  },
});
