import { createAction, type StoreApi } from '@/core/actionKit';
import { runCommitChecks } from './commitRegistry';
import {
  CONSTANTS,
  FORM_NAMES,
  type FormSelector,
  type FormState,
  type FormStatus,
  type FormValues,
  STATUS,
} from './forms.constants';

/*
 * An action names its form by carrying it as it was read. Where a selector is given, the form is read when the action is
 * dispatched, so that writes that nobody waits for build on one another.
 */

/** Further arguments tell what caused the write. */
export const updateFormFieldValue =
  (formSelector: FormSelector, fieldKey: string, value: unknown, ...meta: unknown[]) =>
  ({ getState }: StoreApi) =>
    valueUpdated({ form: read(formSelector, getState), fieldKey, value, meta });

/** Replaces all values of a form. */
export const overwriteFormValues =
  (formSelector: FormSelector, values: FormValues, ...meta: unknown[]) =>
  ({ getState }: StoreApi) =>
    valuesOverwritten({ form: read(formSelector, getState), values, meta });

/** An empty text takes the field's error away. */
export const setFormFieldError =
  (formSelector: FormSelector, fieldKey: string, error: unknown) =>
  ({ getState }: StoreApi) =>
    errorSet({ form: read(formSelector, getState), fieldKey, error });

/** Notes an error as shown, so that it need not stop the shopper again. */
export const setFormFieldErrorSeen =
  (formSelector: FormSelector, fieldKey: string, error: unknown) =>
  ({ getState }: StoreApi) =>
    errorSeenSet({ form: read(formSelector, getState), fieldKey, error });

export const setFormFocusedField =
  (formSelector: FormSelector, fieldKey?: string) =>
  ({ getState }: StoreApi) =>
    focusSet({ form: read(formSelector, getState), fieldKey });

/** Empties a form but for the excluded fields. */
export const resetForm =
  (form: FormState | FormSelector, excludedFieldKeys: readonly string[] = []) =>
  ({ getState }: StoreApi) =>
    formReset({ form: read(form, getState), excludedFieldKeys });

export const clearFormErrors =
  (form: FormState | FormSelector) =>
  ({ getState }: StoreApi) =>
    errorsCleared({ form: read(form, getState) });

export const updateFormStatus = createAction(
  CONSTANTS.UPDATE_FORM_STATUS,
  async (form: FormState, status: FormStatus) => ({ form, status }),
);

/**
 * Has the fields on screen store and check what they hold. Once that is done, the form's status tells whether its values
 * can be used: `COMMITTED`, or `ERROR`. A form that has errors from before keeps them: clear them first.
 */
export const commitForm =
  (formOrSelector: FormState | FormSelector) =>
  async ({ dispatch, getState }: StoreApi) => {
    const form = read(formOrSelector, getState);
    if (!form) return committed(form);
    const { id } = form.meta;
    const statusNow = () => {
      const name = FORM_NAMES[id];
      return name && getState().ui.forms[name].meta.status;
    };

    dispatch(validationRequested(form));
    if (statusNow() === STATUS.COMMIT_REQUESTED && !(await runCommitChecks(id)) && statusNow() !== STATUS.ERROR) {
      // A field in order that was written after the faulty one has taken the status back.
      await dispatch(updateFormStatus(form, STATUS.ERROR));
    }
    return committed(form);
  };

/** Nothing for a form that does not exist, which scripts of experiments can name: such an action changes nothing. */
const read = (form: FormState | FormSelector | undefined, getState: StoreApi['getState']): FormState | undefined =>
  typeof form === 'function' ? form(getState()) : form;

const formAsMeta = ({ form }: { form?: FormState }) => form;

const valueUpdated = createAction(
  CONSTANTS.UPDATE_FORM_FIELD_VALUE,
  (payload: { form?: FormState; fieldKey: string; value: unknown; meta: unknown[] }) => payload,
);
const valuesOverwritten = createAction(
  CONSTANTS.OVERWRITE_FORM_VALUES,
  (payload: { form?: FormState; values: FormValues; meta: unknown[] }) => payload,
);
const errorSet = createAction(
  CONSTANTS.SET_FORM_FIELD_ERROR,
  (payload: { form?: FormState; fieldKey: string; error: unknown }) => payload,
);
const errorSeenSet = createAction(
  CONSTANTS.SET_FORM_FIELD_ERROR_SEEN,
  (payload: { form?: FormState; fieldKey: string; error: unknown }) => payload,
);
const focusSet = createAction(
  CONSTANTS.SET_FORM_FOCUSED_FIELD,
  (payload: { form?: FormState; fieldKey?: string }) => payload,
);
const formReset = createAction(
  CONSTANTS.RESET_FORM,
  (payload: { form?: FormState; excludedFieldKeys: readonly string[] }) => payload,
  formAsMeta,
);
const errorsCleared = createAction(CONSTANTS.CLEAR_ERRORS, (payload: { form?: FormState }) => payload, formAsMeta);
const validationRequested = createAction(CONSTANTS.VALIDATE_FORM, (form: FormState | undefined) => form);
const committed = createAction(CONSTANTS.COMMIT_FORM, (form: FormState | undefined) => form);
