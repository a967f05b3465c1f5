import { STORAGE_LOAD } from '@/core/persistence/notices';
import { configureStore } from '@/core/store/configureStore';
import type { AppState } from '@/core/store/state';
import { focusFirstFault, registerCommitCheck } from './commitRegistry';
import {
  clearFormErrors,
  commitForm,
  overwriteFormValues,
  resetForm,
  setFormFieldError,
  setFormFieldErrorSeen,
  setFormFocusedField,
  updateFormFieldValue,
  updateFormStatus,
} from './forms.actions';
import { type FormSelector, STATUS } from './forms.constants';
import { formsReducer } from './forms.reducer';
import { billingForm, loginForm } from './forms.selectors';

const openForms = async () => {
  const { dispatch, getState } = await configureStore<AppState>({
    appReducer: (state, action) => ({ ui: { forms: formsReducer(state?.ui.forms, action) } }) as AppState,
  });
  return {
    dispatch,
    forms: () => getState().ui.forms,
    login: () => loginForm(getState()),
    billing: () => billingForm(getState()),
  };
};

test('writes that nobody waits for all last, and reach no other form', async () => {
  const { dispatch, forms, login } = await openForms();
  const before = forms();

  dispatch(updateFormFieldValue(loginForm, 'email', 'ann@example.com'));
  dispatch(updateFormFieldValue(loginForm, 'password', 'hunter2'));

  expect(login().values).toEqual({ email: 'ann@example.com', password: 'hunter2' });
  expect({ ...forms(), login: before.login }).toEqual(before);
});

test('what changes nothing renders again nothing', async () => {
  const { dispatch, forms } = await openForms();
  dispatch(updateFormFieldValue(loginForm, 'email', 'ann@example.com'));
  const before = forms();

  dispatch(updateFormFieldValue(loginForm, 'email', 'ann@example.com'));
  dispatch(setFormFieldError(loginForm, 'email', ''));
  dispatch(clearFormErrors(loginForm));
  dispatch(setFormFocusedField(loginForm));
  dispatch({ type: 'ANOTHER_ACTION' });

  expect(forms()).toBe(before);
});

test('what is sent to a form that does not exist changes nothing', async () => {
  const { dispatch, forms } = await openForms();
  const before = forms();
  // @ts-expect-error scripts of experiments can name any form
  const missing: FormSelector = () => undefined;
  dispatch(updateFormFieldValue(missing, 'email', 'ann@example.com'));
  dispatch(overwriteFormValues(missing, {}));
  dispatch(setFormFieldError(missing, 'email', 'No'));
  dispatch(resetForm(missing));
  await dispatch(commitForm(missing));
  expect(forms()).toBe(before);
});

test('a reset that was stale by typing leaves the text, but takes effect on the status', async () => {
  const { dispatch, login } = await openForms();
  const read = login();
  dispatch(updateFormFieldValue(loginForm, 'email', 'ann@example.com'));
  await dispatch(updateFormStatus(read, STATUS.ERROR));
  expect(login().meta.status).toBe(STATUS.ERROR);

  dispatch(resetForm(read));

  expect(login()).toMatchObject({ values: { email: 'ann@example.com' }, meta: { status: STATUS.AWAITING_INPUT } });
});

test('a reset keeps the excluded values, the focus and what was shown once', async () => {
  const { dispatch, billing } = await openForms();
  dispatch(overwriteFormValues(billingForm, { card: '7', email: 'ann@example.com' }));
  dispatch(overwriteFormValues(billingForm, { card: '7', phone: '1' }));
  dispatch(setFormFieldErrorSeen(billingForm, 'phone', 'Sure?'));
  dispatch(setFormFieldError(billingForm, 'phone', 'Too short'));
  dispatch(setFormFocusedField(billingForm, 'phone'));

  dispatch(resetForm(billingForm, ['card', 'email']));

  expect(billing()).toEqual({
    values: { card: '7' },
    errors: {},
    errorsSeen: { phone: 'Sure?' },
    meta: { id: 0, status: STATUS.AWAITING_INPUT, focus: 'phone' },
  });
});

