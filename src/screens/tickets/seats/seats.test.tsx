import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { eventBus } from '@/core/eventBus';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { MILLIS_IN } from '@/core/util/time';
import { NavigationService } from '@/navigation/NavigationService';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { openCheckout } from '@/testing/openCheckout';
import { renderScreen } from '@/testing/renderScreen';
import { getAssignedSeats, getSeatsBySeatKey } from './seatMap.selectors';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }));
const tap = (seatKey: string) => act(() => eventBus.emit('onSeatTap', { seatKey }));
/** The service has picked seats. Until then no others can be chosen. */
const seatsPicked = () => screen.findByRole('button', { name: /^[1-9].* change$/, disabled: false });
const front = () => NavigationService.getCurrentRoute()?.routeName;
const choosePrice = async (name: string) => fireEvent.press(await screen.findByRole('radio', { name }));

const scrollTo = (row: ReactTestInstance, y: number) =>
  fireEvent.scroll(row, {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 390, height: 5000 },
      layoutMeasurement: { width: 390, height: 300 },
    },
  });

/** The seats of a show for two. "Glass Orchestra" has eleven chairs and a balcony. */
const openSeats = async (productId = 101, dateTime = '20270305-1930') => {
  const shop = await renderScreen('SHOW_SkuSelection', { productType: 'SHOW', productId, dateTime });
  await press('2 Tickets');
  const marked = () => getAssignedSeats(shop.getState()).map(({ seatKey }) => seatKey);
  return { ...shop, marked };
};

test('the map marks the row at the top of the list, until a tap on it chooses other seats', async () => {
  const { marked, getState } = await openSeats();
  const first = await screen.findByRole('button', { name: /^Section F, Row A/, selected: true });
  await waitFor(() => expect(marked()).toHaveLength(2));
  const best = marked();
  scrollTo(first, 34);
  expect(marked()).toEqual(best);
  scrollTo(first, 35);
  expect(marked()).not.toEqual(best);

  const free = Object.entries(getSeatsBySeatKey(getState())).find(
    ([key, { available }]) => /^A/.test(key) && available,
  );
  const [wanted = ''] = free ?? [];
  tap(wanted);
  await screen.findByRole('button', { name: /^Section A/, selected: true });
  expect(marked()).toEqual([wanted, expect.stringMatching(/^A/)]);
});

test('the map shows no seats as free that are held at another price than the chosen one', async () => {
  const { getState, marked } = await openSeats();
  await seatsPicked();
  const held = marked();
  const shown = () => Object.keys(getSeatsBySeatKey(getState()));
  expect(shown()).toEqual(expect.arrayContaining(held));
  await choosePrice('$89');
  expect(shown().filter((key) => held.includes(key))).toEqual([]);
});

test('seats that somebody else has taken meanwhile are not bought, and the list comes back', async () => {
  const { getState } = await openSeats();
  await seatsPicked();
  await choosePrice('$89');
  await press(/^Section A, Row C, Seats 4 and 5/);
  await screen.findByText('Section A, Row C, Seats 4 and 5');
  const hold = { holder: 'somebody', sku: 1011, lockId: 'X', expires: Date.parse('2027-03-06'), relocks: 0 };
  controls.change(['seats', '101.202703051930', getSeatsBySeatKey(getState())['A-C-4']?.seatId ?? ''], hold);
  await press('Buy Now');
  await screen.findByText(/We could not assign selected seats/);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Buy Now' })).toBeNull());
  expect(front()).toBe('SHOW_SkuSelection');
});

test('whoever goes back while the seats are being bought stays with them', async () => {
  const { getState } = await openSeats();
  await seatsPicked();
  const best = () => screen.findByRole('button', { name: /^Section F, Row A/, selected: true });
  fireEvent.press(await best());
  const respond = controls.holdBack({ call: 'requestCreateOrder' });
  await press('Buy Now');
  await controls.arrival('requestCreateOrder');
  await press('Back');
  respond();
  await waitFor(() => expect(cartItemsSelector(getState())).toHaveLength(1));
  await best();
  expect(front()).toBe('SHOW_SkuSelection');
});

