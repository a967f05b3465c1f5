import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { hasUserProfileError } from '@/shop/account/myAccount.selectors';

// The menu of a shopper's app, without the developers' links. The modules read this once, as they load.
globalThis.__BUILD_CONFIG__ = { ...globalThis.__BUILD_CONFIG__, ENV: 'production' };
const { openShop } = jest.requireActual<typeof import('@/testing/openShop')>('@/testing/openShop');
const { renderScreen } = jest.requireActual<typeof import('@/testing/renderScreen')>('@/testing/renderScreen');
const { loginWithCreds, updateMyAccountStatus } = jest.requireActual<typeof import('@/shop/account/myAccount.actions')>(
  '@/shop/account/myAccount.actions',
);
const { retrievePasswordFromKeychain: password, storePasswordInKeychain } = jest.requireActual<
  typeof import('@/shop/account/myAccount.secureStorage')
>('@/shop/account/myAccount.secureStorage');

const forAll = ['Favorites', 'Contact Us', 'Privacy Policy', 'Terms of Use'];

test('a shopper who is signed in has more links, until a press on "Logout"', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await renderScreen('My Account', {}, shop);
  await screen.findByText('ann@example.com');
  for (const link of ['Order History', 'My Account', ...forAll]) screen.getByRole('button', { name: link });
  fireEvent.press(screen.getByRole('button', { name: 'Logout' }));
  await screen.findByText('Successfully logged out!');
  await waitFor(() => expect(screen.queryByText('Order History')).toBeNull());
});

test('a profile that did not load is there at the next look at the menu', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  sandbox.controls.addFault({ call: 'GetUserProfileRequest', status: 503 });
  await renderScreen('My Account', {}, shop);
  await waitFor(() => expect(shop.read(hasUserProfileError)).toBe(true));
  fireEvent.press(screen.getByRole('button', { name: 'Home' }));
  fireEvent.press(screen.getByRole('button', { name: 'Account' }));
  await screen.findByText('ann@example.com');
});

test.each([
  ['goes when the menu is shown', MY_ACCOUNT_STATUS.INITIAL, undefined],
  ['stays during the next login, whose password it may be', MY_ACCOUNT_STATUS.PROCESSING, 'kept'],
])('what the device keeps of a login that has run out %s', async (_, status, expected) => {
  await storePasswordInKeychain('kept');
  const shop = await openShop();
  shop.dispatch(updateMyAccountStatus(status));
  await renderScreen('My Account', {}, shop);
  await screen.findByText('SIGN IN');
  await waitFor(async () => expect(await password()).toBe(expected));
});
