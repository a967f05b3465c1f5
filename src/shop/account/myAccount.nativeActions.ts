import { ERROR_CODES } from '@/api/api.constants';
import { recordsOfRefusal, refusesToken } from '@/api/transforms/errors';
import type { Action, ActionError, FailedAction, StoreApi } from '@/core/actionKit';
import { inTime } from '@/core/fetch';
import { committedValues } from '@/core/forms/committedValues';
import { resetForm } from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import { fieldText, profileForm, typedText } from '@/core/forms/forms.selectors';
import { MILLIS_IN } from '@/core/util/time';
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
  tokenRefused,
  updateMyAccountStatus,
  updateUserProfile,
} from './myAccount.actions';
import { MY_ACCOUNT_STATUS } from './myAccount.constants';
import { endProcessing } from './myAccount.flows';
import {
  deleteSavedShopper,
  retrievePasswordFromKeychain,
  storeAppleUserId,
  storePasswordInKeychain,
} from './myAccount.secureStorage';
import {
  accessToken,
  defaultEmail,
  defaultFirstName,
  defaultLastName,
  defaultPhone,
  isTokenOver,
  signInId,
  thirdPartyInfo,
  userName,
} from './myAccount.selectors';
import { registrationFromForm } from './registration';
import { keepTicketCodes } from './ticketCodes';

/** Signs the shopper in again, without a word, when the access token has run out. */
export const checkForTokenUpdate =
  () =>
  async (store: StoreApi): Promise<void> => {
    await renewExpired(store);
  };

/**
 * Renews a login that has run out. One that cannot be renewed any more ends, with all that the phone holds for it. One
 * that only lacks a network stays: its tickets may be wanted at a door.
 */
export const renewOrEndLogin =
  (mayEnd: () => boolean) =>
  async (store: StoreApi): Promise<void> => {
    const token = accessToken(store.getState());
    const isOver = await renewExpired(store);
    // The shopper can have left meanwhile, or signed in again.
    if (isOver && accessToken(store.getState()) === token && mayEnd()) await store.dispatch(logoutNative());
  };

/** The one under way, for all who need it. */
let renewal: Promise<boolean> | undefined;

/** Gives whether the login is over. */
const renewExpired = async (store: StoreApi): Promise<boolean> => {
  if (!isTokenOver(store.getState())) return false;
  renewal ??= renewLogin(store).finally(() => (renewal = undefined));
  return renewal;
};

/** Gives whether the login is over: the service has refused to renew it, or nothing is there to renew it with. */
const renewLogin = async ({ dispatch, getState }: StoreApi): Promise<boolean> => {
  const state = getState();
  const info = thirdPartyInfo(state);
  // Null from a kit without a network. The last token may still be good then, but its refusal says nothing.
  const refreshed = info.accessToken
    ? await inTime(() => refreshedThirdPartyToken(info.thirdPartyType), KIT_TIMEOUT).catch(() => null)
    : undefined;
  const token = refreshed || info.accessToken;
  // Null when the phone could not read it this time.
  const password = token ? undefined : await retrievePasswordFromKeychain();
  // The shopper can have left meanwhile.
  if (signInId(getState()) !== signInId(state) || password === null) return false;
  if (!token && !password) return true;
  const { error, payload } = await dispatch(
    token ? loginWithThirdPartyToken({ ...info, accessToken: token }) : loginWithCreds(userName(state), password),
  );
  return error === true && refreshed !== null && refusesLogin(payload);
};

/** A passing fault of the service comes with a good status, too. */
const refusesLogin = (error: ActionError): boolean =>
  recordsOfRefusal(error)?.some(({ code }) => code !== ERROR_CODES.SYSTEM && code !== ERROR_CODES.GENERAL_APP) === true;

const KIT_TIMEOUT = 20 * MILLIS_IN.s;

