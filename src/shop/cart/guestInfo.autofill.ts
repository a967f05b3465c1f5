import { NOOP, type StoreApi } from '@/core/actionKit';
import { commitForm, setFormFieldError, updateFormFieldValue } from '@/core/forms/forms.actions';
import { fieldText, guestInfoForm } from '@/core/forms/forms.selectors';
import { guestInfoFormGuestKey } from '@/shop/account/travelers.selectors';
import { cartItemsSelector } from './cart.selectors';
import { itemGuestsSelector } from './lines/cartItem.selectors';

/** The fields whose values count for all items. */
export const sharedNames: readonly string[] = ['FirstName', 'LastName'];

/**
 * Copies a name typed for one traveler to the first traveler of every cart item that has none yet. A field in which the
 * shopper stands is left alone: they would type behind the copy.
 */
export const autofillGuestInfoForCart =
  (value: string | undefined, fieldName: string) =>
  ({ dispatch, getState }: StoreApi) => {
    if (!value) return NOOP;

    const { values, errors, meta } = guestInfoForm(getState());
    cartItemsSelector(getState()).forEach((item, index) => {
      const [firstGroup] = itemGuestsSelector(item);
      if (!firstGroup) return;
      const fieldKey = `${guestInfoFormGuestKey(index, 0, firstGroup.roomId, true)}.${fieldName}`;
      if (fieldKey === meta.focus || fieldText(values, fieldKey)) return;
      dispatch(updateFormFieldValue(guestInfoForm, fieldKey, value));
      // It may have been called empty before.
      if (errors[fieldKey]) dispatch(setFormFieldError(guestInfoForm, fieldKey, ''));
    });
    return { type: 'AUTOFILL_GUEST_INFO_FIELD' };
  };

/**
 * Copies the name in which the shopper still stands, as `autofillGuestInfoForCart` does: phones leave no field for a
 * press on a button.
 */
export const autofillFromFocusedField =
  () =>
  async ({ dispatch, getState }: StoreApi) => {
    const { focus = '' } = guestInfoForm(getState()).meta;
    const fieldName = focus.slice(focus.lastIndexOf('.') + 1);
    if (!sharedNames.includes(fieldName)) return NOOP;
    // The field stores what was typed last.
    await dispatch(commitForm(guestInfoForm));
    return autofillGuestInfoForCart(fieldText(guestInfoForm(getState()).values, focus), fieldName);
  };
