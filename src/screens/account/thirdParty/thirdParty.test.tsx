import { screen, waitFor } from '@testing-library/react-native';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { appleKit } from '@/platform/signIn/apple';
import { facebookKit } from '@/platform/signIn/facebook';
import { googleKit } from '@/platform/signIn/google';
import { sandboxToken } from '@/platform/standIn';
import {
  retrieveAppleUserId,
  retrievePasswordFromKeychain,
  storeAppleUserId,
  storePasswordInKeychain,
} from '@/shop/account/myAccount.secureStorage';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/shopper';

const { controls } = sandbox;

const open = async (route: 'Login' | 'Register') => {
  jest.spyOn(appleKit, 'isSupported').mockResolvedValue(true);
  const shop = await openShop();
  shop.dispatch(toggleFeatures({ [FEATURES.THIRD_PARTY_LOGIN]: true }));
  await renderScreen(route, {}, shop);
  await screen.findByRole('button', { name: 'Apple' });
};

const apple = {
  user: 'a-1',
  email: null,
  fullName: null,
  identityToken: sandboxToken({ email: 'abel@example.com' }),
  authorizationCode: 'once',
};

test.each([
  ['signs in', 'Login', 'Google', { registered: 0, loggedIn: 1 }],
  ['becomes an account here, which signs in', 'Register', 'Google', { registered: 1, loggedIn: 0 }],
  ['becomes an account here, which signs in', 'Register', 'Apple', { registered: 1, loggedIn: 0 }],
] as const)('an account elsewhere %s', async (_, route, provider, sent) => {
  jest
    .spyOn(googleKit, 'signIn')
    .mockResolvedValue({ id: 'g-1', email: 'gail@example.com', givenName: 'Gail', familyName: null });
  jest.spyOn(googleKit, 'getTokens').mockResolvedValue({ idToken: 'kit-token' });
  jest.spyOn(appleKit, 'signIn').mockResolvedValue(apple);
  await storePasswordInKeychain('of somebody else');
  await open(route);
  press(provider);
  await screen.findByText('My Orders');
  await waitFor(() =>
    expect({
      registered: controls.requests('RegisterProfileRequest').length,
      loggedIn: controls.requests('LoginRequest').length,
    }).toEqual(sent),
  );
  expect(await retrievePasswordFromKeychain()).toBeUndefined();
});

const refusal = 'There is already an account with this email address.';

test.each([
  ['signs in who has registered with it before', 'g-1', 'My Orders'],
  ['tells who signs in with a password why', 'new', refusal],
])('a refused registration with Google %s', async (_, id, seen) => {
  controls.addFault({ call: 'RegisterProfileRequest', errors: [{ code: '500', text: refusal }] });
  jest
    .spyOn(googleKit, 'signIn')
    .mockResolvedValue({ id, email: 'ann@example.com', givenName: 'Ann', familyName: null });
  jest.spyOn(googleKit, 'getTokens').mockResolvedValue({ idToken: 'kit-token' });
  await open('Register');
  press('Google');
  await screen.findByText(seen);
});

test('an Apple account that the phone no longer knows fails once', async () => {
  await storeAppleUserId('of somebody else');
  jest.spyOn(appleKit, 'signIn').mockImplementation(async (user) => {
    if (user) throw new Error('Unknown user');
    return apple;
  });
  await open('Register');
  press('Apple');
  await waitFor(async () => expect(await retrieveAppleUserId()).toBeNull());
  press('Apple');
  await screen.findByText('My Orders');
});

test('what Facebook was allowed to tell is taken back when the sign-in fails', async () => {
  const token = { accessToken: 'refused', applicationID: 'app' };
  jest.spyOn(facebookKit, 'logIn').mockResolvedValue({ isCancelled: false });
  jest.spyOn(facebookKit, 'currentToken').mockResolvedValue(token);
  const graph = jest.spyOn(facebookKit, 'graph').mockResolvedValue({ id: 'f-1', first_name: 'Fay' });
  const logOut = jest.spyOn(facebookKit, 'logOut');
  await open('Login');
  press('Facebook');
  await screen.findByText('Third-party token is invalid');
  await waitFor(() => expect(logOut).toHaveBeenCalled());
  expect(graph).toHaveBeenLastCalledWith('me/permissions/', 'refused', {}, 'DELETE');
});
