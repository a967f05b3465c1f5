import { useLayoutEffect } from 'react';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import type { FormSelector } from '@/core/forms/forms.constants';
import { formFieldValueSelector } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';

interface HiddenFormDuplicatorProps {
  ownForm: FormSelector;
  ownFieldKey: string;
  formToWatch: FormSelector;
  fieldKeyToWatch: string;
}

/** Keeps a field that is not shown equal to another one. */
export const HiddenFormDuplicator = ({
  ownForm,
  ownFieldKey,
  formToWatch,
  fieldKeyToWatch,
}: HiddenFormDuplicatorProps) => {
  const dispatch = useDispatch();
  const value = useSelector((state) =>
    formFieldValueSelector(state, { formSelector: formToWatch, fieldKey: fieldKeyToWatch }),
  );
  useLayoutEffect(() => {
    dispatch(updateFormFieldValue(ownForm, ownFieldKey, value));
  }, [dispatch, ownForm, ownFieldKey, value]);
  return null;
};