test.each([
  ['one error', [['a', 'No']], STATUS.ERROR],
  [
    'its end',
    [
      ['a', 'No'],
      ['a', ''],
    ],
    STATUS.AWAITING_INPUT,
  ],
  [
    'one of two ended',
    [
      ['a', 'No'],
      ['b', 'No'],
      ['a', ''],
    ],
    STATUS.ERROR,
  ],
  ['an entry without a message', [['a', undefined]], STATUS.AWAITING_INPUT],
])('status after %s', async (_, errors, status) => {
  const { dispatch, login } = await openForms();
  for (const [fieldKey = '', error] of errors) dispatch(setFormFieldError(loginForm, fieldKey, error));
  expect(login().meta.status).toBe(status);
});

test('after a restart a form waits for input, and finds no fault with what was not kept', async () => {
  const { dispatch, billing } = await openForms();
  dispatch(updateFormFieldValue(billingForm, 'email', 'ann@'));
  dispatch(setFormFieldError(billingForm, 'email', 'Invalid email'));
  dispatch(setFormFieldError(billingForm, 'ccNumber', 'Invalid card number'));
  dispatch({ type: STORAGE_LOAD });
  expect(billing()).toMatchObject({ errors: { email: 'Invalid email' }, meta: { status: STATUS.AWAITING_INPUT } });
  expect(billing().errors).not.toHaveProperty('ccNumber');
});

describe('a commit', () => {
  /** A field on screen that stores and checks its text a moment after the commit has begun. */
  const mountField = (
    { dispatch, login }: Awaited<ReturnType<typeof openForms>>,
    fieldKey: string,
    { text, error = '', takes = 0 }: { text: string; error?: string; takes?: number },
  ) => {
    const check = jest.fn(async () => {
      await new Promise((resolve) => setTimeout(resolve, takes));
      dispatch(updateFormFieldValue(loginForm, fieldKey, text));
      dispatch(setFormFieldError(loginForm, fieldKey, error));
      return !error;
    });
    return { check, unmount: registerCommitCheck(login().meta.id, check) };
  };

  test('ends when every field on screen has stored its text and is in order', async () => {
    const store = await openForms();
    const email = mountField(store, 'email', { text: 'ann@example.com', takes: 5 });
    const gone = mountField(store, 'gone', { text: '', error: 'Required' });
    gone.unmount();

    await Promise.all([store.dispatch(commitForm(loginForm)), store.dispatch(commitForm(store.login()))]);

    expect(store.login()).toMatchObject({ values: { email: 'ann@example.com' }, meta: { status: STATUS.COMMITTED } });
    expect(email.check).toHaveBeenCalledTimes(1);
    email.unmount();
  });

  test('fails for one faulty field, also when the check of a field in order ends last', async () => {
    const store = await openForms();
    const fields = [
      mountField(store, 'password', { text: '', error: 'Required' }),
      mountField(store, 'email', { text: 'ann@example.com', takes: 5 }),
    ];

    await store.dispatch(commitForm(loginForm));
    expect(store.login()).toMatchObject({ errors: { password: 'Required' }, meta: { status: STATUS.ERROR } });

    fields.forEach(({ unmount }) => unmount());
    await store.dispatch(commitForm(loginForm));
    expect(store.login().meta.status).toBe(STATUS.ERROR);

    store.dispatch(clearFormErrors(loginForm));
    await store.dispatch(commitForm(loginForm));
    expect(store.login().meta.status).toBe(STATUS.COMMITTED);
  });

  test('fails while a field cannot be checked', async () => {
    const store = await openForms();
    const check = jest.fn(() => true);
    check.mockImplementationOnce(() => {
      throw new Error('no such message');
    });
    const unmount = registerCommitCheck(store.login().meta.id, check);

    await store.dispatch(commitForm(loginForm));
    expect(store.login().meta.status).toBe(STATUS.ERROR);

    store.dispatch(clearFormErrors(loginForm));
    await store.dispatch(commitForm(loginForm));
    expect(store.login().meta.status).toBe(STATUS.COMMITTED);
    unmount();
  });

  test('leaves the focus to the first faulty field', async () => {
    const store = await openForms();
    const focused: string[] = [];
    const texts = { email: 'ann@example.com', password: '', again: '' };
    const unmounts = Object.entries(texts).map(([name, text]) =>
      registerCommitCheck(
        store.login().meta.id,
        () => true,
        () => (text ? null : { focus: () => focused.push(name) }),
      ),
    );
    focusFirstFault();
    expect(focused).toEqual(['password']);
    unmounts.forEach((unmount) => unmount());
  });
});
