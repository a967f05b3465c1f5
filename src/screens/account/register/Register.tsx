import { useEffect } from 'react';
import { useSelector, useStore } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { logout, updateMyAccountStatus } from '@/shop/account/myAccount.actions';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { accountStatus, isFetching, isUserRegistered, registeredEmail } from '@/shop/account/myAccount.selectors';
import { Indicator } from '@/ui';
import { Header } from '@/ui/header/Header';
import { AccountPanel } from '../AccountPanel';
import { MailSent } from '../MailSent';
import { RegisterForm } from './RegisterForm';

/** Makes an account for a shopper, who then confirms it by a mail. */
export const Register = () => {
  const { dispatch, getState } = useStore();
  const status = useSelector(accountStatus);
  const isProcessing = useSelector(isFetching);
  // The result is kept on the device: it only counts for the registration that this screen has just sent.
  const isDone = useSelector(isUserRegistered) && status === MY_ACCOUNT_STATUS.COMPLETE;

  useEffect(() => {
    if (accountStatus(getState()) !== MY_ACCOUNT_STATUS.LOGGED_IN)
      dispatch(updateMyAccountStatus(MY_ACCOUNT_STATUS.INITIAL));
  }, [dispatch, getState]);

  return (
    <Header title="Account" isSearchable={false}>
      <Indicator fullScreen shouldDisplay={isProcessing}>
        {isDone ? (
          <AccountPanel>
            <RegisterSuccess />
          </AccountPanel>
        ) : (
          <AccountPanel title="Create your account">
            <RegisterForm />
          </AccountPanel>
        )}
      </Indicator>
    </Header>
  );
};

export const RegisterSuccess = () => {
  const { dispatch } = useStore();
  const { navigate } = useNavigator();
  return (
    <MailSent
      email={useSelector(registeredEmail)}
      purpose="for a link to verify your account."
      onRetry={() => void dispatch(logout())}
      leadOn="Go to Login"
      onLeadOn={() => navigate('Login')}
    />
  );
};