/** Only from the kit of the last login, since a token means nothing to another service. Apple's kit has none. */
const refreshedThirdPartyToken = async (thirdPartyType?: string): Promise<string | undefined> => {
  const isFrom = (service: string) => !thirdPartyType || thirdPartyType.toUpperCase() === service;

  if (isFrom('GOOGLE') && (await googleKit.isSignedIn())) return (await googleKit.getTokens()).idToken;
  if (isFrom('FACEBOOK') && (await facebookKit.currentToken())) {
    // The old one is good for two months.
    await facebookKit.refreshToken().catch(() => undefined);
    return (await facebookKit.currentToken())?.accessToken;
  }
  return undefined;
};

/**
 * Renews a login whose token the service has refused though the phone's clock finds it good, since that clock is behind or
 * all logins have been ended. Gives the new token, if there is one.
 */
export const renewRefusedLogin = async (
  token: string | undefined,
  { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>,
): Promise<string | undefined> => {
  dispatch(tokenRefused(token));
  await dispatch(checkForTokenUpdate());
  const renewed = accessToken(getState());
  return renewed === token ? undefined : renewed;
};

/** Sends a request with a good token. */
const sendWithToken = async (
  send: (token: string) => Promise<FailedAction | { error?: undefined }>,
  { dispatch, getState }: StoreApi,
): Promise<void> => {
  await dispatch(checkForTokenUpdate());
  const token = accessToken(getState());
  const wasOver = isTokenOver(getState());
  const sent = token && (await send(token));
  if (!sent || !sent.error || wasOver || !refusesToken(sent.payload)) return;
  const renewed = await renewRefusedLogin(token, { dispatch, getState });
  if (renewed) await send(renewed);
};

/** The form follows, but for what the shopper has typed there. */
export const getUserProfileNative =
  () =>
  async (store: StoreApi): Promise<void> => {
    const { dispatch, getState } = store;
    const before = getState();
    await sendWithToken((token) => dispatch(getUserProfile(token)), store);
    const { values } = profileForm(getState());
    const typed = Object.entries(profileTexts).flatMap(([fieldKey, textIn]) =>
      fieldText(values, fieldKey).trim() === (textIn(before) ?? '') ? [] : fieldKey,
    );
    dispatch(resetForm(profileForm, typed));
  };

/** What each field of the form shows at first. */
const profileTexts = {
  firstName: defaultFirstName,
  lastName: defaultLastName,
  emailAddress: defaultEmail,
  phoneNumber: defaultPhone,
};

export const getOrdersNative =
  () =>
  async (store: StoreApi): Promise<void> => {
    await sendWithToken((token) => store.dispatch(getUserProfileOrders(token)), store);
    await store.dispatch(keepTicketCodes());
  };

export const updateUserProfileNative =
  () =>
  async (store: StoreApi): Promise<void> => {
    const { dispatch, getState } = store;
    const typedFor = signInId(getState());
    await sendWithToken(async (token) => {
      if (signInId(getState()) !== typedFor) return {};
      const { values } = profileForm(getState());
      // The service keeps what an update does not name, and erases what is named without a text.
      const typed = (fieldKey: string) => typedText(values, fieldKey);
      return dispatch(
        updateUserProfile({
          firstName: typed('firstName'),
          lastName: typed('lastName'),
          emailAddress: typed('emailAddress'),
          phoneNumber: typed('phoneNumber'),
          accessToken: token,
        }),
      );
    }, store);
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
  async ({ dispatch, getState, saveNow }: StoreApi): Promise<void> => {
    // The menu also logs out guests, who need all this to pay, and shoppers whose login has run out, who may be gone.
    const wasSignedIn = Boolean(accessToken(getState()));
    if (wasSignedIn) dispatch(forgetShopper());
    dispatch(logout());
    const endings = await Promise.allSettled([
      wasSignedIn && deleteSavedShopper(),
      storeAppleUserId(),
      signOutOfGoogle(),
      facebookKit.logOut(),
      storePasswordInKeychain(),
      saveNow(),
    ]);
    const failure = endings.find((ending) => ending.status === 'rejected');
    if (failure) throw failure.reason;
  };

const signOutOfGoogle = async () => {
  if (await googleKit.isSignedIn()) await googleKit.signOut();
};
