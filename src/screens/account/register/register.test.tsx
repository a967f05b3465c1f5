import { screen } from '@testing-library/react-native';
import { renderScreen } from '@/testing/renderScreen';
import { press, type } from '@/testing/shopper';

const { controls } = sandbox;

test('a registration is sent once its fields are in order, and can be refused', async () => {
  await renderScreen('Register');
  type('First Name', 'Cleo');
  type('Last Name', ' ');
  type('Email Address', 'ann@example.com');
  type('Password', 'abc');
  press('Register');
  await screen.findByText('Your password does not meet the requirements.');
  screen.getByText('Field is required.');
  expect(controls.requests('RegisterProfileRequest')).toEqual([]);

  type('Last Name', 'Okafor');
  type('Password', 'Sandbox-1');
  press('Register');
  await screen.findByText('There is already an account with this email address.');

  type('Email Address', 'cleo@example.com');
  press('Register');
  await screen.findByText('Email sent successfully');
  screen.getByText('cleo@example.com');
  press('Go to Login');
  await screen.findByText('Login to your account');
});
