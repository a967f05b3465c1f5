import { useEffect, useEffectEvent } from 'react';
import { useSelector } from '@/core/store/hooks';
import { COLOR } from '@/core/theme/palette';
import { useNavigator } from '@/navigation/toolkit';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { accountStatus, isFetching, isLoggedInSelector } from '@/shop/account/myAccount.selectors';
import { Indicator, showError } from '@/ui';
import { BackgroundVideo } from '@/ui/BackgroundVideo';
import { Header } from '@/ui/header/Header';
import { Login } from './login/Login';
import { Register } from './register/Register';
import { failureText, useSignInFailure } from './signInFailure';
import { takeBackFacebookPermission } from './thirdParty/FacebookLoginButton';
import { TopTabs } from './TopTabs';

/** Out of the checkout, a sign-in leads back to it. */
interface Origin {
  loginFromBilling?: boolean;
}

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    Login: Origin;
    LoginModal: Origin;
    BillingLogin: Origin;
    Tabs: Origin;
  }
}

export interface SignInProps {
  /** False in the tab, which has nothing to go back to. */
  canLeave?: boolean;
  opensOn?: 'Login' | 'Create Account';
}

/** Signs a shopper in, with an account or a new one, and leads on to the orders or back to the payment. */
export const SignIn = ({ canLeave = true, opensOn = 'Login' }: SignInProps) => {
  const { navigate, replace, params } = useNavigator<'Tabs'>();
  const isLoggedIn = useSelector(isLoggedInSelector);
  const status = useSelector(accountStatus);

  const leadOn = useEffectEvent(() => {
    if (params.loginFromBilling) navigate('Billing');
    else replace('Orders');
  });
  useEffect(() => {
    if (isLoggedIn && status === MY_ACCOUNT_STATUS.LOGGED_IN) leadOn();
  }, [isLoggedIn, status]);

  useSignInFailure((errors) => {
    const text = failureText(errors);
    if (text) showError(text);
    void takeBackFacebookPermission();
  });

  const Tabs = tabs[opensOn];
  return (
    <Header title="Account" isSearchable={false} leftIcon={canLeave ? 'close' : ''}>
      <Indicator fullScreen shouldDisplay={useSelector(isFetching)}>
        <BackgroundVideo />
        <Tabs />
      </Indicator>
    </Header>
  );
};

const tabsFrom = (opensOn: SignInProps['opensOn']) =>
  TopTabs(
    { Login, 'Create Account': Register },
    { lazy: true, sceneStyle: { backgroundColor: COLOR.transparent } },
    opensOn,
  );

const tabs = { Login: tabsFrom('Login'), 'Create Account': tabsFrom('Create Account') };
