import type { Shopper } from './shopper';

/** A shopper signs in from the menu, after a wrong password and a forgotten one. */
export default async function signIn({ opens, presses, types, sees, finds, shows }: Shopper) {
  await opens();
  await presses('Menu');
  await presses('SIGN IN');
  await finds('heading', 'Account').waitFor();
  await presses('Sign in');
  await sees('There are errors with your login, please adjust to continue!');
  await shows('empty fields');

  await types('Email Address', 'ann@example.com');
  await types('Password', 'wrong');
  await presses('Sign in');
  await shows('a wrong password');

  await presses('Forgot password?');
  await shows('the forgotten password');
  await presses('Back');

  await types('Password', 'sandbox-pass-1');
  await shows('the sign-in');
  await presses('Sign in');
  await sees('Successfully logged in!');
  await shows('signed in');
}
