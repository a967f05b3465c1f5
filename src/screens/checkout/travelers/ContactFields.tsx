import { billingForm } from '@/core/forms/forms.selectors';
import { useSelector } from '@/core/store/hooks';
import { defaultEmail } from '@/shop/account/myAccount.selectors';
import { TextField, type TextFieldProps } from '@/ui/forms';
import { validators } from './travelerValidators';

/** Where the confirmation goes. It belongs to the billing form, whatever form it stands in. */
export const EmailField = (props: Pick<TextFieldProps, 'onFocus'>) => (
  <TextField
    {...props}
    formSelector={billingForm}
    fieldKey="email"
    label="Email Address"
    defaultValue={useSelector(defaultEmail)}
    validate={emailRules}
    required
    autoCapitalize="none"
    autoComplete="email"
    keyboardType="email-address"
    maxLength={80}
    returnKeyType="done"
  />
);

const emailRules = validators().required().email();

/** For `TextField` and `PhoneField`. */
export const phoneProps = {
  formSelector: billingForm,
  fieldKey: 'phone',
  label: 'Phone Number',
  validate: validators().required().phone(),
  required: true,
  autoCapitalize: 'none',
  autoComplete: 'tel',
  keyboardType: 'phone-pad',
  returnKeyType: 'done',
} as const satisfies TextFieldProps;
