import { envInfo } from '@/core/environment/envInfo';
import { UNREACHABLE_TEXT } from '../records/messages';
import {
  forgotPasswordRequest,
  getUserProfile,
  getUserProfileOrders,
  loginWithCreds,
  loginWithThirdPartyToken,
  registerProfileWithData,
  registerWithThirdPartyAccount,
  resetPasswordRequest,
  updateUserProfile,
} from './userProfile';

const { controls } = sandbox;

const tokenOf = async (email: string, password = 'sandbox-pass-1') =>
  (await loginWithCreds(email, password)).AccessToken;

const failsWith = (code: string | number) => ({ message: 'API response has errors.', errors: [{ code }] });

test('a shopper signs in, reads the account with its cards and changes it', async () => {
  await expect(loginWithCreds('ann@example.com', 'wrong')).rejects.toMatchObject(failsWith('500'));
  const accessToken = await tokenOf('ann@example.com');
  const { PaymentOptions, PhoneNumbers } = await getUserProfile(accessToken);
  expect(PaymentOptions?.PaymentOption?.[0]).toMatchObject({
    AccountInfo: { '@AccountNumber': '****-****-****-1111' },
    BillingInfo: { Address: [{ '@PostalCode': expect.any(String) }] },
  });

  const changed = { accessToken, firstName: 'Ann "A" <& Co>', lastName: undefined, phoneNumber: undefined };
  expect(await updateUserProfile(changed)).toMatchObject({
    '@FirstName': 'Ann "A" <& Co>',
    '@LastName': 'Okafor',
    EmailAddresses: { EmailAddress: [{ '@EmailAddress': 'ann@example.com' }] },
    PhoneNumbers,
  });
});

test('orders, their items and tickets are lists; without orders there is nothing', async () => {
  const orders = await getUserProfileOrders(await tokenOf('ann@example.com'));
  expect(orders?.find((order) => order['@Id'] === 'S00002')).toMatchObject({
    OrderItems: { OrderItem: [{ TicketingInfo: { Tickets: { Ticket: [{}] } } }] },
  });
  expect(await getUserProfileOrders(await tokenOf('ben@example.com'))).toBeUndefined();
});

test('an account of another service is registered, then signed in with', async () => {
  const account = { id: 'new', accessToken: 'x', thirdPartyType: 'google' };
  await expect(loginWithThirdPartyToken(account)).rejects.toMatchObject(failsWith('500'));
  expect(await registerWithThirdPartyAccount({ ...account, email: 'c@example.com', first_name: 'Cy' })).toMatchObject({
    '@FirstName': 'Cy',
    EmailAddresses: { EmailAddress: [{ '@EmailAddress': 'c@example.com' }] },
    AccessToken: expect.any(String),
  });
  expect(await loginWithThirdPartyToken(account)).toHaveProperty('AccessToken');
  expect(controls.requests('LoginRequest')[0]?.body).toMatchObject({
    LoginRequest: { Credentials: { ThirdPartyCredentials: { '@ThirdPartyType': 'GOOGLE' } } },
  });
});

test('a forgotten password is replaced with the key of the mail', async () => {
  const { verificationUrl } = await forgotPasswordRequest({ email: 'ben@example.com' });
  const link = String(controls.read(['mails', 0, 'link']));
  expect(link).toContain(verificationUrl);
  await resetPasswordRequest({ resetKey: new URL(link).searchParams.get('krd') ?? '', password: 'Another-1' });
  expect(await tokenOf('ben@example.com', 'Another-1')).toBeTruthy();
});

test('a registration gives the refusal, or what is wrong with the response, as its result', async () => {
  const profile = { EmailAddresses: { EmailAddress: { '@EmailAddress': 'ann@example.com', '@Type': 'USERNAME' } } };
  const register = () => registerProfileWithData({ username: 'ann@example.com', password: 'x', profile });
  expect(await register()).toMatchObject({ Errors: { Error: { Description: expect.any(String) } } });
  controls.addFault({ call: 'RegisterProfileRequest', status: 500, raw: '<html>Out of order</html>' });
  expect(await register()).toMatchObject({ Errors: { Error: { '@Code': -1 } } });
  controls.addFault({ call: 'RegisterProfileRequest', hangUp: true });
  await expect(register()).rejects.toThrow('Failed to fetch');
});

const envelope = (content: string) => `<e:Envelope xmlns:e="e"><e:Body>${content}</e:Body></e:Envelope>`;
const noProfile = envelope('<UserProfileResponse xmlns="u"/>');
const expired = envelope('<GetOrdersResponse><Errors><Error>Expired</Error></Errors></GetOrdersResponse>');

test.each<[string, string, () => Promise<unknown>, string, string]>([
  [
    'half an order history',
    'GetOrdersRequest',
    () => getUserProfileOrders('a'),
    '<e:Envelope xmlns:e="e"><e:Body><GetOrdersResponse><Orders><Order Id="1"/>',
    UNREACHABLE_TEXT,
  ],
  ['an error without a code', 'GetOrdersRequest', () => getUserProfileOrders('a'), expired, 'Expired'],
  [
    'a sign-in without a token',
    'LoginRequest',
    () => loginWithCreds('ann@example.com', 'a'),
    envelope('<LoginResponse Expiration="2030-01-01T00:00:00"/>'),
    UNREACHABLE_TEXT,
  ],
  ['a response without the profile', 'GetUserProfileRequest', () => getUserProfile('a'), noProfile, UNREACHABLE_TEXT],
  [
    'an update that gives no profile back',
    'UpdateProfileRequest',
    () => updateUserProfile({ accessToken: 'a' }),
    noProfile,
    UNREACHABLE_TEXT,
  ],
])('the account service fails with %s', async (_, call, request, raw, defaultMessage) => {
  controls.addFault({ call, raw });
  await expect(request()).rejects.toMatchObject({ errors: [{ messageDef: { defaultMessage } }] });
});

test('nothing is sent without what a call needs', async () => {
  await expect(getUserProfile('')).rejects.toThrow('Required accessToken is missing.');
  await expect(loginWithCreds('ann@example.com', '')).rejects.toThrow('Required credentials value is missing.');
  expect(controls.requests()).toEqual([]);
});

test('the app names another account of its own on the test servers', async () => {
  const { type } = envInfo;
  await tokenOf('ann@example.com');
  envInfo.type = 'test';
  await tokenOf('ann@example.com').finally(() => (envInfo.type = type));
  expect(controls.requests().map(({ account }) => account)).toEqual(['sandbox', 'sandbox-test']);
});
