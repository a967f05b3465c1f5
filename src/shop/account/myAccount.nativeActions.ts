import type { Action, StoreApi } from '@/core/actionKit';
import { hasPast, orbelDateFromServerString } from '@/core/dates';
import { committedValues } from '@/core/forms/committedValues';
import type { FormSelector } from '@/core/forms/forms.constants';
import { profileForm, typedText } from '@/core/forms/forms.selectors';
import { facebookKit } from '@/platform/signIn/facebook';
import { googleKit } from '@/platform/signIn/google';
import {
  forgetShopper,
  getUserProfile,
  getUserProfileOrders,
  loginWithCreds,
  loginWithThirdPartyToken,
  logout,
  registerProfileAction,
  updateMyAccountStatus,
  updateUserProfile,
} from './myAccount.actions';
import { MY_ACCOUNT_STATUS } from './myAccount.constants';
import { endProcessing } from './myAccount.flows';
import { retrievePasswordFromKeychain, storeAppleUserId, storePasswordInKeychain } from './myAccount.secureStorage';
import { accessToken, accessTokenExpiration, signInId, thirdPartyInfo, userName } from './myAccount.selectors';
import { registrationFromForm } from './registration';
import { keepTicketCodes } from './ticketCodes';

/** The one under way, for all who need it. */
let renewal: Promise<void> | undefined;

/** Signs the shopper in again, without a word, when the access token has run out. */
export const checkForTokenUpdate =
  () =>
  async (store: StoreApi): Promise<void> => {
    const expiration = orbelDateFromServerString(accessTokenExpiration(store.getState()));
    if (!hasPast(expiration)) return;
    renewal ??= renewLogin(store).finally(() => (renewal = undefined));
    await renewal;
  };

const renewLogin = async ({ dispatch, getState }: StoreApi): Promise<void> => {
  const state = getState();
  const info = thirdPartyInfo(state);
  // A kit without a network fails. The last token may still be good, and what needs the login can go on without.
  const refreshed = info.accessToken && (await refreshedThirdPartyToken(info.thirdPartyType).catch(() => undefined));
  const token = refreshed || info.accessToken;
  const password = token ? undefined : await retrievePasswordFromKeychain();
  // The shopper can have left meanwhile.
  if (signInId(getState()) !== signInId(state)) return;
  if (token) await dispatch(loginWithThirdPartyToken({ ...info, accessToken: token }));
  else if (password) await dispatch(loginWithCreds(userName(state), password));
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
    await dispatch(keepTicketCodes());
  };

export const updateUserProfileNative =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    const typedFor = signInId(getState());
    await dispatch(checkForTokenUpdate());
    if (signInId(getState()) !== typedFor) return;
    const { values } = profileForm(getState());
    // The service keeps what an update does not name, and erases what is named without a text.
    const typed = (fieldKey: string) => typedText(values, fieldKey);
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
    dispatch(updateMyAccountStatus(MY_ACCOUNT_STATUS.PROCESSING));
    const values = await committedValues(formSelector, { dispatch, getState });
    const registration = values && registrationFromForm(values);
    const registered = registration && (await dispatch(registerProfileAction(registration)));
    endProcessing(registered ? MY_ACCOUNT_STATUS.COMPLETE : MY_ACCOUNT_STATUS.INITIAL, { dispatch, getState });
    return registered ?? { type: 'registerProfileNative_NOOP' };
  };

/** Forgets the shopper everywhere. A kit or a storage that fails keeps nothing else from being forgotten. */
export const logoutNative =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    // The menu also logs out guests, who need all this to pay, and shoppers whose login has run out, who may be gone.
    if (accessToken(getState())) dispatch(forgetShopper());
    dispatch(logout());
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
