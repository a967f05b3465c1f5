import type { Shopper } from './shopper';

/** Signs in on the screen for it, as somebody of `sandbox/data/people.ts`. */
export const signsIn = async ({ types, presses }: Shopper, email = 'ann@example.com') => {
  await types('Email Address', email);
  await types('Password', 'sandbox-pass-1');
  await presses('Sign in');
};
