import { type Action, type ActionsOf, type FailedAction, handleActions, type PayloadAction } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { logOnly } from '@/core/store/failures';
import type * as actions from './forms.actions';
import {
  CONSTANTS,
  FORM_NAMES,
  type FormErrors,
  type Forms,
  type FormState,
  type FormStatus,
  type FormValues,
  makeForms,
  STATUS,
} from './forms.constants';

const logger = createLogger('orbel-app-retail-travel.forms.reducer');

/**
 * Changes the form that an action carries. Its values and errors change only while they are still the very maps that the
 * sender read: a stale write is dropped.
 */
const inForm =
  <Payload extends { form?: FormState }>(
    note: string,
    change: (form: FormState, payload: Payload, carried: FormState) => Partial<FormState>,
  ) =>
  (forms: Forms, { type, payload }: PayloadAction<Payload, unknown>): Forms => {
    const carried = payload.form;
    const name = carried && FORM_NAMES[carried.meta.id];
    if (!carried || !name) return forms;

    const form = forms[name];
    logger.log(note, type, form, payload);
    const next = change(form, payload, carried);
    const values = carried.values === form.values ? (next.values ?? form.values) : form.values;
    const errors = carried.errors === form.errors ? (next.errors ?? form.errors) : form.errors;
    const errorsSeen = carried.errorsSeen === form.errorsSeen ? (next.errorsSeen ?? form.errorsSeen) : form.errorsSeen;
    const meta = next.meta ?? form.meta;
    const isSame =
      values === form.values && errors === form.errors && errorsSeen === form.errorsSeen && meta === form.meta;
    return isSame ? forms : { ...forms, [name]: { values, errors, errorsSeen, meta } };
  };

/** A failed action carries no form, so none of them can be trusted. */
const failAll =
  (note: string) =>
  (forms: Forms, action: FailedAction): Forms => {
    logger.error(note, forms, action);
    return makeForms((_, name) => ({ ...forms[name], meta: withStatus(forms[name], STATUS.ERROR) }));
  };

const withStatus = ({ meta }: FormState, status: FormStatus) => (meta.status === status ? meta : { ...meta, status });

/** The same map when it holds that value already, so that nobody renders again. */
const withEntry = (map: FormValues, key: string, value: unknown) =>
  map[key] === value ? map : { ...map, [key]: value };

const withError = (errors: FormErrors, fieldKey: string, error: unknown) => {
  if (error !== '') return withEntry(errors, fieldKey, error);
  const { [fieldKey]: removed, ...others } = errors;
  return fieldKey in errors ? others : errors;
};

const without = (map: FormValues, isKept: (key: string) => boolean) => {
  const kept = Object.entries(map).filter(([key]) => isKept(key));
  return kept.length === Object.keys(map).length ? map : Object.fromEntries(kept);
};

const none = () => false;

type CommitAction = PayloadAction<
  FormState | undefined,
  undefined,
  typeof CONSTANTS.VALIDATE_FORM | typeof CONSTANTS.COMMIT_FORM
>;

/** Moves a commit on, unless an error has stopped it. */
const commitStep = (status: FormStatus) => {
  const move = inForm('requested', (form) => ({
    meta: form.meta.status === STATUS.ERROR ? form.meta : withStatus(form, status),
  }));
  return {
    next: (forms: Forms, action: CommitAction) => move(forms, { ...action, payload: { form: action.payload } }),
    throw: failAll('error'),
  };
};

const isFilledIn = (value: unknown) => value !== undefined && value !== null && value !== '';

/** As a form starts again with what was typed into it: no commit is under way, and card data was not kept. */
const reopened = ({ values, errors, errorsSeen }: FormState, id: number): FormState => ({
  values,
  errors: without(errors, (key) => isFilledIn(values[key])),
  errorsSeen,
  meta: { status: STATUS.AWAITING_INPUT, id },
});

export const formsReducer = handleActions<
  Forms,
  ActionsOf<typeof actions> | CommitAction | Action<typeof STORAGE_LOAD>
>(
  {
    [CONSTANTS.UPDATE_FORM_FIELD_VALUE]: {
      next: inForm('field change', ({ values }, { fieldKey, value }) => ({
        values: withEntry(values, fieldKey, value),
      })),
      throw: logOnly(logger.error, 'field change error'),
    },
    [CONSTANTS.OVERWRITE_FORM_VALUES]: {
      next: inForm('field change', (form, { values }) => ({
        values: values === form.values ? values : { ...values },
      })),
      throw: logOnly(logger.error, 'field change error'),
    },
    [CONSTANTS.RESET_FORM]: {
      next: inForm('form reset requested - values', (form, { excludedFieldKeys }) => ({
        values: without(form.values, (key) => excludedFieldKeys.includes(key)),
        errors: without(form.errors, none),
        meta: withStatus(form, STATUS.AWAITING_INPUT),
      })),
      throw: logOnly(logger.error, 'form reset error - values'),
    },
    [CONSTANTS.CLEAR_ERRORS]: {
      next: inForm('clear errors requested', (form) => ({
        errors: without(form.errors, none),
        meta: withStatus(form, STATUS.AWAITING_INPUT),
      })),
      throw: logOnly(logger.error, 'form reset error - values'),
    },
    [CONSTANTS.SET_FORM_FIELD_ERROR]: {
      next: inForm('field error', (form, { fieldKey, error }, carried) => ({
        errors: withError(form.errors, fieldKey, error),
        meta: withStatus(form, error || Object.keys(carried.errors).length > 1 ? STATUS.ERROR : STATUS.AWAITING_INPUT),
      })),
      throw: failAll('form meta field error state ERROR'),
    },
    [CONSTANTS.SET_FORM_FIELD_ERROR_SEEN]: {
      next: inForm('field error', ({ errorsSeen }, { fieldKey, error }) => ({
        errorsSeen: withError(errorsSeen, fieldKey, error),
      })),
      throw: logOnly(logger.error, 'set form field error ERROR'),
    },
    [CONSTANTS.VALIDATE_FORM]: commitStep(STATUS.COMMIT_REQUESTED),
    [CONSTANTS.COMMIT_FORM]: commitStep(STATUS.COMMITTED),
    [CONSTANTS.UPDATE_FORM_STATUS]: {
      next: inForm('form status update requested', (form, { status }) => ({
        meta: withStatus(form, status),
      })),
      throw: failAll('form status update error'),
    },
    [CONSTANTS.SET_FORM_FOCUSED_FIELD]: {
      next: inForm('form focus update requested', ({ meta }, { fieldKey }) => ({
        meta: meta.focus === fieldKey ? meta : { ...meta, focus: fieldKey },
      })),
      throw: failAll('form focus update error'),
    },
    [STORAGE_LOAD]: (forms) => makeForms((id, name) => reopened(forms[name], id)),
  },
  makeForms((id) => ({ values: {}, errors: {}, errorsSeen: {}, meta: { status: STATUS.AWAITING_INPUT, id } })),
);
