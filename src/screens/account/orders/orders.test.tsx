import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { MILLIS_IN } from '@/core/util/time';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { getOrdersNative, logoutNative } from '@/shop/account/myAccount.nativeActions';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import { ticketCodes } from '@/shop/account/myAccount.selectors';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';

const { controls } = sandbox;

afterEach(() => jest.restoreAllMocks());

test('a purchase is a card among the upcoming or the past ones, and leads to its tickets', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await renderScreen('Orders', {}, shop);
  const [first] = await screen.findAllByRole('button', { name: /Order # / });
  if (!first) throw new Error('no card');
  screen.getAllByText('Order Completed');
  screen.getAllByText('tickets');
  const { accessibilityLabel, 'aria-label': label = accessibilityLabel } = first.props;
  fireEvent.press(screen.getByRole('tab', { name: 'Past' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: label })).toBeNull());
  fireEvent.press(screen.getByRole('tab', { name: 'Upcoming' }));
  fireEvent.press(await screen.findByRole('button', { name: label }));
  await screen.findByText(/^Ticket 1 of /);
});

test('orders that were left open overnight show what has become of them', async () => {
  const { AppState } = jest.requireActual<typeof import('react-native')>('react-native');
  const listeners = jest.spyOn(AppState, 'addEventListener');
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await storePasswordInKeychain('sandbox-pass-1');
  await renderScreen('Orders', {}, shop);
  await screen.findAllByText('$212.95');
  controls.change(['orders', 'S00005', 'total'], 99);
  controls.setClock({ offsetMs: MILLIS_IN.d });
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MILLIS_IN.d);
  await act(async () => listeners.mock.calls.forEach(([, listener]) => listener('active')));
  await screen.findAllByText('$99.00');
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

test('the codes of upcoming tickets are held, and one that the network of a theater has replaced is loaded again', async () => {
  const shop = await openShop();
  await shop.dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  const heldCodes = async () => {
    await shop.dispatch(getOrdersNative());
    return Object.keys(shop.read(ticketCodes));
  };
  controls.addFault({ call: 'code', raw: '<html>Accept our terms</html>', times: 100 });
  expect(await heldCodes()).toEqual([]);
  controls.clearFaults();
  // One that stalls keeps no other from being held.
  const respond = controls.holdBack({ call: 'code' });
  const allHeld = heldCodes();
  await waitFor(() => expect(shop.read(ticketCodes)).not.toEqual({}));
  const first = Object.keys(shop.read(ticketCodes));
  respond();
  expect(await allHeld).toContainEqual(expect.stringContaining('S00001-1-2'));
  expect(first.length).toBeLessThan((await allHeld).length);
  await shop.dispatch(logoutNative());
  expect(shop.read(ticketCodes)).toEqual({});
});
