import type { MessageDefinition } from '@/api/types/errors';
import type { StoreApi } from '@/core/actionKit';
import { setFormFieldError } from '@/core/forms/forms.actions';
import { formFieldErrorsSelector, skuForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { GENERAL_CART_ERROR } from '@/shop/cart/cart.constants';
import { cartErrorsSelector } from '@/shop/cart/cart.selectors';

/** Tells beside the tickets why they are not in the cart. `errorText` turns each message into the text to show. */
export const setSkuFormErrors = (messages: readonly MessageDefinition[] = [GENERAL_CART_ERROR]) =>
  setFormFieldError(skuForm, 'GENERAL', messages);

/** Tells beside the tickets what was wrong with the cart's last change. */
export const setSkuFormCartErrorDefinitions = ({ getState }: Pick<StoreApi, 'getState'>) => {
  const errors = cartErrorsSelector(getState());
  if (errors.length === 0) return setSkuFormErrors();
  const messages = errors.map(({ messageDef }) => messageDef ?? GENERAL_CART_ERROR);
  // The service says so beside the errors of the items themselves.
  return setSkuFormErrors(messages.filter(({ defaultMessage }) => defaultMessage !== 'Items have errors'));
};

export const clearSkuFormErrors = () => setFormFieldError(skuForm, 'GENERAL', '');

export const skuFormErrorsSelector = (state: AppState): readonly MessageDefinition[] => {
  const messages = formFieldErrorsSelector(state, { formSelector: skuForm, fieldKey: 'GENERAL' });
  return isList(messages) ? messages : EMPTY_LIST;
};

const isList = (messages: unknown): messages is readonly MessageDefinition[] => Array.isArray(messages);
