import { inspect } from 'node:util';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import {
  billingForm,
  forgotPasswordForm,
  guestInfoForm,
  loginForm,
  profileForm,
  signupForm,
} from '@/core/forms/forms.selectors';
import { Logger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { MILLIS_IN } from '@/core/util/time';
import { resetPasswordForm } from '@/experiments/snippets/extras/pages/forms.selectors';
import * as flows from '@/experiments/snippets/indices/myAccount.actions';
import * as selectors from '@/experiments/snippets/indices/myAccount.selectors';
import { secureStorage } from '@/platform/secureStorage';
import { facebookKit } from '@/platform/signIn/facebook';
import { googleKit } from '@/platform/signIn/google';
import { openShop } from '@/testing/openShop';
import * as actions from './myAccount.actions';
import { MY_ACCOUNT_STATUS } from './myAccount.constants';
import * as native from './myAccount.nativeActions';
import { retrieveAppleUserId, storeAppleUserId, storePasswordInKeychain } from './myAccount.secureStorage';
import { hasLogin, ticketCodes } from './myAccount.selectors';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const { controls } = sandbox;
const password = 'sandbox-pass-1';

const printed: unknown[][] = [];

beforeEach(() => {
  const items = new Map<string, string>();
  jest.spyOn(secureStorage, 'get').mockImplementation(async (key) => items.get(key));
  jest.spyOn(secureStorage, 'set').mockImplementation(async (key, value) => {
    if (value) items.set(key, value);
    else items.delete(key);
  });
  printed.length = 0;
  jest.spyOn(console, 'log').mockImplementation((...values) => void printed.push(values));
  Logger.tempEnable('*');
});

afterEach(() => {
  Logger.tempEnable('');
  jest.restoreAllMocks();
  expect(printed.length).toBeGreaterThan(0);
  expect(inspect(printed, { depth: null })).not.toMatch(/sandbox-pass|Another-1|access-\d|kit-token|krd=|reset-\d/);
});

const openAccount = async () => {
  const shop = await openShop();
  // It is memoized for the stores of all tests: none must meet the expiry of the one before.
  shop.read(selectors.isLoggedInSelector);
  return {
    ...shop,
    account: () => shop.getState().myAccount,
    type: (form: FormSelector, values: Record<string, unknown>) => shop.dispatch(overwriteFormValues(form, values)),
  };
};

/** A day later no token is good any more. */
const waitForTomorrow = () => {
  const tomorrow = Date.now() + MILLIS_IN.d;
  controls.setClock({ offsetMs: MILLIS_IN.d });
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
};

const calls = () => controls.requests().map(({ call }) => call.replace('Request', ''));

test('a shopper signs in, and sees profile, cards and orders', async () => {
  const { dispatch, account, read, getState } = await openAccount();
  await dispatch(actions.loginWithCreds('ann@example.com', 'wrong'));
  expect(account()).toMatchObject({
    status: 'error',
    errors: [{ code: '500' }],
    meta: { username: 'ann@example.com' },
  });
  expect(read(selectors.isLoggedInSelector)).toBe(false);

  await dispatch(actions.loginWithCreds('ann@example.com', password));
  expect([read(selectors.isLoggedInSelector), read(selectors.isProcessingLoggingInSelector)]).toEqual([true, true]);

  await Promise.all([dispatch(native.getUserProfileNative()), dispatch(native.getOrdersNative())]);
  expect(read(selectors.isProcessingLoggingInSelector)).toBe(false);
  expect([read(selectors.defaultEmail), read(selectors.defaultStoredPaymentId)]).toEqual(['ann@example.com', '8']);
  expect(read(selectors.storedPaymentForId('7'))).toMatchObject({ ccNum: '****-****-****-1111', expMo: '3' });
  const ids = (showPastOrders: boolean) =>
    selectors.getFilteredOrders(getState(), { showPastOrders }).map((order) => order['@Id']);
  expect(ids(true)).toEqual(['S00003', 'S00008']);
  expect(new Set(ids(false))).toEqual(new Set(['S00005', 'S00004', 'S00002', 'S00001', 'S00006', 'S00007']));
  expect(calls().filter((call) => call !== 'code')).toEqual(['Login', 'Login', 'GetUserProfile', 'GetOrders']);
});

test.each([
  ['has no orders', 'GetOrdersRequest', native.getOrdersNative, selectors.areOrdersReady],
  ['has no profile', 'GetUserProfileRequest', native.getUserProfileNative, selectors.isUserProfileReady],
])('a shopper whose service is out of order %s, until the next request', async (_, call, load, isReady) => {
  const { dispatch, account, read } = await openAccount();
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  controls.addFault({ call, status: 503, raw: '<html>Out of order</html>' });
  await dispatch(load());
  expect([account().orders.status, account().userProfile?.status]).toContain('error');
  expect(read(isReady)).toBe(false);
  await dispatch(load());
  expect(read(isReady)).toBe(true);
});

test('an expired login is renewed once for all who need it, and the held orders stay until then', async () => {
  const { dispatch, account, read } = await openAccount();
  controls.setSwitches({ zoned: true });
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  await dispatch(native.getOrdersNative());
  const { accessToken: expired, orders } = account();

  waitForTomorrow();
  await dispatch(native.getOrdersNative());
  expect(account()).toMatchObject({
    accessToken: expired,
    orders: { status: 'error', errors: [{ code: '500' }], orderItems: orders.orderItems },
  });

  await storePasswordInKeychain(password);
  await Promise.all([native.getOrdersNative(), native.getUserProfileNative(), native.getOrdersNative()].map(dispatch));
  expect([read(selectors.areOrdersReady), read(selectors.isUserProfileReady)]).toEqual([true, true]);
  expect(account().accessToken).not.toBe(expired);
  expect(calls().filter((call) => call === 'Login')).toHaveLength(2);
});

test('a login that the service has ended before its time is renewed for the request that it refuses', async () => {
  const { dispatch, read } = await openAccount();
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  await storePasswordInKeychain(password);
  // The phone's clock is a day behind.
  controls.setClock({ offsetMs: MILLIS_IN.d });
  await dispatch(native.getOrdersNative());
  expect(read(selectors.areOrdersReady)).toBe(true);
});

test.each([
  ['GOOGLE', 'g-1', 'google-kit-token'],
  ['FACEBOOK', 'f-1', 'facebook-kit-token'],
  ['APPLE', 'f-1', 'first-kit-token'],
  ['GOOGLE', 'g-1', 'first-kit-token'],
])('an expired login with %s, there %s, is renewed with the %s', async (thirdPartyType, id, renewedWith) => {
  jest.spyOn(googleKit, 'isSignedIn').mockResolvedValue(true);
  const getTokens = jest.spyOn(googleKit, 'getTokens').mockRejectedValue(new Error('No network'));
  if (renewedWith === 'google-kit-token') getTokens.mockResolvedValue({ idToken: renewedWith });
  const facebook = { accessToken: 'facebook-kit-token', applicationID: '' };
  jest.spyOn(facebookKit, 'currentToken').mockResolvedValue(facebook);

  const { dispatch, read } = await openAccount();
  await dispatch(actions.loginWithThirdPartyToken({ id, accessToken: 'first-kit-token', thirdPartyType }));
  waitForTomorrow();
  await dispatch(native.getUserProfileNative());

  expect(read(selectors.isUserProfileReady)).toBe(true);
  const renewal = controls.requests('LoginRequest')[1]?.body;
  const credentials = { '@ThirdPartyToken': renewedWith, '@ThirdPartyType': thirdPartyType };
  expect(renewal).toMatchObject({ LoginRequest: { Credentials: { ThirdPartyCredentials: credentials } } });
});

test.each<[string, string, () => unknown]>([
  ['stays without a network', 'held', () => controls.addFault({ call: 'LoginRequest', hangUp: true })],
  ['stays behind an error page', 'held', () => controls.addFault({ call: 'LoginRequest', status: 503, raw: '<html>' })],
  [
    'stays while the service is out of order',
    'held',
    () => controls.addFault({ call: 'LoginRequest', errors: [{ code: '400', text: 'Database unavailable' }] }),
  ],
  [
    'stays when the phone cannot read the password',
    'held',
    () => jest.spyOn(secureStorage, 'get').mockRejectedValueOnce(new Error('The keychain is locked')),
  ],
  ['ends when the password is another one now', 'gone', () => storePasswordInKeychain('sandbox-pass-2')],
  ['ends without a password', 'gone', () => storePasswordInKeychain()],
])('a login that has run out %s, and its tickets are %s', async (_, left, change) => {
  const { dispatch, read } = await openAccount();
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  await storePasswordInKeychain(password);
  await dispatch(native.getOrdersNative());
  waitForTomorrow();
  await change();
  await dispatch(native.renewOrEndLogin(() => true));
  const isHeld = left === 'held';
  expect([read(hasLogin), [read(selectors.getOrders)].flat().length > 0]).toEqual([isHeld, isHeld]);
  expect(Object.keys(read(ticketCodes)).length > 0).toBe(isHeld);
});

test('a Google login whose kit has no network stays, though the service refuses its old token', async () => {
  jest.spyOn(googleKit, 'isSignedIn').mockResolvedValue(true);
  jest.spyOn(googleKit, 'getTokens').mockRejectedValue(new Error('No network'));
  const { dispatch, read } = await openAccount();
  await dispatch(actions.loginWithThirdPartyToken({ id: 'g-1', accessToken: 'kit-token', thirdPartyType: 'GOOGLE' }));
  waitForTomorrow();
  controls.addFault({ call: 'LoginRequest', errors: [{ code: '500', text: 'Third-party token is invalid' }] });
  await dispatch(native.renewOrEndLogin(() => true));
  expect(read(hasLogin)).toBe(true);
});

test('a changed profile is there after a start without a network', async () => {
  const { dispatch, account, type, read } = await openAccount();
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  type(profileForm, { firstName: 'Annabel', lastName: '' });
  await dispatch(native.updateUserProfileNative());
  dispatch({ type: STORAGE_LOAD, payload: { myAccount: account() } });
  expect(read(selectors.isUserProfileReady)).toBe(true);
  controls.addFault({ call: 'GetUserProfileRequest', hangUp: true });
  await dispatch(native.getUserProfileNative());
  expect([read(selectors.defaultFirstName), read(selectors.defaultLastName)]).toEqual(['Annabel', undefined]);
  expect(read(selectors.defaultEmail)).toBe('ann@example.com');
});

test('whoever logs out while requests are under way is gone, and stays gone', async () => {
  const { dispatch, account, type, read } = await openAccount();
  const initial = account();
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  await storePasswordInKeychain(password);
  await storeAppleUserId('a-1');
  type(profileForm, { firstName: 'Ann' });
  const faults = [{ call: 'GetUserProfileRequest' }, { call: 'GetOrdersRequest' }];
  const responses = [...faults, { call: 'UpdateProfileRequest', status: 500 }].map(controls.holdBack);
  const requests = [native.getUserProfileNative(), native.getOrdersNative(), native.updateUserProfileNative()];
  const arrived = Promise.all(requests.map((request) => dispatch(request)));
  for (const call of ['GetUserProfile', 'GetOrders', 'UpdateProfile']) await controls.arrival(`${call}Request`);

  jest.spyOn(googleKit, 'isSignedIn').mockRejectedValue(new Error('No Google here'));
  await expect(dispatch(native.logoutNative())).rejects.toThrow('No Google here');
  responses.forEach((respond) => respond());
  await arrived;

  expect(account()).toEqual({ ...initial, signInId: expect.any(Number) });
  expect(read(profileForm).values).toEqual({});
  expect([await secureStorage.get('password'), await retrieveAppleUserId()]).toEqual([undefined, null]);
});

test.each([
  ['login', 1],
  ['renewal', 2],
])('a %s whose response comes after the logout signs nobody in', async (_, logins) => {
  const { dispatch, account, type } = await openAccount();
  const initial = account();
  if (logins === 2) {
    await dispatch(actions.loginWithThirdPartyToken({ id: 'g-1', accessToken: 'kit-token', thirdPartyType: 'APPLE' }));
    waitForTomorrow();
  }
  type(loginForm, { email: 'ann@example.com', password });
  const respond = controls.holdBack({ call: 'LoginRequest' });
  const arrived =
    logins === 1 ? dispatch(flows.loginWithFormAndRedirect(loginForm)) : dispatch(native.getUserProfileNative());
  await controls.arrival('LoginRequest', logins);
  await dispatch(native.logoutNative());
  respond();
  await arrived;
  expect(account()).toEqual({ ...initial, signInId: expect.any(Number) });
  expect(calls()).toEqual(Array(logins).fill('Login'));
});

test('a renewal that still waits for its kit leaves alone who has signed in since', async () => {
  const { dispatch, read } = await openAccount();
  await dispatch(actions.loginWithThirdPartyToken({ id: 'g-1', accessToken: 'kit-token', thirdPartyType: 'GOOGLE' }));
  waitForTomorrow();
  let endOfKit = (_: boolean) => {};
  const isSignedIn = new Promise<boolean>((resolve) => (endOfKit = resolve));
  jest.spyOn(googleKit, 'isSignedIn').mockReturnValueOnce(isSignedIn);
  const arrived = dispatch(native.getUserProfileNative());
  await dispatch(native.logoutNative());
  await dispatch(actions.loginWithCreds('ann@example.com', password));
  endOfKit(false);
  await arrived;
  expect([read(selectors.accountStatus), read(selectors.defaultEmail)]).toEqual(['logged_in', 'ann@example.com']);
});

type Account = Awaited<ReturnType<typeof openAccount>>;

const nextDay = (change: (shop: Account) => Promise<unknown>) => (shop: Account) => {
  waitForTomorrow();
  return change(shop);
};

describe('the next shopper on the phone', () => {
  const ann = async () => {
    const shop = await openAccount();
    await shop.dispatch(actions.loginWithCreds('ann@example.com', password));
    return shop;
  };

  test('gets no response to the one before', async () => {
    const { dispatch, account, read } = await ann();
    const responses = [{ call: 'GetUserProfileRequest' }, { call: 'GetOrdersRequest' }].map(controls.holdBack);
    const ofAnn = Promise.all([dispatch(native.getUserProfileNative()), dispatch(native.getOrdersNative())]);
    await Promise.all([controls.arrival('GetUserProfileRequest'), controls.arrival('GetOrdersRequest')]);
    await dispatch(native.logoutNative());
    await dispatch(actions.loginWithCreds('ben@example.com', password));

    const respondToBen = controls.holdBack({ call: 'GetOrdersRequest', status: 500 });
    const ofBen = dispatch(native.getOrdersNative());
    responses.forEach((respond) => respond());
    await ofAnn;
    respondToBen();
    await ofBen;
    expect([read(selectors.getOrders), account().orders.status]).toEqual([[], 'error']);
    expect(account().userProfile).toBeUndefined();
  });

  test('takes over nothing from a login that has expired', async () => {
    const { dispatch, account, read } = await ann();
    await Promise.all([dispatch(native.getUserProfileNative()), dispatch(native.getOrdersNative())]);
    waitForTomorrow();
    await dispatch(actions.loginWithCreds('ben@example.com', password));
    expect([account().userProfile, read(selectors.getOrders)]).toEqual([undefined, []]);
  });

  test('does not get the profile that was typed for the one before', async () => {
    const { dispatch, type } = await ann();
    await storePasswordInKeychain(password);
    waitForTomorrow();
    type(profileForm, { firstName: 'Annabel' });
    const respond = controls.holdBack({ call: 'LoginRequest' });
    const saved = dispatch(native.updateUserProfileNative());
    await controls.arrival('LoginRequest', 2);
    await dispatch(actions.loginWithCreds('ben@example.com', password));
    respond();
    await saved;
    expect(controls.requests('UpdateProfileRequest')).toEqual([]);
  });

  const vouchers = { GiftCards: { 1: { Balance: 100, Applied: 100 } }, PayPal: { PaymentToken: 'paypal-1' } };
  const held = {
    cart: { Total: 120, BalanceDue: 20, ...vouchers },
    confirmation: { BillingInfo: { Email: 'ann@example.com' } },
    guests: { 'Global.FullName': 'Ann Okafor' },
    billing: { email: 'ann@example.com' },
  };

  const nothing = { cart: { Total: 120, BalanceDue: 120 }, confirmation: {}, guests: {}, billing: {} };
  const logout = ({ dispatch }: Account) => dispatch(native.logoutNative());
  const logInAs = (email: string) => async (shop: Account) => {
    shop.type(loginForm, { email, password });
    await shop.dispatch(flows.loginWithFormAndRedirect(loginForm));
  };

  test.each([
    ['a logout', 'nothing', ann, logout, nothing],
    ['a logout after the login has run out', 'nothing', ann, nextDay(logout), nothing],
    ['a login of somebody else after it has run out', 'nothing', ann, nextDay(logInAs('ben@example.com')), nothing],
    ['a new login of the same shopper', 'everything', ann, nextDay(logInAs('ann@example.com')), held],
    ['a logout of a guest', 'everything', openAccount, logout, held],
    ['a login of a guest', 'everything', openAccount, logInAs('ben@example.com'), held],
  ])('%s leaves %s that was typed, booked or chosen to pay with', async (_, __, open, change, left) => {
    const shop = await open();
    const { dispatch, getState, type, read } = shop;
    dispatch({ type: STORAGE_LOAD, payload: { cart: held.cart, confirmation: held.confirmation } });
    type(guestInfoForm, held.guests);
    type(billingForm, held.billing);

    await change(shop);
    const { confirmation, cart } = getState();
    const { Total, BalanceDue, GiftCards, PayPal } = cart;
    const [guests, billing] = [guestInfoForm, billingForm].map((form) => read(form).values);
    expect({ cart: { Total, BalanceDue, GiftCards, PayPal }, confirmation, guests, billing }).toEqual(left);
  });
});

test('a login form leads on after the login, with the requests that are to follow it', async () => {
  const { dispatch, account, type, read } = await openAccount();
  const logIn = () => dispatch(flows.loginWithFormAndRedirect(loginForm, actions.getUserProfileOrders));
  dispatch(actions.setLoginReturnUrl('/orders'));

  type(loginForm, { email: 'ann@example.com' });
  await logIn();
  expect([account().status, read(loginForm).meta.status, calls()]).toEqual(['initial', -1, []]);

  type(loginForm, { email: 'ann@example.com', password: 'wrong' });
  await logIn();
  expect([account().status, read(loginForm).meta.status, calls()]).toEqual(['error', -1, ['Login']]);

  type(loginForm, { email: 'ann@example.com', password });
  expect(await logIn()).toMatchObject({ payload: '/orders' });
  expect([read(selectors.isUserProfileReady), read(selectors.areOrdersReady)]).toEqual([true, true]);
  expect(read(loginForm).values).toEqual({});

  dispatch(flows.autofillWithUserProfile());
  expect(read(billingForm).values).toMatchObject({ selectedStoredPaymentOption: '8', ccFullName: 'Ann Okafor' });
  expect(read(guestInfoForm).values).toMatchObject({ 'OrderItem[0].1.AdultGuest[0].FullName': 'Ann Okafor' });
});

test('an unknown shopper of another service finds the registration filled in', async () => {
  const { dispatch, account, read } = await openAccount();
  const info = {
    id: 'new',
    accessToken: 'kit-token',
    thirdPartyType: 'GOOGLE',
    first_name: 'Cy',
    email: 'cy@example.com',
  };
  await dispatch(flows.loginWithFacebookAndRedirect(info));
  expect([account().status, read(selectors.defaultFirstName), read(selectors.defaultEmail)]).toEqual([
    'error',
    'Cy',
    'cy@example.com',
  ]);
  expect(read(selectors.shouldShowMemberDeals)).toBe(true);

  await dispatch(actions.registerWithThirdPartyAccount(info));
  expect([account().status, read(selectors.isLoggedInSelector)]).toEqual(['logged_in', true]);

  // Apple's kit tells no names later on.
  await dispatch(native.getUserProfileNative());
  controls.addFault({ call: 'LoginRequest', status: 500 });
  await dispatch(actions.loginWithThirdPartyToken({ id: 'new', accessToken: 'kit-token', thirdPartyType: 'APPLE' }));
  expect([account().status, read(selectors.defaultFirstName)]).toEqual(['error', 'Cy']);
});

describe('registering', () => {
  const cy = { firstName: 'Cy', lastName: 'Roe', email: 'cy@example.com', password: 'Another-1' };

  test.each([
    ['registers', cy, 'complete', 'registered_account'],
    ['is refused for a known address', { ...cy, email: 'ann@example.com' }, 'complete', 'error'],
    ['sends nothing without a last name', { ...cy, lastName: '' }, 'initial', undefined],
  ])('%s, and lets the screens go on', async (_, typed, status, result) => {
    for (const register of [native.registerProfileNative, flows.registerProfile]) {
      controls.reset();
      const { dispatch, account, type } = await openAccount();
      type(signupForm, typed);
      await dispatch(register(signupForm));
      expect([account().status, account().userRegisterResult?.status]).toEqual([status, result]);
    }
  });

  test('at the checkout makes an account that can be signed in to', async () => {
    const { dispatch, account, type } = await openAccount();
    const register = () => dispatch(flows.registerProfileAtCheckout(guestInfoForm, billingForm));
    type(billingForm, { email: cy.email, phone: '7025550143' });
    type(guestInfoForm, { 'Global.FirstName': 'Cy', 'Global.LastName': 'Roe', password: cy.password });
    expect(await register()).toEqual({ type: 'NOOP' });

    type(guestInfoForm, {
      'Global.FirstName': 'Cy',
      'Global.LastName': 'Roe',
      password: cy.password,
      signupCheckOut: true,
    });
    await register();
    expect(account().status).toBe(MY_ACCOUNT_STATUS.COMPLETE);
    await dispatch(actions.loginWithCreds(cy.email, cy.password));
    expect(account().status).toBe(MY_ACCOUNT_STATUS.LOGGED_IN);
    expect(JSON.stringify(account())).not.toContain(cy.password);
  });
});

test('a forgotten password is replaced through the link of the mail', async () => {
  const { dispatch, account, type, read } = await openAccount();
  type(forgotPasswordForm, { email: 'nobody@example.com' });
  await dispatch(flows.handleForgotPassword());
  expect([read(selectors.hasPasswordRequestError), read(selectors.shouldShowPasswordForm)]).toEqual([true, false]);

  type(forgotPasswordForm, { email: 'ann@example.com' });
  await dispatch(flows.handleForgotPassword());
  expect([read(selectors.isPasswordRequestComplete), read(selectors.passwordEmailSelector)]).toEqual([
    true,
    'ann@example.com',
  ]);

  const resetWith = async (key: string | undefined) => {
    dispatch({ type: STORAGE_LOAD, payload: { routing: { locationBeforeTransitions: { query: { '?krd': key } } } } });
    type(resetPasswordForm, { password: 'Another-1' });
    await dispatch(flows.handleResetPassword());
    return account().password.status;
  };
  expect(await resetWith('reset-0')).toBe('error');
  expect(await resetWith(/krd=(.*)/.exec(String(controls.read(['mails', 0, 'link'])))?.[1])).toBe('complete');
  await dispatch(actions.loginWithCreds('ann@example.com', 'Another-1'));
  expect(account().status).toBe('logged_in');
});
