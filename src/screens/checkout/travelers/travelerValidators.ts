import { formatMessage } from '@/platform/messages';
import { makeValidators } from '@/ui/forms';

/** The rules of the fields that ask who travels, and how they can be reached. */
export const validators = makeValidators(formatMessage, {
  required: { id: 'guestInfo.error.required', defaultMessage: 'Field is required.' },
  properName: { id: 'guestInfo.error.properName', defaultMessage: 'Must contain {min} to {max} characters.' },
  email: { id: 'billing.contactInfo.error.email', defaultMessage: 'Email address is not valid.' },
  phone: {
    id: 'billing.paymentInfo.error.phone',
    defaultMessage: 'Please enter a valid phone number and try again.',
  },
});
