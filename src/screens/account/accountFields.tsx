import { formatMessage } from '@/platform/messages';
import { makeValidators, TextField } from '@/ui/forms';

/*
 * The fields by which a shopper signs in and registers. Phones offer what they keep for them.
 */

interface AccountFieldProps {
  /** What the return key does, beside leaving the field. */
  onSubmitEditing?: () => void;
}

interface NameFieldsProps {
  required?: boolean;
  firstName?: string;
  lastName?: string;
}

export const NameFields = ({ required = false, firstName, lastName }: NameFieldsProps) => {
  const shared = { required, validate: required ? nameRules : undefined, returnKeyType: 'next' } as const;
  return (
    <>
      <TextField
        {...shared}
        fieldKey="firstName"
        label="First Name"
        defaultValue={firstName}
        autoComplete="given-name"
      />
      <TextField {...shared} fieldKey="lastName" label="Last Name" defaultValue={lastName} autoComplete="family-name" />
    </>
  );
};

export const EmailField = ({ onSubmitEditing }: AccountFieldProps) => (
  <TextField
    fieldKey="email"
    label="Email Address"
    validate={emailRules}
    required
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="username"
    keyboardType="email-address"
    returnKeyType="next"
    onSubmitEditing={onSubmitEditing}
  />
);

export const PasswordField = ({ isNew = false, onSubmitEditing }: AccountFieldProps & { isNew?: boolean }) => (
  <TextField
    fieldKey="password"
    label="Password"
    validate={isNew ? newPasswordRules : passwordRules}
    required
    secureTextEntry
    autoCapitalize="none"
    autoComplete={isNew ? 'new-password' : 'current-password'}
    returnKeyType="done"
    onSubmitEditing={onSubmitEditing}
  />
);

const weakPassword = {
  id: 'myAccount.password.error.password',
  defaultMessage: 'Your password does not meet the requirements.',
};

const validators = makeValidators(formatMessage, {
  required: { id: 'login.error.required', defaultMessage: 'Field is required.' },
  email: { id: 'login.error.email', defaultMessage: 'Email address is not valid.' },
  length: weakPassword,
  password: weakPassword,
});

const requiredRules = validators().required();
/** A name of blanks is none: requests leave them out. */
const nameRules = (name: unknown) => requiredRules(String(name ?? '').trim());
const emailRules = validators().required().email();
const passwordRules = requiredRules;
const newPasswordRules = validators().required().isLength({ min: 7 }).isPassword();
