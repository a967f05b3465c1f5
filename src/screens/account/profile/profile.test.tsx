import { fireEvent, screen } from '@testing-library/react-native';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { loginForm, profileForm } from '@/core/forms/forms.selectors';
import { loginWithFormAndActions } from '@/experiments/snippets/extras/account/myAccount.flows';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { getUserProfileNative } from '@/shop/account/myAccount.nativeActions';
import { defaultEmail, defaultFirstName } from '@/shop/account/myAccount.selectors';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';

test('the profile is changed as typed, but for a faulty address', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await renderScreen('Account', {}, shop);
  await screen.findByDisplayValue('ann@example.com');
  fireEvent.changeText(screen.getByLabelText('First Name'), 'Annabel');
  fireEvent.changeText(screen.getByLabelText('Email'), '');
  fireEvent.press(screen.getByRole('button', { name: 'Update Profile' }));
  await screen.findByText('Field is required.');
  expect(defaultFirstName(shop.getState())).not.toBe('Annabel');

  fireEvent.changeText(screen.getByLabelText('Email'), 'ann@example.com');
  sandbox.controls.addFault({ call: 'UpdateProfileRequest', status: 500 });
  fireEvent.press(screen.getByRole('button', { name: 'Update Profile' }));
  await screen.findByText('Error saving profile information');

  fireEvent.press(screen.getByRole('button', { name: 'Update Profile' }));
  await screen.findByText('Updated profile information');
  expect(defaultFirstName(shop.getState())).toBe('Annabel');
  expect(defaultEmail(shop.getState())).toBe('ann@example.com');
});

test('whoever signs in after a login that nobody has ended finds a profile of their own', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await renderScreen('Account', {}, shop);
  await screen.findByDisplayValue('ann@example.com');
  shop.dispatch(overwriteFormValues(loginForm, { email: 'ben@example.com', password: 'sandbox-pass-1' }));
  await shop.dispatch(loginWithFormAndActions(loginForm));
  await screen.findByDisplayValue('ben@example.com');
});

test('what was changed elsewhere comes with a renewed login, and leaves alone what is being typed', async () => {
  const shop = await openShop();
  const logIn = () => shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await logIn();
  await shop.dispatch(getUserProfileNative());
  // A keyboard's blank behind a word is nothing that was typed.
  shop.dispatch(overwriteFormValues(profileForm, { firstName: 'Annabel', lastName: 'Okafor ' }));
  sandbox.controls.change(['accounts', 'ann@example.com', 'lastName'], 'Lind');
  await logIn();
  await renderScreen('Account', {}, shop);
  await screen.findByDisplayValue('Lind');
  screen.getByDisplayValue('Annabel');
});
