import { TextField } from '@/ui/forms';
import { validators } from './accountValidators';

/** The address that a shopper signs in with. Phones offer the one that they keep. */
export const AccountEmailField = ({ returnKeyType = 'next' }: { returnKeyType?: 'next' | 'done' }) => (
  <TextField
    fieldKey="email"
    label="Email Address"
    validate={emailRules}
    required
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="username"
    keyboardType="email-address"
    returnKeyType={returnKeyType}
  />
);

const emailRules = validators().required().email();
