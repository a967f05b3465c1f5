import type { Action, StoreApi } from '@/core/actionKit';
import { getPacificOrbelDate, orbelDateFromServerString } from '@/core/dates';
import { committedValues } from '@/core/forms/committedValues';
import { resetForm } from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import { fieldText, profileForm } from '@/core/forms/forms.selectors';
import { facebookKit } from '@/platform/signIn/facebook';
import { googleKit } from '@/platform/signIn/google';
import {
  getUserProfile,
  getUserProfileOrders,
  loginWithCreds,
  loginWithThirdPartyToken,
  logout,
  registerProfileAction,
  STATUS,
  updateMyAccountStatus,
  updateUserProfile,
} from './myAccount.actions';
import { retrievePasswordFromKeychain, storeAppleUserId, storePasswordInKeychain } from './myAccount.secureStorage';
import { accessToken, accessTokenExpiration, defaultEmail, isFetching, thirdPartyInfo } from './myAccount.selectors';
import { registrationFromForm } from './registration';

/** How often a shopper has left. A renewal that was under way then must not sign them in again. */
let logouts = 0;

/** Signs the shopper in again, unasked, when the access token has run out. */
export const checkForTokenUpdate =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    const logoutsBefore = logouts;
    const expiration = orbelDateFromServerString(accessTokenExpiration(getState()));
    const hasExpired = expiration.getTime() < getPacificOrbelDate().getTime();
    const password = await retrievePasswordFromKeychain();
    if (!hasExpired) return;

    const info = thirdPartyInfo(getState());
    const token = info.accessToken && ((await refreshedThirdPartyToken(info.thirdPartyType)) || info.accessToken);
    if (logouts !== logoutsBefore) return;
    if (token) await dispatch(loginWithThirdPartyToken({ ...info, accessToken: token }));
    else if (password) await dispatch(loginWithCreds(defaultEmail(getState()), password));
    if (logouts !== logoutsBefore) dispatch(logout());
  };

/** Only from the kit of the last login, since a token means nothing to another service. Apple's kit has none. */
const refreshedThirdPartyToken = async (thirdPartyType?: string): Promise<string | undefined> => {
  const isFrom = (service: string) => !thirdPartyType || thirdPartyType.toUpperCase() === service;

  if (isFrom('GOOGLE') && (await googleKit.isSignedIn())) return (await googleKit.getTokens()).idToken;
  if (isFrom('FACEBOOK') && (await facebookKit.currentToken())) {
    await facebookKit.refreshToken();
    return (await facebookKit.currentToken())?.accessToken;
  }
  return undefined;
};

export const getUserProfileNative =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    await dispatch(checkForTokenUpdate());
    const token = accessToken(getState());
    if (token) await dispatch(getUserProfile(token));
  };

export const getOrdersNative =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    await dispatch(checkForTokenUpdate());
    await dispatch(getUserProfileOrders(accessToken(getState())));
  };

export const updateUserProfileNative =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    await dispatch(checkForTokenUpdate());
    const { values } = profileForm(getState());
    // The service keeps what an update does not name, and erases what is named without a text.
    const typed = (fieldKey: string) => (fieldKey in values ? fieldText(values, fieldKey) : undefined);
    await dispatch(
      updateUserProfile({
        firstName: typed('firstName'),
        lastName: typed('lastName'),
        emailAddress: typed('emailAddress'),
        phoneNumber: typed('phoneNumber'),
        accessToken: accessToken(getState()),
      }),
    );
  };

/** Also registers a shopper who has just registered another account. */
export const registerProfileNative =
  (formSelector: FormSelector) =>
  async ({ dispatch, getState }: StoreApi): Promise<Action> => {
    dispatch(updateMyAccountStatus(STATUS.PROCESSING));
    const values = await committedValues(formSelector, { dispatch, getState });
    const registration = values && registrationFromForm(values);
    const registered = registration && (await dispatch(registerProfileAction(registration)));
    if (isFetching(getState())) dispatch(updateMyAccountStatus(registered ? STATUS.COMPLETE : STATUS.INITIAL));
    return registered ?? { type: 'registerProfileNative_NOOP' };
  };

/** Forgets the shopper everywhere. A kit or a storage that fails keeps nothing else from being forgotten. */
export const logoutNative =
  () =>
  async ({ dispatch }: StoreApi): Promise<void> => {
    logouts += 1;
    dispatch(logout());
    dispatch(resetForm(profileForm));
    const endings = await Promise.allSettled([
      storeAppleUserId(),
      signOutOfGoogle(),
      facebookKit.logOut(),
      storePasswordInKeychain(),
    ]);
    const failure = endings.find((ending) => ending.status === 'rejected');
    if (failure) throw failure.reason;
  };

const signOutOfGoogle = async () => {
  if (await googleKit.isSignedIn()) await googleKit.signOut();
};
