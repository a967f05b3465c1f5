import { setMemberDealsCookie } from '@/api/session.cookies';
import type { Action, StoreApi, Thunk } from '@/core/actionKit';
import { committedValues } from '@/core/forms/committedValues';
import {
  clearFormErrors,
  resetForm,
  STATUS as FORM_STATUS,
  updateFormFieldValue,
  updateFormStatus,
} from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import {
  billingForm,
  fieldText,
  forgotPasswordForm,
  guestInfoForm,
  resetPasswordForm,
} from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { push, replace } from '@/core/webPage/routerActions';
import { queryParamsSelector } from '@/core/webPage/routing.selectors';
import { setMemberDealsSignUp } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import {
  forgetShopper,
  forgotPasswordAction,
  getUserProfile,
  loginWithCreds,
  loginWithThirdPartyToken,
  memberDealsSignup,
  registerProfileAction,
  type registerWithThirdPartyAccount,
  resetPasswordAction,
  STATUS,
  updateMyAccountStatus,
} from './myAccount.actions';
import type { MyAccountStatus } from './myAccount.constants';
import {
  accessToken,
  accountStatus,
  defaultEmail,
  isFetching,
  isUserRegistered,
  myAccount,
  signInId,
  storedPaymentOptions,
  userProfileEmailAddresses,
  userProfilePhoneNumbers,
} from './myAccount.selectors';
import type { ThirdPartyInfo } from './myAccount.types';
import { newProfile, registrationFromForm } from './registration';
import { guestInfoFormGuestKey } from './travelers.selectors';

/*
 * What the account's screens do: several actions in a row, mostly from what was typed into a form.
 */

// Signing in

/** What is to follow a login, made with the access token. */
type AfterLogin = (token: string) => Action | Thunk<Action>;

/** What a flow ends with. It is dispatched in the flow's place. */
type NextStep = Action | Thunk<Action | Promise<Action>>;

export const loginWithFormAndActions = (
  formSelector: FormSelector,
  successAction?: NextStep,
  ...afterLogin: AfterLogin[]
) => logInWithForm(formSelector, () => successAction, afterLogin);

export const loginWithFormAndRedirect =
  (formSelector: FormSelector, ...afterLogin: AfterLogin[]) =>
  ({ getState }: StoreApi) => {
    const { loginReturnUrl } = myAccount(getState());
    return logInWithForm(formSelector, () => (loginReturnUrl ? push(loginReturnUrl) : { type: 'NOOP' }), afterLogin);
  };

export const loginWithFormAndMemberDealsSignup = (formSelector: FormSelector, ...afterLogin: AfterLogin[]) =>
  logInWithForm(formSelector, handleMemberDealsSignup, afterLogin);

const logInWithForm =
  (formSelector: FormSelector, toSuccess: (email: string) => NextStep | undefined, afterLogin: readonly AfterLogin[]) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    dispatch(updateMyAccountStatus(STATUS.PROCESSING));
    const values = (await committedValues(formSelector, { dispatch, getState })) ?? {};
    const email = fieldText(values, 'email');
    const password = fieldText(values, 'password');

    if (email && password) {
      await dispatch(signIn(loginWithCreds(email, password)));
      if (hasSignedIn(getState())) {
        await dispatch(getUserProfile(accessToken(getState())));
        await runAfterLogin(afterLogin, { dispatch, getState });
        dispatch(resetForm(formSelector));
        const success = toSuccess(email);
        if (success) return success;
      }
    }
    endProcessing(STATUS.INITIAL, { dispatch, getState });
    return updateFormStatus(formSelector(getState()), FORM_STATUS.ERROR);
  };

/** Somebody else can sign in while an expired login is still held: nobody has logged out then. */
export const signIn =
  (login: ReturnType<typeof loginWithCreds | typeof loginWithThirdPartyToken | typeof registerWithThirdPartyAccount>) =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    const before = getState();
    await dispatch(login);
    if (accessToken(before) && signInId(getState()) !== signInId(before)) dispatch(forgetShopper());
  };

/** Not after a failure, nor when the shopper has logged out before the response. */
export const hasSignedIn = (state: AppState) => accountStatus(state) !== STATUS.ERROR && Boolean(accessToken(state));

const runAfterLogin = async (afterLogin: readonly AfterLogin[], { dispatch, getState }: Store) => {
  const token = accessToken(getState());
  if (token) await Promise.all(afterLogin.map((create) => dispatch(create(token))));
};

/** For the accounts of all other services too. */
export const loginWithFacebookAndRedirect =
  (info: ThirdPartyInfo, ...afterLogin: AfterLogin[]) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    await dispatch(signIn(loginWithThirdPartyToken(info)));
    await dispatch(handleMemberDealsSignup(defaultEmail(getState())));
    if (!hasSignedIn(getState())) return { type: 'NOOP' };

    await dispatch(getUserProfile(accessToken(getState())));
    await runAfterLogin(afterLogin, { dispatch, getState });
    const { loginReturnUrl } = myAccount(getState());
    return loginReturnUrl ? replace(loginReturnUrl) : { type: 'NOOP' };
  };

// Registering

