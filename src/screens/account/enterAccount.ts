import type { StoreApi } from '@/core/actionKit';
import { resetForm } from '@/core/forms/forms.actions';
import { forgotPasswordForm, loginForm, signupForm } from '@/core/forms/forms.selectors';
import { getUserProfile, logout } from '@/shop/account/myAccount.actions';
import { hasSignedIn, signIn } from '@/shop/account/myAccount.flows';
import { accessToken, isLoggedInSelector, signInId } from '@/shop/account/myAccount.selectors';
import { showError, Snackbar } from '@/ui';

/** Signs a shopper in and loads their profile, also when they have left the screen meanwhile. Gives whether it has worked. */
export const enterAccount = async (
  login: Parameters<typeof signIn>[0],
  { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>,
): Promise<boolean> => {
  // Why the last try has failed must not outlast this one.
  Snackbar.dismiss();
  const before = signInId(getState());
  await dispatch(signIn(login));
  if (!hasSignedIn(getState())) return false;
  if (!isLoggedInSelector(getState())) {
    // Whoever was signed in before keeps their tickets.
    if (signInId(getState()) !== before) dispatch(logout());
    showError("Your phone's date is wrong. Please correct it in the settings, then sign in again.");
    return false;
  }
  void dispatch(getUserProfile(accessToken(getState())));
  // The next one who signs in on this phone can be somebody else.
  for (const form of [loginForm, signupForm, forgotPasswordForm]) dispatch(resetForm(form));
  return true;
};
