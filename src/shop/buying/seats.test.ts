import { sessionCookieName } from '@/api/session.cookies';
import type { SeatRecord } from '@/api/types/seats';
import { CookieJar } from '@/core/environment/cookies';
import { eventBus } from '@/core/eventBus';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { formFieldErrorsSelector, skuForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { GENERAL_CART_ERROR } from '@/shop/cart/cart.constants';
import { applyPromoCode } from '@/shop/cart/cart.payments';
import { cartIdSelector, cartItemsSelector } from '@/shop/cart/cart.selectors';
import { promoCodeIsQualified } from '@/shop/cart/cartTotals.selectors';
import { getProductSkus } from '@/shop/tickets/productSkus/productSkus.actions';
import { resetSkuSelection } from '@/shop/tickets/resetSkuSelection';
import { getContiguousSeatsForAssignedSeatSkus } from '@/shop/tickets/skuSeating/bestFit.selectors';
import {
  getAllAssignedSeatsInfo,
  getSeats,
  minLockDate,
  ticketTypesWithAssignedSeats,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import {
  clearQuantitiesAndResetSeating,
  getSeatAvailability,
  seatMouseEnter,
  seatMouseLeave,
} from '@/shop/tickets/skuSeating/skuSeating.actions';
import { idsOf } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { openShop } from '@/testing/openShop';
import {
  seatSelect,
  seatSelectAndContinueToCartOrBilling,
  seatSelectAndContinueToConfirm,
  selectItemQuantity,
} from './chooseSeats';
import { loadSeatMapPage } from './seatsToCart';

const { controls } = sandbox;

/** On the clocks of the phone and of the service. */
const setTime = (minutes: number) => {
  const clock = controls.setClock({ cityTime: `2027-03-05T10:${minutes}:00`, frozen: true });
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(`${clock.cityTime}-08:00`));
};

beforeEach(() => setTime(10));
afterAll(() => jest.restoreAllMocks());

const time = '2027-03-05T19:30:00';

/** The seat screen of a show, after two tickets were chosen. */
const openSeats = async (shop?: Awaited<ReturnType<typeof openShop>>, productId = 101, start = time) => {
  const { dispatch, read, subscribe, ...store } = shop ?? (await openShop());
  /** Until no seat request is under way. */
  const loaded = () =>
    new Promise<void>((resolve) => {
      const check = () => read((state) => state.browse.skuSeating.requests) || resolve();
      subscribe(check);
      check();
    });
  const query = { productId, startDateTime: start, endDateTime: start, ignoreAggregate: true, noCache: true };
  clearQuantitiesAndResetSeating(dispatch);
  await dispatch(getProductSkus(query));
  await dispatch(getSeatAvailability());
  await dispatch(selectItemQuantity({ quantity: 2 }));
  await loaded();

  return {
    ...store,
    dispatch,
    read,
    subscribe,
    loaded,
    held: () => read(ticketTypesWithAssignedSeats).flatMap(({ assignedSeats = [] }) => assignedSeats),
    /** Chooses a row of the list, and gives the ids of its seats. */
    choose: (place: number) => {
      const seats = read(getContiguousSeatsForAssignedSeatSkus)[place] ?? [];
      dispatch(seatSelectAndContinueToConfirm({ seats }));
      return idsOf(seats);
    },
    buy: (cartRouteName?: boolean) => dispatch(seatSelectAndContinueToCartOrBilling({ cartRouteName })),
    /** The seats of each line of the cart. */
    cart: () =>
      read(cartItemsSelector).map((item) =>
        item.BookingDetails?.SeatAssignments?.EventSeat?.map((seat) => `${seat['@Row']} ${seat['@Seat']}`),
      ),
    messages: () => read((state) => formFieldErrorsSelector(state, { formSelector: skuForm, fieldKey: 'GENERAL' })),
  };
};

type Fault = Parameters<typeof controls.addFault>[0];

const [eight, twenty] = [
  ['Row D Seat 10', 'Row D Seat 11'],
  ['Row G Seat 8', 'Row G Seat 9'],
];
const failure = [expect.objectContaining({ defaultMessage: 'A system error has occurred.' })];
const refused = { type: 'seatSelectAndContinueToBilling' };

test.each<[string, Fault | undefined, { lines?: string[][]; result?: object; messages?: unknown[] }]>([
  ['are bought', undefined, { lines: [eight] }],
  [
    'stay where they are without a quantity',
    { call: 'updateItemQuantity', hangUp: true },
    { messages: [GENERAL_CART_ERROR] },
  ],
  [
    'stay where they are without a response',
    { call: 'requestSeatAssignment', loseResponse: true },
    { result: refused },
  ],
  ['cannot be sold', { call: 'requestCreateOrder', status: 503 }, { messages: failure }],
])('chosen seats %s', async (_, fault, { lines = [], result = {}, messages }) => {
  const shop = await openSeats();
  shop.choose(8);
  await shop.loaded();
  if (fault) controls.addFault(fault);
  expect(await shop.buy()).toMatchObject(result);
  expect([shop.cart(), shop.messages()]).toEqual([lines, messages]);
});

test('who has looked at seats until sales ended is told to choose another time', async () => {
  const shop = await openSeats();
  shop.choose(8);
  await shop.loaded();
  controls.setClock({ cityTime: '2027-03-05T17:31:00', frozen: true });
  await shop.buy();
  expect(shop.messages()).toEqual([
    expect.objectContaining({ defaultMessage: expect.stringContaining('choose other tickets or another time') }),
  ]);
});

test.each([
  ['', undefined],
  [', not even those that could not be given back', { call: 'requestSeatUnassignment', hangUp: true }],
])('when somebody else has the chosen seats, no others are sold%s', async (_, fault) => {
  const shop = await openSeats();
  if (fault) controls.addFault(fault);
  const [id = 0] = shop.choose(8);
  const hold = { holder: 'somebody', sku: 1016, lockId: 'X', expires: Date.parse('2027-03-06'), relocks: 0 };
  controls.change(['seats', '101.202703051930', id], hold);
  expect([await shop.buy(), shop.cart()]).toEqual([refused, []]);
});

test.each<[string, Fault]>([
  ['the release of the first ones is slow', { call: 'requestSeatUnassignment', delayMs: 100 }],
  ['their removal from the cart is slow', { call: 'requestCreateOrder', delayMs: 100 }],
  ['their removal from the cart fails at first', { call: 'requestCreateOrder', status: 503 }],
])('other seats take the place of those in the cart, though %s', async (_, fault) => {
  const shop = await openSeats();
  shop.choose(8);
  await shop.buy(true);
  expect(shop.cart()).toEqual([eight]);

  controls.addFault(fault);
  const seats = shop.choose(20);
  await shop.buy(true);
  await shop.loaded();
  expect([shop.cart(), shop.held(), shop.messages()]).toEqual([[twenty], seats, undefined]);
});

test.each([
  ['were put into the cart', true, [{ haveLinesLeft: true }]],
  ['were to be paid at once', false, []],
])('when seats that %s make way for others, the shopper hears only what is new', async (_, toCart, news) => {
  const shop = await openSeats();
  shop.dispatch(toggleFeatures({ [FEATURES.NATIVE_CART]: true }));
  shop.choose(8);
  await shop.buy(toCart);
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  shop.choose(20);
  await shop.buy(toCart);
  expect(told.mock.calls).toEqual(news.map((each) => [expect.objectContaining(each)]));
  stop();
});

test('tickets that have become dearer since they were looked at are told', async () => {
  const shop = await openSeats();
  shop.choose(8);
  await shop.loaded();
  for (const id of [1011, 1016]) controls.change(['skus', id, 'price'], 300);
  const told = jest.fn();
  const stop = eventBus.on('cartNews', told);
  await shop.buy();
  expect(told.mock.calls).toEqual([[expect.objectContaining({ havePricesRisen: true })]]);
  stop();
});

test.each([true, false])('a promo code also counts for other seats (to the cart: %s)', async (toCart) => {
  const shop = await openSeats();
  shop.choose(8);
  await shop.buy(toCart);
  await shop.dispatch(applyPromoCode('SAVE'));
  shop.choose(20);
  await shop.buy(toCart);
  expect([shop.cart(), shop.read(promoCodeIsQualified)]).toEqual([[twenty], true]);
});

test.each([
  ['go to the cart', true],
  ['are paid at once', false],
])('after a restart, seats in the cart look taken, and make way for others that %s', async (_, toCart) => {
  const before = await openSeats();
  const seats = before.choose(8);
  await before.buy(true);
  // The service takes whoever comes back for somebody else.
  new CookieJar().remove(sessionCookieName);
  const restarted = await openShop();
  restarted.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': before.read(cartIdSelector) } } });
  const shop = await openSeats(restarted);
  expect(seats.map((id) => shop.read(getSeats)[id]?.available)).toEqual([false, false]);
  const others = shop.choose(8);
  await shop.buy(toCart);
  expect([shop.held(), shop.cart(), shop.messages()]).toEqual([others, [['Row E Seat 1', 'Row E Seat 2']], undefined]);
});

test.each([false, true])(
  'after a booking without a response, who chooses other seats hears that the first are paid (to the cart: %s)',
  async (toCart) => {
    const { cartId } = controls.fillCart({ items: [{ sku: 1041, qty: 2, start: '2027-05-01T21:00:00' }] });
    controls.change(['carts', cartId, 'booked'], 'A00001');
    const restarted = await openShop();
    restarted.dispatch({
      type: STORAGE_LOAD,
      payload: { cart: { '@CartId': cartId, unconfirmedBooking: { cartId, begunAt: 0 } } },
    });
    const shop = await openSeats(restarted);
    shop.choose(20);
    await shop.loaded();
    await shop.buy(toCart);
    const told = expect.stringContaining("You've already booked");
    expect([shop.cart(), shop.messages()]).toEqual([[], [expect.objectContaining({ defaultMessage: told })]]);
    await shop.buy(toCart);
    expect(shop.cart()).toEqual([twenty]);
  },
);

test('after a booking without a response, who buys the same seats again hears that they are paid', async () => {
  const shop = await openSeats();
  await shop.buy();
  const cartId = shop.read(cartIdSelector) ?? '';
  controls.change(['carts', cartId.toUpperCase(), 'booked'], 'A00001');
  const [performance = ''] = Object.keys(controls.read(['seats']) ?? {});
  for (const seat of shop.held()) controls.change(['seats', performance, seat], 'sold');
  shop.dispatch({
    type: STORAGE_LOAD,
    payload: { cart: { '@CartId': cartId, unconfirmedBooking: { cartId, begunAt: 0 } } },
  });
  await shop.buy();
  expect(shop.messages()).toEqual([
    expect.objectContaining({ defaultMessage: expect.stringContaining("You've already booked") }),
  ]);
});

test('seats whose time has run out can be chosen again, for as long as at first', async () => {
  const shop = await openSeats();
  setTime(45);
  const seats = shop.choose(0);
  expect([shop.held(), shop.read(minLockDate)]).toEqual([seats, undefined]);
  await shop.buy();
  expect(shop.cart()).toHaveLength(1);
});

test('a tap on the map chooses the seats beside it, and one on a taken seat nothing', async () => {
  const shop = await openSeats();
  const tap = (isWanted: (seat: SeatRecord) => boolean) => {
    const seat = Object.values(shop.read(getSeats)).find(isWanted) ?? {};
    shop.dispatch(seatMouseEnter(seat));
    shop.dispatch(seatSelect({ seat }));
    shop.dispatch(seatMouseLeave());
    return seat.seatId;
  };
  const id = tap(({ sectionCode, available }) => sectionCode === 'A' && available === true);
  expect(shop.held()).toEqual([id, Number(id) + 1]);
  await shop.loaded();
  tap(({ sectionCode, available }) => sectionCode === 'B' && available === false);
  expect(shop.held()).toEqual([id, Number(id) + 1]);
  await shop.buy();
  expect(shop.cart()).toEqual([['Row A Seat 1', 'Row A Seat 2']]);
});

test.each<[string, number, Fault | undefined]>([
  ['still held', 15, undefined],
  ['still held, though these are not known at first', 15, { call: 'requestSeatAvailability', hangUp: true }],
  ['held no longer', 45, undefined],
])('the seats of a second visit take the place of those that are %s', async (_, minutes, fault) => {
  const shop = await openSeats();
  shop.choose(8);
  await shop.buy(true);
  setTime(minutes);
  if (fault) controls.addFault(fault);
  const again = await openSeats(shop);
  const seats = again.read(getAllAssignedSeatsInfo).map(({ rowName, seatName }) => `${rowName} ${seatName}`);
  await again.buy(true);
  expect(again.cart()).toEqual([seats]);
});

test('seats take the place of standing tickets for the same time', async () => {
  const { cartId } = controls.fillCart({ items: [{ sku: 1034, qty: 2, start: '2027-03-06T18:00:00' }] });
  const restarted = await openShop();
  restarted.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
  const shop = await openSeats(restarted, 103, '2027-03-06T18:00:00');
  shop.choose(0);
  await shop.buy(true);
  expect(shop.cart()).toEqual([['Row A Seat 1', 'Row A Seat 2']]);
});

test('new seats for one time leave tickets for another in the cart, though their seats are lost, too', async () => {
  const { cartId } = controls.fillCart({ items: [{ sku: 1016, qty: 2, start: '2027-03-05T22:00:00' }] });
  setTime(45);
  const restarted = await openShop();
  restarted.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
  const shop = await openSeats(restarted);
  shop.choose(8);
  await shop.buy(true);
  expect(shop.cart()).toEqual([eight, expect.anything()]);
});

test.each<[string, number, number, Fault | undefined]>([
  ['at the same price', 0, 5, undefined],
  ['at the same price, but fewer', 0, 1, undefined],
  ['at another price', 60, 1, undefined],
  ['at another price, though the first response is lost', 60, 1, { call: 'requestSeatAvailability', hangUp: true }],
])(
  'who comes back and chooses tickets before the seats have loaded is shown just these, %s',
  async (_, place, quantity, fault) => {
    const shop = await openSeats();
    shop.choose(place);
    await shop.buy(true);
    shop.dispatch(resetSkuSelection());
    if (fault) controls.addFault(fault);
    shop.dispatch(loadSeatMapPage());
    await shop.dispatch(selectItemQuantity({ quantity }));
    await shop.loaded();
    expect(shop.held()).toHaveLength(quantity);
    expect(shop.read(getAllAssignedSeatsInfo)).toHaveLength(quantity);
    await shop.buy(true);
    expect(shop.cart()).toEqual([Array(quantity).fill(expect.any(String))]);
  },
);
