import type { Shopper } from './shopper';

/** Shoppers with an account at Facebook, Google or Apple sign in with one tap, after second thoughts and failures. */
export default async function outsideSignIn({ opens, presses, sees, finds, shows, sandbox, page }: Shopper) {
  sandbox.change(['assignments', 'anonymous'], { 'third-party-login': 'One tap:171117369' });
  await page.addInitScript(() => Object.assign(globalThis, { __BUILD_CONFIG__: { OS: 'ios' } }));
  const picks = async (provider: string, outcome: string) => {
    await presses(provider);
    await finds('alertdialog', provider).getByRole('button', { name: outcome, exact: true }).click();
  };
  const logsOut = async () => {
    await presses('Back');
    await presses('Menu');
    await presses('Logout');
    await presses('Menu');
    await presses('SIGN IN');
  };

  await opens();
  await presses('Menu');
  await presses('SIGN IN');
  await finds('button', 'Apple').waitFor();
  await shows('the sign-in');
  for (const provider of ['Facebook', 'Google', 'Apple'])
    for (const outcome of ['Cancel', 'Fail']) await picks(provider, outcome);
  await shows('nobody is signed in');
  await picks('Facebook', 'Sign in');
  await sees('My Orders');
  await shows('signed in with Facebook');

  // Who has an account already is signed in to it.
  await logsOut();
  await presses('Create Account', 'tab');
  await shows('a new account');
  await picks('Google', 'Sign in');
  await sees('My Orders');

  await logsOut();
  await picks('Apple', 'Sign in');
  await sees('Unknown user name or password');
  await shows('no account yet');
  await presses('Create Account', 'tab');
  await picks('Apple', 'Sign in');
  await sees('My Orders');
  await presses('Back');
  await presses('Menu');
  await sees('apple.shopper@example.com');
  await shows('signed in with Apple');
}
