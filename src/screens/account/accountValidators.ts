import { formatMessage } from '@/platform/messages';
import { makeValidators } from '@/ui/forms';

const password = {
  id: 'myAccount.password.error.password',
  defaultMessage: 'Your password does not meet the requirements.',
};

/** The rules of the fields by which a shopper signs in and registers. */
export const validators = makeValidators(formatMessage, {
  required: { id: 'login.error.required', defaultMessage: 'Field is required.' },
  email: { id: 'login.error.email', defaultMessage: 'Email address is not valid.' },
  length: password,
  password,
});
