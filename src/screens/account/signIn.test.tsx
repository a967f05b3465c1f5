import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { billingForm, loginForm } from '@/core/forms/forms.selectors';
import { NavigationService } from '@/navigation/NavigationService';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { retrievePasswordFromKeychain, storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import { hasLogin, isLoggedInSelector } from '@/shop/account/myAccount.selectors';
import { card, openCheckout } from '@/testing/openCheckout';
import { openPayment } from '@/testing/openPayment';
import type { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { press, type } from '@/testing/shopper';
import { failureText } from './signInFailure';

const { controls } = sandbox;

beforeEach(() => storePasswordInKeychain());

const leaveCheckoutToSignIn = async (shop: Awaited<ReturnType<typeof openShop>>) => {
  await renderScreen('Billing', {}, shop);
  fireEvent.press(await screen.findByRole('button', { name: 'Sign in' }));
  await screen.findByLabelText('Password');
};

test('a sign-in out of the checkout leads back to it, also after a wrong password', async () => {
  const shop = await openCheckout([{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }], {});
  await leaveCheckoutToSignIn(shop);

  type('Email Address', 'ann@example.com');
  type('Password', 'wrong');
  press('Sign in');
  await screen.findByText('Unknown user name or password');
  expect(screen.getByLabelText('Email Address')).toHaveProp('value', 'ann@example.com');

  type('Password', 'sandbox-pass-1');
  press('Sign in');
  await screen.findByText('Successfully logged in!');
  await screen.findByLabelText('Guest First Name');
  expect(screen.queryByLabelText('Password')).toBeNull();
  expect(shop.read(loginForm).values).toEqual({});
  await waitFor(async () => expect(await retrievePasswordFromKeychain()).toBe('sandbox-pass-1'));
});

test.each([
  ['is not signed in', 'nobody@example.com', false],
  ['keeps the tickets of an earlier login', 'ann@example.com', true],
])('whoever signs in on a phone whose date is ahead learns that, and %s', async (_, earlier, isKept) => {
  const shop = await openCheckout([{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }], {});
  controls.setSwitches({ tokenMinutes: -yearMinutes });
  await storePasswordInKeychain('sandbox-pass-1');
  await shop.dispatch(loginWithCreds(earlier, 'sandbox-pass-1'));
  await leaveCheckoutToSignIn(shop);
  type('Email Address', 'ann@example.com');
  type('Password', 'sandbox-pass-1');
  press('Sign in');
  await screen.findByText(/^Your phone's date is wrong/);
  expect(shop.read(hasLogin)).toBe(isKept);
});

test('whoever leaves before the response is signed in all the same, with their name', async () => {
  const shop = await openCheckout([{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }], {});
  await leaveCheckoutToSignIn(shop);
  type('Email Address', 'ben@example.com');
  type('Password', 'sandbox-pass-1');
  press('Sign in');
  press('Close');
  await screen.findByRole('img', { name: 'Ben Lind' });
});

test('the checkout renews a login that has run out, and asks nobody to sign in who is', async () => {
  const shop = await openCheckout([{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }], {});
  controls.setSwitches({ tokenMinutes: -yearMinutes });
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await storePasswordInKeychain('sandbox-pass-1');
  controls.setSwitches({ tokenMinutes: yearMinutes });
  await renderScreen('Billing', {}, shop);
  await screen.findByLabelText('Guest First Name');
  expect(screen.queryByRole('button', { name: 'Sign in' })).toBeNull();
  await waitFor(() => expect(shop.read(isLoggedInSelector)).toBe(true));
});

test('whoever signs in after a login that has run out finds their own name, and no card of somebody else', async () => {
  const shop = await openCheckout([{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }], card);
  controls.setSwitches({ tokenMinutes: -yearMinutes });
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  controls.setSwitches({ tokenMinutes: yearMinutes });
  await storePasswordInKeychain('replaced elsewhere');
  await leaveCheckoutToSignIn(shop);
  expect(screen.queryByText('Unknown user name or password')).toBeNull();
  // As a keyboard suggests it.
  type('Email Address', 'ben@example.com ');
  type('Password', 'sandbox-pass-1');
  press('Sign in');
  await screen.findByRole('img', { name: 'Ben Lind' });
  // The checkout behind it fills in the address.
  await waitFor(() => expect(shop.read(billingForm).values).toEqual({ email: 'ben@example.com' }));
});

test('whoever signs in at the payment of somebody else begins with their own travelers', async () => {
  const shop = await openPayment({ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' });
  controls.setSwitches({ tokenMinutes: -yearMinutes });
  await act(async () => void (await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'))));
  controls.setSwitches({ tokenMinutes: yearMinutes });
  press('Sign in');
  await screen.findByLabelText('Password');
  type('Email Address', 'ben@example.com');
  type('Password', 'sandbox-pass-1');
  press('Sign in');
  await waitFor(() => expect(screen.getByLabelText('Guest First Name')).toHaveProp('value', 'Ben'));
});

test('whoever registers on the phone of somebody whose login has run out finds no card of theirs', async () => {
  const shop = await openCheckout([{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }], card);
  controls.setSwitches({ tokenMinutes: -yearMinutes });
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await leaveCheckoutToSignIn(shop);
  press('Create Account', 'tab');
  await screen.findByText('Create your account');
  type('First Name', 'Cleo');
  type('Last Name', 'Okafor');
  type('Email Address', 'cleo@example.com');
  type('Password', 'Sandbox-1');
  press('Register');
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('Create your account');
  expect(shop.read(billingForm).values).toEqual({});
});

test('a link to a forgotten password leads on to the sign-in, where the return key signs in once', async () => {
  await renderScreen('ForgotPassword');
  type('Email Address', 'ann@example.com');
  fireEvent(screen.getByLabelText('Email Address'), 'submitEditing');
  fireEvent.press(await screen.findByRole('button', { name: 'Go back to Login' }));
  await screen.findByText('Login to your account');

  await act(async () => NavigationService.navigate('LoginModal'));
  type('Email Address', 'ann@example.com');
  type('Password', 'sandbox-pass-1');
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  press('Sign in');
  await screen.findByText('My Orders');
  await controls.arrival('GetOrdersRequest');
  expect(controls.requests('LoginRequest')).toHaveLength(1);
  expect(controls.requests('GetUserProfileRequest')).toHaveLength(1);
});

const yearMinutes = 365 * 24 * 60;

const record = (defaultMessage?: string, code = 500) => ({ code, messageDef: { defaultMessage } });
const unknown = 'An unknown error has occurred, please contact Ardenza Technical Support';

test.each([
  ['nothing is known', [], unknown],
  ['an error page has come', [record('Undefined response object.', -1)], unknown],
  ['there are several reasons', [record('First'), record('Last')], 'Last'],
  ['the last reason has no words', [record('First'), record()], ''],
])('the message of a failed sign-in when %s', (_, errors, expected) => {
  expect(failureText(errors)).toBe(expected);
});
