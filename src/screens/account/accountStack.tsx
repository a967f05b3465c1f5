import { useEffect } from 'react';
import { useSelector } from '@/core/store/hooks';
import { COLOR } from '@/core/theme/palette';
import { createStack, useNavigator } from '@/navigation/toolkit';
import { hasLogin, isLoggedInSelector } from '@/shop/account/myAccount.selectors';
import { ForgotPassword } from './forgotPassword/ForgotPassword';
import { Orders } from './orders/Orders';
import { SignIn, type SignInProps } from './SignIn';

/** The orders of a shopper who is signed in; for all others the sign-in. */
const accountStack = (props: SignInProps = {}) =>
  createStack(
    {
      LoginAuthentication: { screen: LoginAuthentication },
      Tabs: { screen: () => <SignIn {...props} /> },
      Orders: { screen: () => <Orders canLeave={props.canLeave} /> },
      // Found before the route of the shop, so that "Back" leads to the sign-in.
      ForgotPassword: { screen: () => <ForgotPassword /> },
    },
    { initialRoute: 'LoginAuthentication', cardColor: COLOR.grey900, animated: false },
  );

/** Gives its place to the right screen. */
const LoginAuthentication = () => {
  const { params, replace } = useNavigator<'Tabs'>();
  // The checkout also sends shoppers here whose login has run out.
  const isLoggedIn = useSelector(params.loginFromBilling ? isLoggedInSelector : hasLogin);
  useEffect(() => {
    if (isLoggedIn) replace('Orders');
    else replace('Tabs', { loginFromBilling: params.loginFromBilling });
  }, [isLoggedIn, params.loginFromBilling, replace]);
  return null;
};

export const AccountStackNavigator = accountStack();
export const AccountTab = accountStack({ canLeave: false });
export const RegisterStack = accountStack({ opensOn: 'Create Account' });
