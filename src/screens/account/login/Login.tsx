import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { focusFirstFault } from '@/core/forms/commitRegistry';
import { committedValues } from '@/core/forms/committedValues';
import { fieldText, loginForm } from '@/core/forms/forms.selectors';
import { useStore } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { dismissKeyboard } from '@/platform/keyboard';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import { isFetching } from '@/shop/account/myAccount.selectors';
import { MainButton, showError, showSuccess } from '@/ui';
import { Form } from '@/ui/forms';
import { EmailField, PasswordField } from '../accountFields';
import { AccountPanel } from '../AccountPanel';
import { enterAccount } from '../enterAccount';
import { LinkButton } from '../LinkButton';
import { ThirdPartyLogin } from '../thirdParty/ThirdPartyLogin';

export const Login = () => {
  const { navigate } = useNavigator();
  const store = useStore();

  /** Sends what stands in the fields, also what a password manager has filled in. */
  const logIn = async () => {
    dismissKeyboard();
    const values = await committedValues(loginForm, store);
    if (!values) {
      showError('There are errors with your login, please adjust to continue!');
      focusFirstFault();
      return;
    }
    // The return key and the button can both be pressed before the screen is covered.
    if (isFetching(store.getState())) return;
    const password = fieldText(values, 'password');
    if (!(await enterAccount(loginWithCreds(fieldText(values, 'email'), password), store))) return;
    showSuccess('Successfully logged in!');
    await storePasswordInKeychain(password);
  };

  return (
    <AccountPanel title="Login to your account">
      <Form formSelector={loginForm}>
        <EmailField />
        <PasswordField onSubmitEditing={logIn} />
      </Form>
      <LinkButton
        title="Forgot password?"
        label="ForgotPassword"
        onPress={() => navigate('ForgotPassword', { isOverLogin: true })}
        style={styles.atEnd}
      />
      <MainButton
        title="Sign in"
        onPress={logIn}
        i13nModel={{ type: TYPES.BUTTON, category: 'Login', action: ACTIONS.SUBMIT, label: 'Login' }}
      />
      <ThirdPartyLogin />
    </AccountPanel>
  );
};

const styles = StyleSheet.create({ atEnd: { alignSelf: 'flex-end' } });
