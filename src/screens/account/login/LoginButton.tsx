import { ACTIONS, TYPES } from '@/analytics';
import { committedValues } from '@/core/forms/committedValues';
import { fieldText, loginForm } from '@/core/forms/forms.selectors';
import { useStore } from '@/core/store/hooks';
import { dismissKeyboard } from '@/platform/keyboard';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { MainButton, Snackbar } from '@/ui';

/** Sends what stands in the fields, also what a password manager has filled in. */
export const LoginButton = ({ onLogin }: { onLogin?: () => void }) => {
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
    const login = store.dispatch(loginWithCreds(fieldText(values, 'email'), fieldText(values, 'password')));
    onLogin?.();
    await login;
  };

  return (
    <MainButton
      title="Sign in"
      onPress={logIn}
      i13nModel={{ type: TYPES.BUTTON, category: 'Login', action: ACTIONS.SUBMIT, label: 'Login' }}
    />
  );
};
