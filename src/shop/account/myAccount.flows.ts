import { type Action, NOOP, type StoreApi } from '@/core/actionKit';
import { committedValues } from '@/core/forms/committedValues';
import type { FormSelector } from '@/core/forms/forms.constants';
import { fieldText, forgotPasswordForm, typedText } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import {
  forgetShopper,
  forgotPasswordAction,
  loginWithCreds,
  loginWithThirdPartyToken,
  registerProfileAction,
  type registerWithThirdPartyAccount,
  updateMyAccountStatus,
} from './myAccount.actions';
import { MY_ACCOUNT_STATUS, type MyAccountStatus } from './myAccount.constants';
import { accessToken, accountStatus, isFetching, signInId } from './myAccount.selectors';
import { newProfile } from './registration';

/*
 * What the account's screens do: several actions in a row, mostly from what was typed into a form.
 */

/** Somebody else can sign in while an expired login is still held: nobody has logged out then. */
export const signIn =
  (login: ReturnType<typeof loginWithCreds | typeof loginWithThirdPartyToken | typeof registerWithThirdPartyAccount>) =>
  async ({ dispatch, getState, saveNow }: StoreApi): Promise<void> => {
    const before = getState();
    await dispatch(login);
    if (accessToken(before) && signInId(getState()) !== signInId(before)) dispatch(forgetShopper());
    await saveNow();
  };

/** Not after a failure, nor when the shopper has logged out before the response. */
export const hasSignedIn = (state: AppState) =>
  accountStatus(state) !== MY_ACCOUNT_STATUS.ERROR && Boolean(accessToken(state));

/** Makes the account that a shopper has chosen to get while buying, from what was typed for the order. */
export const registerProfileAtCheckout =
  (guestInfoFormSelector: FormSelector, billingFormSelector: FormSelector) =>
  async ({ dispatch, getState }: StoreApi): Promise<Action> => {
    const { values: guest } = guestInfoFormSelector(getState());
    const { values: billing } = billingFormSelector(getState());
    if (!guest.signupCheckOut || accountStatus(getState()) === MY_ACCOUNT_STATUS.LOGGED_IN) return NOOP;

    const email = fieldText(billing, 'email');
    const profile = newProfile({
      firstName: typedText(guest, 'Global.FirstName'),
      lastName: typedText(guest, 'Global.LastName'),
      email,
      phone: fieldText(billing, 'phone'),
    });
    const registration = { username: email, password: fieldText(guest, 'password'), profile };
    const registered = await dispatch(registerProfileAction(registration));
    endProcessing(MY_ACCOUNT_STATUS.COMPLETE, { dispatch, getState });
    return registered;
  };

/** Screens take no touches while the account is processing. A login that has ended meanwhile has its own say. */
export const endProcessing = (
  status: MyAccountStatus,
  { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>,
): void => {
  if (isFetching(getState())) dispatch(updateMyAccountStatus(status));
};

export const handleForgotPassword =
  (verificationUrl?: string) =>
  async ({ dispatch, getState }: StoreApi): Promise<Action> => {
    const values = await committedValues(forgotPasswordForm, { dispatch, getState });
    const email = values && fieldText(values, 'email');
    return email ? dispatch(forgotPasswordAction({ email, verificationUrl })) : { type: 'handleForgotPassword' };
  };
