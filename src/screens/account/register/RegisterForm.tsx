import { StyleSheet } from 'react-native';
import { UNREACHABLE_TEXT } from '@/api/records/messages';
import { ACTIONS, TYPES } from '@/analytics';
import { signupForm } from '@/core/forms/forms.selectors';
import { useSelector, useStore } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { dismissKeyboard } from '@/platform/keyboard';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { registerProfileNative } from '@/shop/account/myAccount.nativeActions';
import { accountStatus, userRegisterResultSelector } from '@/shop/account/myAccount.selectors';
import { MainButton, Snackbar, Text } from '@/ui';
import { Form, TextField } from '@/ui/forms';
import { useTheme } from '@/ui/theme';
import { AccountEmailField } from '../AccountEmailField';
import { validators } from '../accountValidators';

/** Name, e-mail address and password of a new account. */
export const RegisterForm = () => {
  const { dispatch, getState } = useStore();

  const register = async () => {
    dismissKeyboard();
    await dispatch(registerProfileNative(signupForm));
    // Nothing has been sent.
    if (accountStatus(getState()) === MY_ACCOUNT_STATUS.INITIAL)
      Snackbar.show('There are errors with your login, please adjust to continue!', {
        backgroundColor: Snackbar.ERROR,
      });
  };

  return (
    <>
      <RegisterError />
      <Form formSelector={signupForm}>
        <TextField
          fieldKey="firstName"
          label="First Name"
          validate={nameRules}
          required
          autoComplete="given-name"
          returnKeyType="next"
        />
        <TextField
          fieldKey="lastName"
          label="Last Name"
          validate={nameRules}
          required
          autoComplete="family-name"
          returnKeyType="next"
        />
        <AccountEmailField />
        <TextField
          fieldKey="password"
          label="Password"
          validate={passwordRules}
          required
          secureTextEntry
          autoCapitalize="none"
          autoComplete="new-password"
          returnKeyType="done"
        />
      </Form>
      <Text style={styles.rules}>
        Your password must be at least 7 characters in length, contain at least 1 number, 1 upper case letter, 1 lower
        case letter, and a special character.
      </Text>
      <MainButton
        title="Register"
        onPress={register}
        i13nModel={{ type: TYPES.BUTTON, category: 'Create Account', action: ACTIONS.SUBMIT, label: 'Register' }}
      />
    </>
  );
};

const nameRules = validators().required();
const passwordRules = validators().required().isLength({ min: 7 }).isPassword();

/** Why there is no account yet: each reason of the service, or that there was no response. */
export const RegisterError = () => {
  const { colors } = useTheme();
  const { status, Errors } = useSelector(userRegisterResultSelector);
  const isJustSent = useSelector(accountStatus) === MY_ACCOUNT_STATUS.COMPLETE;
  if (!isJustSent || status !== MY_ACCOUNT_STATUS.ERROR) return null;
  const reasons = [Errors?.Error ?? []].flat().flatMap(({ Description }) => Description || []);
  const text = Errors ? reasons.join('\n') : UNREACHABLE_TEXT;
  return (
    <Text role="alert" style={[TYPE.body, { color: colors.errorWord }]}>
      {text}
    </Text>
  );
};

const styles = StyleSheet.create({ rules: { ...TYPE.small, marginBottom: SPACE.md } });
