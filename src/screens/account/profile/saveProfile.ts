import type { StoreApi } from '@/core/actionKit';
import { committedValues } from '@/core/forms/committedValues';
import { profileForm } from '@/core/forms/forms.selectors';
import { updateUserProfileNative } from '@/shop/account/myAccount.nativeActions';
import { hasUserProfileError, isUserProfileUpdated, userProfile } from '@/shop/account/myAccount.selectors';
import { showError, showSuccess } from '@/ui';

/** Sends the profile as it stands in the form, unless something is wrong with it there. */
export const saveProfile =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    if (!(await committedValues(profileForm, { dispatch, getState }))) return;
    const before = userProfile(getState());
    await dispatch(updateUserProfileNative());
    if (userProfile(getState()) === before) return;
    if (isUserProfileUpdated(getState())) showSuccess('Updated profile information');
    else if (hasUserProfileError(getState())) showError('Error saving profile information');
  };
