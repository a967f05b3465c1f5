import { setMemberDealsCookie } from '@/api/session.cookies';
import { createAction, type Action, type StoreApi, type Thunk } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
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
import { push, replace } from '@/core/webPage/routerActions';
import { queryParamsSelector } from '@/core/webPage/routing.selectors';
import { setMemberDealsSignUp } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import * as api from './myAccount.api';
import { CONSTANTS, MY_ACCOUNT_STATUS, type MyAccountStatus } from './myAccount.constants';
import type { ThirdPartyInfo } from './myAccount.reducer';
import {
  accessToken,
  accountStatus,
  defaultEmail,
  isFetching,
  isUserRegistered,
  myAccount,
  storedPaymentOptions,
  userProfileEmailAddresses,
  userProfilePhoneNumbers,
} from './myAccount.selectors';
import { newProfile, registrationFromForm, type Registration } from './registration';
import { guestInfoFormGuestKey } from './travelers.selectors';

export { CONSTANTS };
export const STATUS = MY_ACCOUNT_STATUS;

// Requests

export const loginWithCreds = createAction(
  CONSTANTS.LOGIN,
  (username: string | undefined, password: string | undefined) => api.loginWithCreds(username, password),
  (username, password) => ({ username, password }),
);

export const loginWithThirdPartyToken = createAction(
  CONSTANTS.THIRD_PARTY_LOGIN,
  (info: ThirdPartyInfo) => api.loginWithThirdPartyToken(info),
  (info) => ({ thirdPartyInfo: { ...info } }),
);

/** Signs the shopper in as well. */
export const registerWithThirdPartyAccount = createAction(
  CONSTANTS.THIRD_PARTY_LOGIN,
  (info: ThirdPartyInfo) => api.registerWithThirdPartyAccount(info),
  (info) => ({ thirdPartyInfo: { ...info } }),
);

/** A refusal is no failure: it stands in the response's `Errors`. */
export const registerProfileAction = createAction(
  CONSTANTS.REGISTER_USER,
  (registration: Registration) => api.registerProfileWithData(registration),
  (registration) => registration,
);

export const getUserProfile = createAction(
  CONSTANTS.GET_USER_PROFILE,
  (token: string | undefined) => api.getUserProfile(token),
  (token) => token,
);

export const updateUserProfile = createAction(
  CONSTANTS.UPDATE_USER_PROFILE,
  (values: Parameters<typeof api.updateUserProfile>[0]) => api.updateUserProfile({ ...values }),
  (values) => ({ ...values }),
);

export const getUserProfileOrders = createAction(
  CONSTANTS.GET_ORDERS,
  (token: string | undefined) => api.getUserProfileOrders(token),
  (token) => ({ accessToken: token }),
);

export const forgotPasswordAction = createAction(
  CONSTANTS.FORGOT_PASSWORD,
  (request: { email?: string; verificationUrl?: string }) => api.forgotPasswordRequest(request),
  ({ email, verificationUrl }) => ({ email, verificationUrl }),
);

export const resetPasswordAction = createAction(
  CONSTANTS.RESET_PASSWORD,
  (request: { resetKey?: string; password?: string }) => api.resetPasswordRequest(request),
  ({ resetKey, password }) => ({ resetKey, password }),
);

export const memberDealsSignup = createAction(
  CONSTANTS.MEMBER_DEALS_SIGNUP,
  (email: string | undefined) => api.manageEmailSubscription(email),
  (email) => ({ email }),
);

// What the account remembers

export const setLoginReturnUrl = createAction<string | undefined>(CONSTANTS.SET_LOGIN_RETURN_URL);

export const updateMyAccountStatus = createAction<MyAccountStatus>(CONSTANTS.UPDATE_STATUS);

export const resetPasswordStateAction = createAction(CONSTANTS.RESET_PASSWORD_STATE);

export const logout = createAction(CONSTANTS.LOGOUT);

/** Asks for nothing: the stored cards come with the profile. */
export const getPaymentOptions = createAction(
  CONSTANTS.GET_PAYMENT_OPTIONS,
  (_request?: unknown) => undefined,
  (request) => request,
);

export const setLowestPriceSeen = createAction(
  CONSTANTS.LOWEST_PRICE_SEEN,
  (seen: { productType: ProductType; price: number }) => {
    if (!seen?.productType || !seen.price)
      throw new Error('Undefined productType or price for setLowestPriceSeen in payload');
    return seen;
  },
);

// Signing in. What is to follow a login is given as creators of actions that take the access token.

type AfterLogin = (token: string) => Action;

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
      await dispatch(loginWithCreds(email, password));
      if (accountStatus(getState()) !== STATUS.ERROR) {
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

const runAfterLogin = async (afterLogin: readonly AfterLogin[], { dispatch, getState }: Store) => {
  const token = accessToken(getState());
  if (token) await Promise.all(afterLogin.map((create) => dispatch(create(token))));
};

/** For the accounts of all other services too. */
export const loginWithFacebookAndRedirect =
  (info: ThirdPartyInfo, ...afterLogin: AfterLogin[]) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    await dispatch(loginWithThirdPartyToken(info));
    await dispatch(handleMemberDealsSignup(defaultEmail(getState())));
    if (accountStatus(getState()) === STATUS.ERROR) return { type: 'NOOP' };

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

/** Makes the account that a shopper asked for while buying, from what was typed for the order. */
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
