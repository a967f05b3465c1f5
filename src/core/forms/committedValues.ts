import type { StoreApi } from '@/core/actionKit';
import { clearFormErrors, commitForm } from './forms.actions';
import { type FormSelector, type FormValues, STATUS } from './forms.constants';

/** Commits a form afresh, whatever was wrong with it before, and gives its values if all of them are in order. */
export const committedValues = async (
  formSelector: FormSelector,
  { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>,
): Promise<FormValues | undefined> => {
  dispatch(clearFormErrors(formSelector));
  await dispatch(commitForm(formSelector));
  const { values, meta } = formSelector(getState());
  return meta.status === STATUS.COMMITTED ? values : undefined;
};