export const registerProfile =
  (formSelector: FormSelector) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    dispatch(updateMyAccountStatus(STATUS.PROCESSING));
    const values = await committedValues(formSelector, { dispatch, getState });
    const registration = values && registrationFromForm(values);
    if (!registration || isUserRegistered(getState())) {
      endProcessing(STATUS.INITIAL, { dispatch, getState });
      return { type: 'NOOP' };
    }

    const registered = await dispatch(registerProfileAction(registration));
    endProcessing(STATUS.COMPLETE, { dispatch, getState });
    return !registered.error && registered.payload.UserProfile
      ? handleMemberDealsSignup(registration.username)
      : registered;
  };

/** Makes the account that a shopper has chosen to get while buying, from what was typed for the order. */
export const registerProfileAtCheckout =
  (guestInfoFormSelector: FormSelector, billingFormSelector: FormSelector) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    const { values: guest } = guestInfoFormSelector(getState());
    const { values: billing } = billingFormSelector(getState());
    if (!guest.signupCheckOut || accountStatus(getState()) === STATUS.LOGGED_IN) return { type: 'NOOP' };

    const email = fieldText(billing, 'email');
    const profile = newProfile({
      firstName: fieldText(guest, 'Global.FirstName'),
      lastName: fieldText(guest, 'Global.LastName'),
      email,
      phone: fieldText(billing, 'phone'),
    });
    const registration = { username: email, password: fieldText(guest, 'password'), profile };
    const registered = await dispatch(registerProfileAction(registration));
    endProcessing(STATUS.COMPLETE, { dispatch, getState });
    return registered;
  };

type Store = Pick<StoreApi, 'dispatch' | 'getState'>;

/** Screens take no touches while the account is processing. A login that has ended meanwhile has its own say. */
const endProcessing = (status: MyAccountStatus, { dispatch, getState }: Store) => {
  if (isFetching(getState())) dispatch(updateMyAccountStatus(status));
};

// Deals for members

export const memberDealsSignUpWithEmail =
  (formSelector: FormSelector) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    const values = await committedValues(formSelector, { dispatch, getState });
    const email = values && fieldText(values, 'email');
    return email ? handleMemberDealsSignup(email) : updateFormStatus(formSelector(getState()), FORM_STATUS.ERROR);
  };

/** The shopper gets the deals from now on, even when the subscription fails. */
const handleMemberDealsSignup =
  (email: string | undefined) =>
  async ({ dispatch }: StoreApi) => {
    await dispatch(memberDealsSignup(email));
    setMemberDealsCookie();
    dispatch(setMemberDealsSignUp());
    return { type: 'NOOP' };
  };

// Forgotten passwords

export const handleForgotPassword =
  (verificationUrl?: string) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    const values = await committedValues(forgotPasswordForm, { dispatch, getState });
    const email = values && fieldText(values, 'email');
    return email ? dispatch(forgotPasswordAction({ email, verificationUrl })) : { type: 'handleForgotPassword' };
  };

export const handleResetPassword =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    const values = await committedValues(resetPasswordForm, { dispatch, getState });
    const password = values && fieldText(values, 'password');
    const resetKey = resetKeyIn(queryParamsSelector(getState()));
    return password && resetKey
      ? dispatch(resetPasswordAction({ password, resetKey }))
      : { type: 'handleResetPassword' };
  };

/** The mark in front of a link's parameter can have stayed on its name, as in "?krd". */
const resetKeyIn = (query: Readonly<Record<string, string>>) =>
  Object.entries(query).findLast(([name]) => name.replace(/[?&\s]/g, '') === 'krd')?.[1];

// Checkout

/** Fills the forms of the checkout with what the profile knows. */
export const autofillWithUserProfile =
  () =>
  ({ dispatch, getState }: StoreApi) => {
    const state = getState();
    const { status, userProfile } = myAccount(state);
    if (status !== STATUS.LOGGED_IN || !accessToken(state) || !userProfile) return undefined;

    const fill = (formSelector: FormSelector, fieldKeys: readonly string[], value: string | undefined) => {
      if (value) for (const fieldKey of fieldKeys) dispatch(updateFormFieldValue(formSelector, fieldKey, value));
    };
    const fillNames = (field: string, name: string | undefined) =>
      fill(guestInfoForm, [`Global.${field}`, `${guestInfoFormGuestKey(0, 0, 1, true)}.${field}`], name);

    const { '@FirstName': firstName, '@LastName': lastName } = userProfile;
    const fullName = firstName && lastName && `${firstName} ${lastName}`;
    const card = storedPaymentOptions(state).find((stored) => stored['@IsDefault'] === 'true');

    fill(billingForm, ['selectedStoredPaymentOption'], card?.['@Id']);
    fillNames('FirstName', firstName);
    fillNames('LastName', lastName);
    fillNames('FullName', fullName);
    fill(billingForm, ['ccFullName'], fullName);
    fill(billingForm, ['phone'], userProfilePhoneNumbers(state)[0]?.['@PhoneNumber']);
    fill(billingForm, ['email'], userProfileEmailAddresses(state)[0]?.['@EmailAddress']);
    return clearFormErrors(guestInfoForm);
  };

/** "0" stands for a new card. */
export const clearStoredPaymentOption = () => updateFormFieldValue(billingForm, 'selectedStoredPaymentOption', '0');
