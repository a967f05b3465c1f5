import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { committedValues } from '@/core/forms/committedValues';
import { fieldText, loginForm } from '@/core/forms/forms.selectors';
import { useStore } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { dismissKeyboard } from '@/platform/keyboard';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { hasSignedIn, signIn } from '@/shop/account/myAccount.flows';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import { MainButton, Snackbar } from '@/ui';
import { Form } from '@/ui/forms';
import { EmailField, PasswordField } from '../accountFields';
import { AccountPanel } from '../AccountPanel';
import { LinkButton } from '../LinkButton';
import { ThirdPartyLogin } from '../thirdParty/ThirdPartyLogin';

export const Login = () => {
  const { navigate } = useNavigator();
  return (
    <AccountPanel title="Login to your account">
      <Form formSelector={loginForm}>
        <EmailField />
        <PasswordField />
      </Form>
      <LinkButton
        title="Forgot password?"
        label="ForgotPassword"
        onPress={() => navigate('ForgotPassword')}
        style={styles.atEnd}
      />
      <LoginButton />
      <ThirdPartyLogin />
    </AccountPanel>
  );
};

/** Sends what stands in the fields, also what a password manager has filled in. */
const LoginButton = () => {
  const store = useStore();

  const logIn = async () => {
    dismissKeyboard();
    const values = await committedValues(loginForm, store);
    if (!values) {
      Snackbar.show('There are errors with your login, please adjust to continue!', {
        backgroundColor: Snackbar.ERROR,
      });
      return;
    }
    const password = fieldText(values, 'password');
    await store.dispatch(signIn(loginWithCreds(fieldText(values, 'email'), password)));
    if (!hasSignedIn(store.getState())) return;
    Snackbar.show('Successfully logged in!', { backgroundColor: Snackbar.SUCCESS });
    await storePasswordInKeychain(password);
  };

  return (
    <MainButton
      title="Sign in"
      onPress={logIn}
      i13nModel={{ type: TYPES.BUTTON, category: 'Login', action: ACTIONS.SUBMIT, label: 'Login' }}
    />
  );
};

const styles = StyleSheet.create({ atEnd: { alignSelf: 'flex-end' } });
