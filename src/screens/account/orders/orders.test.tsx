import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openShop } from '@/app/openShop';
import { renderScreen } from '@/app/renderScreen';
import { loginWithCreds } from '@/shop/account/myAccount.actions';

test('a purchase is a card among the upcoming or the past ones, and leads to its tickets', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await renderScreen('Orders', {}, shop);
  const [first] = await screen.findAllByRole('button', { name: /Order # / });
  if (!first) throw new Error('no card');
  screen.getAllByText('Order Completed');
  const { accessibilityLabel, 'aria-label': label = accessibilityLabel } = first.props;
  fireEvent.press(screen.getByRole('tab', { name: 'Past' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: label })).toBeNull());
  fireEvent.press(screen.getByRole('tab', { name: 'Upcoming' }));
  fireEvent.press(await screen.findByRole('button', { name: label }));
  await screen.findByText(/^Ticket 1 of /);
});

test('a link to an order has nothing to show', async () => {
  await renderScreen('OrderDetails', {});
  await screen.findByText('UNABLE TO RETRIEVE DATA');
});

test('whoever is not signed in gets the sign-in in place of the orders', async () => {
  await renderScreen('Orders');
  await screen.findByLabelText('Email Address');
  expect(screen.queryByText('My Orders')).toBeNull();
});
