import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { focusIntent } from '@/core/uiSlices/intents.actions';
import { removeNonDigits } from '@/core/util/text';
import { type CheckoutItem, openCheckout } from '@/testing/openCheckout';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/shopper';
import { FOCUS_TARGETS } from './focusTarget';

const review = async (...items: CheckoutItem[]) => {
  const shop = await openCheckout(items, {});
  await renderScreen('Billing', {}, shop);
  await screen.findByLabelText('Email Address');
  return shop;
};

/** What the shopper is asked to type, from top to bottom. */
const entries = () => screen.getAllByLabelText(/^(Guest|Email|Phone)/).map((field) => field.props['aria-label']);

const enter = (label: string, text: string) => {
  fireEvent.changeText(screen.getByLabelText(label), text);
  fireEvent(screen.getByLabelText(label), 'blur');
};

const day = '2027-03-06T00:00:00';
const flight = { sku: 3011, qty: 2, start: '2027-03-06T07:00:00' };

test.each<[string, CheckoutItem, string[]]>([
  [
    'one traveler for all tickets of a show',
    { sku: 1041, qty: 3, start: '2027-05-01T21:00:00' },
    ['Guest First Name', 'Guest Last Name', 'Email Address'],
  ],
  [
    'one guest for each room',
    { sku: 2011, qty: 2, start: day },
    [
      'Guest First Name (Room 1)',
      'Guest Last Name (Room 1)',
      'Guest First Name (Room 2)',
      'Guest Last Name (Room 2)',
      'Email Address',
    ],
  ],
  [
    'every passenger of a flight, and a number to call',
    flight,
    [
      'Guest 1 First Name',
      'Guest 1 Last Name',
      'Guest 1 Weight',
      'Guest 2 First Name',
      'Guest 2 Last Name',
      'Guest 2 Weight',
      'Email Address',
      'Phone Number',
    ],
  ],
])('the review asks for %s', async (_, item, asked) => {
  await review(item);
  expect(entries()).toEqual(asked);
});

test('what is typed wrongly is explained beside its field', async () => {
  const { read } = await review({ ...flight, qty: 1 });
  enter('Guest Last Name', 'K');
  enter('Guest First Name', '');
  enter('Guest Weight', '-5');
  enter('Email Address', 'ann');
  enter('Phone Number', '123 456');
  expect(Object.values({ ...read(guestInfoForm).errors, ...read(billingForm).errors })).toEqual([
    'Must contain 2 to 30 characters.',
    'Field is required.',
    'Must be a number above 0.',
    'Email address is not valid.',
    'Please enter a valid phone number and try again.',
  ]);
  screen.getByText('Email address is not valid.');
});

test('children get on where their adults do', async () => {
  const start = '2027-03-06T11:00:00';
  const { dispatch, read } = await review({ sku: 3021, qty: 1, start }, { sku: 3022, qty: 1, start });
  expect(screen.getAllByText('Pickup Location').length).toBeGreaterThan(0);
  const pickups = () => [0, 1].map((index) => read(guestInfoForm).values[`OrderItem[${index}].PickupLocation`]);
  const adult = read(({ cart }) => cart.OrderItems?.OrderItem?.findIndex((item) => item['@SkuName'] === 'Adult'));
  await act(async () =>
    dispatch(updateFormFieldValue(guestInfoForm, `OrderItem[${adult}].PickupLocation`, 'The Arch')),
  );
  await waitFor(() => expect(pickups()).toEqual(['The Arch', 'The Arch']));
});

test('a name counts for all items but for the one in which the shopper already types the next', async () => {
  const later = { sku: 1041, qty: 1, start: '2027-05-01T21:00:00' };
  const { read } = await review({ sku: 4011, qty: 1, start: day }, flight, later);
  const fields = screen.getAllByLabelText('Guest First Name');
  fields.slice(0, 1).forEach((field) => {
    fireEvent.changeText(field, 'Ann');
    fireEvent(field, 'blur');
  });
  fields.slice(1).forEach((field) => fireEvent(field, 'focus'));
  const names = () =>
    [0, 1, 2].map((index) => read(guestInfoForm).values[`OrderItem[${index}].x.AdultGuest[0].FirstName`]);
  await waitFor(() => expect(names()).toEqual(['Ann', 'Ann', undefined]));
});

test.each([
  ['right after', true],
  ['while the shopper is still in', false],
])('the button leads on %s a field whose name counts for all items', async (_, isLeft) => {
  await review({ sku: 4011, qty: 1, start: day }, { sku: 1041, qty: 1, start: '2027-05-01T21:00:00' });
  enter('Email Address', 'ann@example.com');
  enter('Phone Number', '7025551234');
  const [firstName = screen.root] = screen.getAllByLabelText('Guest First Name');
  const [lastName = screen.root] = screen.getAllByLabelText('Guest Last Name');
  fireEvent.changeText(firstName, 'Ann');
  fireEvent(firstName, 'blur');
  fireEvent(lastName, 'focus');
  fireEvent.changeText(lastName, 'O');
  fireEvent.changeText(lastName, 'Okafor');
  if (isLeft) fireEvent(lastName, 'blur');
  press('Go to Payment');
  await screen.findByText('Payment Information');
});

test('a number from abroad keeps all its digits', async () => {
  const { read } = await review({ sku: 4011, qty: 1, start: day }, flight);
  enter('Phone Number', '+44 (0) 20 7946 0958');
  expect(removeNonDigits(String(read(billingForm).values.phone))).toBe('4402079460958');
});

test('any part of the app can lead to the first traveler', async () => {
  const { dispatch, getState } = await review({ sku: 1041, qty: 1, start: '2027-05-01T21:00:00' });
  await act(async () => dispatch(focusIntent(FOCUS_TARGETS.GUEST_INFO)));
  expect(getState().ui.intents.focus).toBeNull();
});

test('the same room for two stays is asked about once for each, and has its first choice until it gets one of its own', async () => {
  const { dispatch, read } = await review(
    { sku: 2013, qty: 1, start: day },
    { sku: 2013, qty: 1, start: '2027-03-16T00:00:00' },
  );
  expect(screen.getAllByRole('combobox', { name: 'Beds' })).toHaveLength(2);
  const beds = () => [0, 1].map((index) => read(guestInfoForm).values[`OrderItem[${index}].1.option.bedType`]);
  const choose = (bed: string) =>
    act(async () => dispatch(updateFormFieldValue(guestInfoForm, 'OrderItem[0].1.option.bedType', bed)));

  expect(beds()).toEqual(['bedType: King and sofa', 'bedType: King and sofa']);
  await choose('bedType: Two queens');
  expect(beds()).toEqual(['bedType: Two queens', 'bedType: King and sofa']);
  await choose('bedType: Left over from another room');
  expect(beds()).toEqual(['bedType: King and sofa', 'bedType: King and sofa']);
});

test('the button leads on once all is typed, also while the shopper is still in the last field', async () => {
  await review({ sku: 1041, qty: 1, start: '2027-05-01T21:00:00' });
  enter('Guest First Name', 'Ann');
  enter('Guest Last Name', 'Okafor');
  screen.getByRole('button', { name: 'Add Traveler Info' });
  fireEvent.changeText(screen.getByLabelText('Email Address'), 'ann@example.com');
  screen.getByRole('button', { name: 'Go to Payment' });
});
