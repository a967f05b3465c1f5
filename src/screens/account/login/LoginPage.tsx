import type { ScreenProps } from '@/navigation/toolkit';
import { AccountHeader } from '../AccountHeader';
import { Login } from './Login';

export const LoginPage = (props: ScreenProps<'Login'>) => (
  <AccountHeader title="Account">
    <Login {...props} />
  </AccountHeader>
);

/** The same in the tab at the foot of the first screen. */
export const LoginTab = (props: ScreenProps<'Login'>) => (
  <AccountHeader title="Account" canClose={false}>
    <Login {...props} />
  </AccountHeader>
);
