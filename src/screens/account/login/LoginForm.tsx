import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { loginForm } from '@/core/forms/forms.selectors';
import { useDispatch } from '@/core/store/hooks';
import { Form, TextField } from '@/ui/forms';
import { AccountEmailField } from '../AccountEmailField';
import { validators } from '../accountValidators';

/** E-mail address and password. */
export const LoginForm = () => {
  const dispatch = useDispatch();
  return (
    <Form formSelector={loginForm}>
      <AccountEmailField />
      <TextField
        fieldKey="password"
        label="Password"
        validate={passwordRules}
        required
        secureTextEntry
        autoCapitalize="none"
        autoComplete="current-password"
        returnKeyType="done"
        onChangeDebounceMs={50}
        onChange={(_, password) => {
          if (password) dispatch(updateFormFieldValue(loginForm, 'password', password));
        }}
      />
    </Form>
  );
};

const passwordRules = validators().required();
