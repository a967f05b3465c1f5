import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { Provider } from 'react-redux';
import { clearFormErrors, commitForm, resetForm, updateFormFieldValue } from '@/core/forms/forms.actions';
import { STATUS } from '@/core/forms/forms.constants';
import { formsReducer } from '@/core/forms/forms.reducer';
import { billingForm } from '@/core/forms/forms.selectors';
import { configureStore } from '@/core/store/configureStore';
import { useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { CreditCardField, Dropdown, FieldManifold, Form, TextField, useFormBinding } from '.';
import type { FieldProps } from './fieldProps';
import { PhoneField } from './fields/PhoneField';
import type { TextFieldProps } from './fields/TextField';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const required = (value: unknown) => (value ? '' : 'Required');

const show = async (content: ReactNode) => {
  const store = await configureStore<AppState>({
    appReducer: (state, action) => ({ ui: { forms: formsReducer(state?.ui.forms, action) } }) as AppState,
  });
  render(<Provider store={store}>{content}</Provider>);
  const form = () => billingForm(store.getState());
  return {
    form,
    values: () => form().values,
    dispatch: store.dispatch,
    commit: () => act(() => store.dispatch(commitForm(billingForm))),
    user: userEvent.setup({ advanceTimers: jest.advanceTimersByTime }),
  };
};

const field = (label: string) => screen.getByLabelText(label);

test('a field stores its text and checks it when it is left, not before', async () => {
  const { values, user, form } = await show(
    <Form formSelector={billingForm}>
      <View>
        <TextField label="Name" fieldKey="name" validate={(value) => (value === 'Ann' ? '' : 'Who?')} />
      </View>
      <Text>Not a field</Text>
    </Form>,
  );

  fireEvent(field('Name'), 'focus');
  fireEvent.changeText(field('Name'), 'An');
  expect(values()).toEqual({});
  fireEvent(field('Name'), 'blur');
  expect(form()).toMatchObject({ values: { name: 'An' }, errors: { name: 'Who?' } });
  expect(screen.getByText('Who?')).toBeOnTheScreen();

  await user.type(field('Name'), 'n');
  expect(values()).toEqual({ name: 'Ann' });
  expect(screen.queryByText('Who?')).toBeNull();
});

test('typing, and storing what was typed, renders only that field again, also when the screen is rendered', async () => {
  const rendered: string[] = [];
  const Entry = (props: TextFieldProps) => {
    rendered.push(props.fieldKey ?? '');
    return <TextField {...props} />;
  };
  const Counted = (props: TextFieldProps) => useFormBinding(<Entry {...props} />);
  const names = Array.from({ length: 40 }, (_, i) => `field${i}`);
  const Screen = () => {
    const country = useSelector((state) => billingForm(state).values.field7);
    return (
      <Form formSelector={billingForm}>
        <Text>{`Seven: ${String(country)}`}</Text>
        {names.map((name) => (
          <View key={name}>
            <Counted label={name} fieldKey={name} validate={required} relatedFieldValues={[name]} />
          </View>
        ))}
      </Form>
    );
  };
  const { user } = await show(<Screen />);
  rendered.length = 0;

  await user.type(field('field7'), 'abc');

  expect(screen.getByText('Seven: abc')).toBeOnTheScreen();
  expect(new Set(rendered)).toEqual(new Set(['field7']));
});

test('a commit stores and checks what the inputs hold, whatever was stored before', async () => {
  const { values, form, commit, dispatch } = await show(
    <Form formSelector={billingForm}>
      <TextField label="Name" fieldKey="name" validate={required} />
      <CreditCardField label="Card" fieldKey="card" validateOn="submit" />
      <Dropdown label="Country" fieldKey="country" options={[{ label: 'CANADA', value: 'CA' }]} validate={required} />
    </Form>,
  );
  fireEvent.changeText(field('Card'), '4111x1');
  expect(field('Card')).toHaveProp('value', '4111 1');

  await commit();
  expect(form()).toMatchObject({
    values: { name: '', card: '41111', country: '' },
    errors: { name: 'Required', country: 'Required' },
    meta: { status: STATUS.ERROR },
  });

  await act(async () => {
    dispatch(clearFormErrors(billingForm));
    // Written by someone else, and not rendered yet when the commit comes.
    dispatch(updateFormFieldValue(billingForm, 'name', 'Ann'));
    dispatch(updateFormFieldValue(billingForm, 'country', 'CA'));
    await dispatch(commitForm(billingForm));
  });
  expect(values()).toEqual({ name: 'Ann', card: '41111', country: 'CA' });
  expect(form().meta.status).toBe(STATUS.COMMITTED);
});

test.each([
  ['4111111111111111', '4111 1111 1111 1111', 'visa'],
  ['٤١١١ 1111 ۱۱۱۱ １１１１', '4111 1111 1111 1111', 'visa'],
  ['378282246310005', '3782 822463 10005', 'amex'],
  ['3530111333300000', '3530 1113 3330 0000', undefined],
])('the card number %s reads %s, with the icon: %s', async (typed, shown, type) => {
  const onCardChange = jest.fn();
  await show(<CreditCardField label="Card" keyboardType="number-pad" onCardChange={onCardChange} />);
  fireEvent.changeText(field('Card'), typed);
  expect(field('Card')).toHaveProp('value', shown);
  expect(onCardChange).toHaveBeenLastCalledWith(type);
});

test('the number of an extension is no part of the telephone number', async () => {
  const mask = { mask: '9-999-999-9999' };
  await show(<PhoneField label="Phone" type="custom" options={mask} defaultValue="(702) 555-1234 ext. 12" />);
  expect(field('Phone')).toHaveProp('value', '7-025-551-234');
});

test('a field that shows nothing does not stop a commit', async () => {
  const { form, commit } = await show(
    <Form formSelector={billingForm}>
      <Hidden fieldKey="card" validate={() => 'Invalid card number'} />
    </Form>,
  );
  await commit();
  expect(form()).toMatchObject({ values: {}, errors: {}, meta: { status: STATUS.COMMITTED } });
});

const Nothing = (_props: FieldProps) => null;
const Hidden = (props: FieldProps) => useFormBinding(<Nothing {...props} />);

test('a default is stored when the form holds nothing, again after a reset, and never wins over an entry', async () => {
  const { values, dispatch, user, commit } = await show(
    <Form formSelector={billingForm}>
      <TextField label="Country" fieldKey="country" defaultValue="US" />
    </Form>,
  );
  expect(values()).toEqual({ country: 'US' });

  await user.clear(field('Country'));
  await user.type(field('Country'), 'CA');
  await commit();
  expect(values()).toEqual({ country: 'CA' });

  await act(async () => void dispatch(resetForm(billingForm)));
  expect(values()).toEqual({ country: 'US' });
  expect(field('Country')).toHaveProp('value', 'US');
});

test('a field is checked again when a field that it depends on changes', async () => {
  const Screen = () => {
    const [country, setCountry] = useState('US');
    return (
      <Form formSelector={billingForm}>
        <Text onPress={() => setCountry('CA')}>Canada</Text>
        <TextField
          label="Postal code"
          fieldKey="postalCode"
          validate={(value) => (country === 'US' && String(value).length < 5 ? 'Too short' : '')}
          relatedFieldValues={[country]}
        />
      </Form>
    );
  };
  const { user, form } = await show(<Screen />);
  await user.type(field('Postal code'), 'K1A');
  expect(form().errors).toEqual({ postalCode: 'Too short' });

  await user.press(screen.getByText('Canada'));

  expect(form()).toMatchObject({ values: { postalCode: 'K1A' }, errors: {} });
});

test('what is still being typed is stored, and no fault yet', async () => {
  jest.spyOn(TextInput.prototype, 'isFocused').mockReturnValue(true);
  const { form } = await show(
    <Form storesWhileTyping formSelector={billingForm}>
      <TextField label="Postal code" fieldKey="postalCode" validate={() => 'Too short'} relatedFieldValues={['US']} />
    </Form>,
  );
  await act(async () => fireEvent.changeText(field('Postal code'), '9'));
  expect(form()).toMatchObject({ values: { postalCode: '9' } });
  expect(form().errors).toEqual({});
  fireEvent(field('Postal code'), 'blur');
  expect(form().errors).toEqual({ postalCode: 'Too short' });
});

test('a field follows what others make of it until the shopper types, and the form knows the focus', async () => {
  const { form, values } = await show(
    <Form formSelector={billingForm}>
      <TextField label="First" fieldKey="first" />
      <FieldManifold
        formSelector={billingForm}
        fieldKey="holder"
        valueGenerator={{ formSelector: billingForm, values: ['first', 'last'] }}
        trackFieldFocus
      >
        <TextField label="Holder" />
      </FieldManifold>
    </Form>,
  );
  const enter = (label: string, text: string) => {
    fireEvent(field(label), 'focus');
    fireEvent.changeText(field(label), text);
    const { focus } = form().meta;
    fireEvent(field(label), 'blur');
    return focus;
  };

  enter('First', 'Ann');
  expect(values().holder).toBe('Ann');
  enter('First', 'Anna');
  expect(field('Holder')).toHaveProp('value', 'Anna');
  expect(enter('Holder', 'A. Li')).toBe('holder');
  enter('First', 'Bea');
  expect(values().holder).toBe('A. Li');
  expect(form().meta.focus).toBeUndefined();
});

test('of many changes in a short time the first is handled at once and the last after a pause', async () => {
  const told = jest.fn();
  const { values } = await show(
    <Form formSelector={billingForm}>
      <TextField label="Name" fieldKey="name" validateOn="change" onChange={(_, value) => told(value)} />
    </Form>,
  );
  for (const text of ['a', 'ab', 'abc']) {
    fireEvent.changeText(field('Name'), text);
    act(() => jest.advanceTimersByTime(100));
  }
  expect(values()).toEqual({ name: 'a' });
  expect(field('Name')).toHaveProp('value', 'abc');

  act(() => jest.advanceTimersByTime(650));

  expect(values()).toEqual({ name: 'abc' });
  expect(told.mock.calls).toEqual([['a'], ['abc']]);
});

test('an input inside a component is bound too, and the return key goes to it, also when it comes later', async () => {
  const focused: string[] = [];
  const note = (label: string) => ({ label, fieldKey: label, inputRef: spyOnFocus(label, focused) });
  const Guest = () => {
    const [hasMiddle, setMiddle] = useState(false);
    return (
      <>
        <Text onPress={() => setMiddle(true)}>More</Text>
        {hasMiddle && <TextField {...note('Middle')} />}
      </>
    );
  };
  const { user, commit, values } = await show(
    <Form formSelector={billingForm}>
      <TextField {...note('First')} />
      <Guest />
      <TextField {...note('Last')} />
    </Form>,
  );
  const submit = (label: string) => {
    fireEvent(field(label), 'submitEditing');
    act(() => jest.runOnlyPendingTimers());
  };

  submit('First');
  await user.press(screen.getByText('More'));
  submit('First');
  submit('Middle');
  submit('Last');

  expect(focused).toEqual(['Last', 'Middle', 'Last']);
  await commit();
  expect(values()).toEqual({ First: '', Middle: '', Last: '' });
});

test('a pick lasts while the options are listed anew, gives way to a new value, and is never a disabled option', async () => {
  const picked = jest.fn();
  const Screen = () => {
    const [country, setCountry] = useState('US');
    return (
      <>
        <Text onPress={() => setCountry('')}>Other</Text>
        <Dropdown
          label="Country"
          defaultValue={country}
          options={['US', '-', 'CA'].map((value) => ({ label: `In ${value}`, value, disabled: value === '-' }))}
          onChange={(_, value) => picked(value)}
        />
      </>
    );
  };
  const { user } = await show(<Screen />);
  const pick = async (value: string, position: number) => {
    await user.press(screen.getByRole('combobox', { name: 'Country' }));
    fireEvent(screen.getAllByLabelText('Country').at(-1)!, 'valueChange', value, position);
    await user.press(screen.getByRole('button', { name: 'Done' }));
  };

  await pick('-', 2);
  expect(screen.getByText('In US')).toBeOnTheScreen();
  await pick('CA', 3);
  expect(screen.getByText('In CA')).toBeOnTheScreen();
  expect(picked.mock.calls).toEqual([['CA']]);

  await user.press(screen.getByText('Other'));
  expect(screen.queryByText(/^In/)).toBeNull();
});

const spyOnFocus =
  (label: string, focused: string[]): FieldProps['inputRef'] =>
  (input) => {
    if (input) input.focus = () => focused.push(label);
  };