test('while the service picks seats for another number, no others can be had', async () => {
  await openSeats();
  await seatsPicked();
  const respond = controls.holdBack({ call: 'updateItemQuantity' });
  await press('2 tickets, change');
  await press('3 Tickets');
  await press(/^Section F, Row A, Seats 7 thru 9/);
  respond();
  await seatsPicked();
  expect(screen.queryByRole('button', { name: 'Buy Now' })).toBeNull();
});

test('seats that leave the cart for others are told', async () => {
  const { dispatch } = await openSeats();
  act(() => void dispatch(toggleFeatures({ [FEATURES.NATIVE_CART]: true })));
  await seatsPicked();
  fireEvent.press(await screen.findByRole('button', { name: /^Section F, Row A/, selected: true }));
  await press('Add to Cart');
  await waitFor(() => expect(front()).toBe('Cart'));
  await screen.findByText('Subtotal (1 item):');
  await press('Back');
  await press('Back');
  await press('2 tickets, change');
  await press('3 Tickets');
  await screen.findByText('Some of what you chose before is no longer in your cart.');
});

test('whoever comes back for new seats finds all that are free, not those of the former price alone', async () => {
  const shop = await openCheckout([{ sku: 1011, qty: 2, start: '2027-03-06T22:00:00' }]);
  await renderScreen('SHOW_SkuSelection', { productType: 'SHOW', productId: 101, dateTime: '20270306-2200' }, shop);
  await press('2 Tickets');
  await seatsPicked();
  act(() => NavigationService.navigate('Cart'));
  await screen.findByText('CONTINUE CHECKOUT');
  controls.setClock({ cityTime: '2027-03-05T10:16:00', frozen: true });
  const later = Date.now() + 16 * MILLIS_IN.m;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  fireEvent.press(await screen.findByRole('link', { name: 'Select new seats' }));
  await press('2 Tickets');
  await seatsPicked();
  await choosePrice('$59');
});

test('standing room is bought in place of seats', async () => {
  const { getState, marked } = await openSeats(103, '20270306-1800');
  await seatsPicked();
  await screen.findByRole('button', { name: /^General Admission/, selected: true });
  // A tap chooses seats: the row that a press would buy at once is no longer the one that stands out.
  const [free = ''] =
    Object.entries(getSeatsBySeatKey(getState())).find(([key, seat]) => seat.available && !marked().includes(key)) ??
    [];
  tap(free);
  await screen.findByRole('button', { name: /^Section/, selected: true });
  await press(/^General Admission, Balcony/);
  await waitFor(() => expect(front()).toBe('Billing'));
  const lines = cartItemsSelector(getState()).map((line) => [line['@SkuName'], line.Availability?.[0]?.Quantity]);
  expect(lines).toEqual([['Balcony, standing', 2]]);
  await waitFor(() => expect(controls.requests('requestSeatUnassignment')).toHaveLength(2));
});

test('standing room that is gone is named, and no longer offered', async () => {
  await openSeats(103, '20270306-1800');
  await seatsPicked();
  controls.change(['skus', 1034, 'soldBefore'], 30);
  await press(/^General Admission, Balcony/);
  await screen.findByText(/“Balcony, standing” is sold out/);
  expect(screen.queryByRole('button', { name: /^General Admission/ })).toBeNull();
  expect(front()).toBe('SHOW_SkuSelection');
});

test.each([
  ['none of the seats', ['requestSeatAvailability', 'requestSeatAssignment']],
  ['only the seats at one price', ['requestSeatAvailability']],
])('when %s loaded, twice, the shopper can load them again', async (_, calls) => {
  for (const call of calls) controls.addFault({ call, hangUp: true, times: 2 });
  await openSeats();
  await press('Try Again');
  await screen.findByRole('button', { name: /^Section F/, selected: true });
  await screen.findByRole('radio', { name: '$89' });
});

test('a link to the seats of a performance that was not looked at leads back', async () => {
  await renderScreen('SeatSelectionConfirm', { productId: '101', productName: 'x', dateTime: '20270305-1930' });
  await screen.findByText(/We could not assign selected seats/);
});
