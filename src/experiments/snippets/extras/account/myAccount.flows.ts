import { setMemberDealsCookie } from '@/api/session.cookies';
import { type Action, NOOP, type StoreApi, type Thunk } from '@/core/actionKit';
import { committedValues } from '@/core/forms/committedValues';
import { clearFormErrors, resetForm, updateFormFieldValue, updateFormStatus } from '@/core/forms/forms.actions';
import { type FormSelector, STATUS as FORM_STATUS } from '@/core/forms/forms.constants';
import { billingForm, fieldText, guestInfoForm } from '@/core/forms/forms.selectors';
import { push, replace } from '@/core/webPage/routerActions';
import { queryParamsSelector } from '@/core/webPage/routing.selectors';
import {
  getUserProfile,
  loginWithCreds,
  loginWithThirdPartyToken,
  memberDealsSignup,
  registerProfileAction,
  resetPasswordAction,
  updateMyAccountStatus,
} from '@/shop/account/myAccount.actions';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { endProcessing, hasSignedIn, signIn } from '@/shop/account/myAccount.flows';
import {
  accessToken,
  defaultEmail,
  isUserRegistered,
  myAccount,
  userProfilePhoneNumbers,
} from '@/shop/account/myAccount.selectors';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { registrationFromForm } from '@/shop/account/registration';
import { guestInfoFormGuestKey } from '@/shop/account/travelers.selectors';
import { setMemberDealsSignUp } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { resetPasswordForm } from '../pages/forms.selectors';
import { storedPaymentOptions, userProfileEmailAddresses } from './myAccount.selectors';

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
    return logInWithForm(formSelector, () => (loginReturnUrl ? push(loginReturnUrl) : NOOP), afterLogin);
  };

export const loginWithFormAndMemberDealsSignup = (formSelector: FormSelector, ...afterLogin: AfterLogin[]) =>
  logInWithForm(formSelector, handleMemberDealsSignup, afterLogin);

const logInWithForm =
  (formSelector: FormSelector, toSuccess: (email: string) => NextStep | undefined, afterLogin: readonly AfterLogin[]) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    dispatch(updateMyAccountStatus(MY_ACCOUNT_STATUS.PROCESSING));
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
    endProcessing(MY_ACCOUNT_STATUS.INITIAL, { dispatch, getState });
    return updateFormStatus(formSelector(getState()), FORM_STATUS.ERROR);
  };

const runAfterLogin = async (
  afterLogin: readonly AfterLogin[],
  { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>,
) => {
  const token = accessToken(getState());
  if (token) await Promise.all(afterLogin.map((create) => dispatch(create(token))));
};

/** For the accounts of all other services too. */
export const loginWithFacebookAndRedirect =
  (info: ThirdPartyInfo, ...afterLogin: AfterLogin[]) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    await dispatch(signIn(loginWithThirdPartyToken(info)));
    await dispatch(handleMemberDealsSignup(defaultEmail(getState())));
    if (!hasSignedIn(getState())) return NOOP;

    await dispatch(getUserProfile(accessToken(getState())));
    await runAfterLogin(afterLogin, { dispatch, getState });
    const { loginReturnUrl } = myAccount(getState());
    return loginReturnUrl ? replace(loginReturnUrl) : NOOP;
  };

export const registerProfile =
  (formSelector: FormSelector) =>
  async ({ dispatch, getState }: StoreApi): Promise<NextStep> => {
    dispatch(updateMyAccountStatus(MY_ACCOUNT_STATUS.PROCESSING));
    const values = await committedValues(formSelector, { dispatch, getState });
    const registration = values && registrationFromForm(values);
    if (!registration || isUserRegistered(getState())) {
      endProcessing(MY_ACCOUNT_STATUS.INITIAL, { dispatch, getState });
      return NOOP;
    }

    const registered = await dispatch(registerProfileAction(registration));
    endProcessing(MY_ACCOUNT_STATUS.COMPLETE, { dispatch, getState });
    return !registered.error && registered.payload.UserProfile
      ? handleMemberDealsSignup(registration.username)
      : registered;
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
    return NOOP;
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
    if (status !== MY_ACCOUNT_STATUS.LOGGED_IN || !accessToken(state) || !userProfile) return undefined;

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
