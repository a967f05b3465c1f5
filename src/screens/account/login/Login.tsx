import { useEffect, useEffectEvent, useRef } from 'react';
import { resetForm } from '@/core/forms/forms.actions';
import { fieldText, loginForm } from '@/core/forms/forms.selectors';
import { useSelector, useStore } from '@/core/store/hooks';
import type { ScreenProps } from '@/navigation/toolkit';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import { accountStatus, isLoggedInSelector } from '@/shop/account/myAccount.selectors';
import { Indicator, Snackbar } from '@/ui';
import { AccountPanel } from '../AccountPanel';
import { LinkButton } from '../LinkButton';
import { failureText, useSignInFailure } from '../signInFailure';
import { ForgotPasswordButton } from './ForgotPasswordButton';
import { LoginButton } from './LoginButton';
import { LoginForm } from './LoginForm';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    /** Out of the checkout, a sign-in leads back to it. */
    Login: { loginFromBilling?: boolean };
    LoginModal: { loginFromBilling?: boolean };
    BillingLogin: { loginFromBilling?: boolean };
  }
}

/** Signs a shopper in, and leads on to the orders, or back to the payment. */
export const Login = ({ navigation }: ScreenProps<'Login'>) => {
  const { dispatch, getState } = useStore();
  const isLoggedIn = useSelector(isLoggedInSelector);
  const status = useSelector(accountStatus);
  const wasPressed = useRef(false);

  useSignInFailure((errors) => {
    const text = failureText(errors);
    if (text) Snackbar.add(text, { backgroundColor: Snackbar.ERROR, duration: 1000 });
  });

  const leadOn = useEffectEvent(() => {
    if (wasPressed.current) Snackbar.show('Successfully logged in!', { backgroundColor: Snackbar.SUCCESS });
    if (navigation.params.loginFromBilling) navigation.navigate('Billing');
    else navigation.replace('Orders');
    // Of several sign-in screens, the first one finds the password, and empties the form for all.
    const password = fieldText(loginForm(getState()).values, 'password');
    if (password) void storePasswordInKeychain(password);
    dispatch(resetForm(loginForm));
  });
  useEffect(() => {
    if (isLoggedIn && status === MY_ACCOUNT_STATUS.LOGGED_IN) leadOn();
  }, [isLoggedIn, status]);

  return (
    <Indicator fullScreen shouldDisplay={status === MY_ACCOUNT_STATUS.PROCESSING}>
      <AccountPanel title="Login to your account">
        <LoginForm />
        <ForgotPasswordButton />
        <LoginButton onLogin={() => (wasPressed.current = true)} />
        <LinkButton title="Create Account" onPress={() => navigation.navigate('Register')} />
      </AccountPanel>
    </Indicator>
  );
};
