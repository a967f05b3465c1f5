import type { Shopper } from './shopper';
import { signsIn } from './signsIn';

/** A shopper signs in from the menu, after a wrong password, a forgotten one and another account. */
export default async function signIn(shopper: Shopper) {
  const { opens, presses, types, sees, finds, shows } = shopper;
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
  await sees('Unknown user name or password');
  await shows('a wrong password');

  await presses('Forgot password?');
  await types('Email Address', 'ann@example.com');
  await presses('Send a password reset email');
  await sees('Email sent successfully');
  await shows('the mail for a forgotten password');
  await presses('Go back to Login');

  await presses('Create Account', 'tab');
  await types('First Name', 'Cleo');
  await types('Last Name', 'Okafor');
  await types('Email Address', 'ann@example.com');
  await types('Password', 'Sandbox-1');
  await presses('Register');
  await sees('There is already an account with this email address.');
  await shows('a refused registration');
  await types('Email Address', 'cleo@example.com');
  await presses('Register');
  await sees('Email sent successfully');
  await shows('the mail for a new account');
  await presses('Go to Login');

  await shows('the sign-in');
  await signsIn(shopper);
  await sees('Successfully logged in!');
  await shows('signed in');
}
