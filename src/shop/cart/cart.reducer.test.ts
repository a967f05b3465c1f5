import type { Order } from '@/api/types/orders';
import { type Action, phases } from '@/core/actionKit';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { FORGET_SHOPPER } from '@/shop/account/myAccount.constants';
import { CONSTANTS } from './cart.constants';
import { cartReducer } from './cart.reducer';
import type { CartState } from './cart.types';

const emptyCart = cartReducer(undefined, { type: 'INIT' });

const reduceAll = (held: Partial<CartState>, ...actions: Action[]): CartState =>
  actions.reduce<CartState>(cartReducer, { ...emptyCart, status: 'created', ...held });

const start = (type: string) => phases.start({ type });
const failure = (type: string, payload: object) => phases.throw({ type }, payload);
const written = (payload: Order): Action => ({ type: CONSTANTS.ADD_TO_CART, payload });
const balance = (Number: string, Balance: number): Action => ({
  type: CONSTANTS.APPLY_GC_BALANCE,
  payload: { GiftCard: { Number, Balance } },
  meta: Number,
});
const removal = (payload: string): Action => ({ type: CONSTANTS.REMOVE_GC, payload });

const A = { Balance: 0, Applied: 60 };
const B = { Balance: 20, Applied: 40 };

test.each<[string, Partial<CartState>, Action, Partial<CartState>]>([
  [
    'a lower total takes less from the last card',
    { Total: 100, BalanceDue: 0, GiftCards: { A, B } },
    written({ Total: 70 }),
    { BalanceDue: 0, GiftCards: { A, B: { Balance: 50, Applied: 10 } } },
  ],
  [
    'the same total leaves them as they are, whatever the service says is due',
    { Total: 100.1, BalanceDue: 40.1, GiftCards: { A } },
    written({ Total: 100.1, BalanceDue: 100.1 }),
    { BalanceDue: 40.1, GiftCards: { A } },
  ],
  [
    'a card pays what is due and keeps the rest',
    { Total: 100.1, BalanceDue: 40.1, GiftCards: { A } },
    balance('B', 50.05),
    { BalanceDue: 0, GiftCards: { A, B: { Balance: 9.95, Applied: 40.1 } } },
  ],
  [
    'a card that is looked up again pays once',
    { Total: 100, BalanceDue: 0, GiftCards: { A, B } },
    balance('A', 55),
    { BalanceDue: 0, GiftCards: { A: { Balance: 0, Applied: 55 }, B: { Balance: 15, Applied: 45 } } },
  ],
  [
    'an empty card pays nothing',
    { Total: 100, BalanceDue: 40, GiftCards: { A } },
    balance('B', 0),
    { BalanceDue: 40, GiftCards: { A } },
  ],
  [
    'without the first card the second one pays for both',
    { Total: 100, BalanceDue: 0, GiftCards: { A, B } },
    removal('A'),
    { BalanceDue: 40, GiftCards: { B: { Balance: 0, Applied: 60 } } },
  ],
  ['an unknown card cannot be removed', { Total: 100, GiftCards: { A } }, removal('B'), { GiftCards: { A } }],
])('gift cards: %s', (_, held, action, expected) => {
  const cart = reduceAll(held, action);
  expect(cart).toMatchObject(expected);
  expect(cart.GiftCards).toEqual(expected.GiftCards);
});

test('of two gift cards looked up at once, both are applied and the cart can be booked again', () => {
  const lookup = start(CONSTANTS.APPLY_GC_BALANCE);
  const cart = reduceAll({ Total: 100, status: 'loaded' }, lookup, lookup, balance('A', 60), balance('B', 60));
  expect(cart).toMatchObject({
    status: 'loaded',
    BalanceDue: 0,
    GiftCards: { A: { Applied: 60 }, B: { Applied: 40, Balance: 20 } },
  });
});

test('an order replaces the one before it, and lacks what it does not bring', () => {
  const held = { PromoCodes: { '@Value': -5 }, Fees: { Fee: [{ Amount: 3 }] }, OrderItems: { OrderItem: [{}] } };
  expect(reduceAll(held, written({ '@CartId': 'A1', Total: 20, OrderItems: null }))).toEqual({
    ...emptyCart,
    status: 'modified',
    '@CartId': 'A1',
    Total: 20,
    BalanceDue: 20,
    revision: 1,
  });
});

const trip = (Total: number, marks?: object) => ({
  '@xsi.type': 'PackageOrderItem' as const,
  Components: { OrderItem: [{ '@xsi.type': 'AirOrderItem' as const, Availability: [{ Quantity: 2 }] }] },
  Total,
  ...marks,
});
const show = (Total: number, marks?: object) => ({
  '@xsi.type': 'ShowOrderItem' as const,
  '@EquivalencyKey': 'show',
  Total,
  ...marks,
});
const marked = { Errors: { Error: [] } };

test.each([
  [
    'for each guest of a package',
    [trip(100.2), show(50)],
    { OrderItems: { OrderItem: [trip(125.2, marked), show(40, marked)] }, ...marked },
    [{ orderItemName: 'air-hotel package', priceChange: '$12.5', suffix: ' per person' }],
  ],
  [
    'for a whole item of another kind',
    [show(50)],
    { OrderItems: { OrderItem: [trip(9, marked), show(50.1, marked)] }, ...marked },
    [{ orderItemName: 'show', priceChange: '$0.1', suffix: '' }],
  ],
  [
    'never for an order without errors of its own',
    [show(50)],
    { OrderItems: { OrderItem: [show(60, marked)] } },
    undefined,
  ],
])('a shopper hears of a higher price %s', (_, OrderItem, payload, expected) => {
  const cart = reduceAll({ OrderItems: { OrderItem } }, written(payload));
  expect(cart.status).toBe(expected ? 'error' : 'modified');
  expect(cart.errors?.map(({ messageDef }) => messageDef.values)).toEqual(expected);
  expect(cart.OrderItems).toEqual(payload.OrderItems);
});

const unavailable = { code: '301', messageDef: { id: 'api-301' } };
const dearer = { code: '202', messageDef: { id: 'api-202' } };
const newCart = { Total: 70 };

test.each([
  ['without a response has no errors to show', {}, { Total: 50, errors: [] }],
  [
    'with an error page shows one error',
    { errors: '<html>' },
    { errors: [{ messageDef: { id: 'fatal-cart-error' } }] },
  ],
  [
    'of a card is told in our words',
    { errors: [{ code: '020', messageDef: { id: 'api-020' } }, unavailable] },
    { errors: [{ code: '020-overridden', messageDef: { id: 'api-020' } }, unavailable] },
  ],
  ['for a price brings the new cart', { errors: [dearer], newCart }, { Total: 70, BalanceDue: 70, errors: [dearer] }],
  ['for anything else keeps the cart', { errors: [unavailable], newCart }, { Total: 50, errors: [unavailable] }],
])('a failure %s', (_, payload, expected) => {
  const cart = reduceAll({ Total: 50, BalanceDue: 50 }, failure(CONSTANTS.LOAD_CART, payload));
  expect(cart).toMatchObject({ status: 'error', ...expected });
});

test.each([
  ['a write has started', [start(CONSTANTS.CREATE_CART)], 'processing'],
  ['a write has ended', [written({ Total: 70 })], 'modified'],
  ['the cart was reset', [{ type: CONSTANTS.RESET_CART }], 'pending'],
])('a load is stale when meanwhile %s', (_, meanwhile, status) => {
  const { revision } = emptyCart;
  const load = { type: CONSTANTS.LOAD_CART, revision };
  const cart = reduceAll({}, phases.start(load), ...meanwhile);
  expect(cart.status).toBe(status);
  expect(cartReducer(cart, phases.next(load, { Total: 50 }))).toBe(cart);
  expect(cartReducer(cart, phases.throw(load, {}))).toBe(cart);
});

test.each([
  ['the one that is booked', 'a1', {}, ['', undefined, 'PAY_PAL']],
  [
    'one that is booked, of which nobody knows yet',
    'a1',
    { unconfirmedBooking: { cartId: 'A1', begunAt: 0 } },
    ['A1', 50, 'PAY_PAL'],
  ],
  ['another one', 'B2', {}, ['A1', 50, 'PAY_PAL']],
])('a saved cart comes back unless it is that of the confirmation last seen: %s', (_, booked, more, expected) => {
  const saved: Action = { type: STORAGE_LOAD, payload: { confirmation: { Order: { '@CartId': booked } } } };
  const cart = reduceAll({ '@CartId': 'A1', Total: 50, paymentType: 'PAY_PAL', ...more }, saved);
  expect([cart['@CartId'], cart.Total, cart.paymentType]).toEqual(expected);
});

test.each([
  ['with terms that the order does not meet', 0, 'error', 'promotion code "save"'],
  ['that takes something off', -5, 'created', undefined],
])('a promo code %s', (_, value, status, text) => {
  const cart = reduceAll({ PromoCodes: { '@Value': value } }, { type: CONSTANTS.APPLY_PROMO_CODE, payload: 'save' });
  expect(cart).toMatchObject({ status, EnteredPromoCode: 'SAVE' });
  expect(cart.errors?.[0]?.messageDef.defaultMessage ?? '').toContain(text ?? '');

  const remove = (payload: string) => cartReducer(cart, { type: CONSTANTS.REMOVE_PROMO_CODE, payload });
  expect([remove('other').EnteredPromoCode, remove('save').EnteredPromoCode]).toEqual(['SAVE', undefined]);
});

const seat = { SectionName: 'Floor', RowName: 'A', SeatName: '1', SeatCode: 'A-1', LockId: 'L', RelockCount: 1 };
const relock = (EquivalencyKey: string, AssignedSeat: object[]) => ({
  SeatRelockResponse: {
    SeatingInfo: [{ ItemId: 'new', ItemInfo: { EquivalencyKey }, Seats: { AssignedSeats: { AssignedSeat } } }],
  },
});

test.each([
  ['the last item with that key gets them', relock('show', [seat]), 'loaded', [undefined, 'new']],
  ['no seats, no change', relock('show', []), 'error', [undefined, undefined]],
  ['no such item, no change', relock('other', [seat]), 'error', [undefined, undefined]],
  ['no response, no change', {}, 'error', [undefined, undefined]],
])('seats that are held for longer: %s', (_, payload, status, ids) => {
  const OrderItem = [show(50), show(50, { BookingDetails: { Notes: 'kept' } })];
  const cart = reduceAll({ OrderItems: { OrderItem } }, { type: CONSTANTS.RELOCK_SEATS, payload });
  const items = cart.OrderItems?.OrderItem ?? [];
  expect([cart.status, items.map((item) => item['@ItemId'])]).toEqual([status, ids]);
  if (status === 'loaded') {
    const EventSeat = [expect.objectContaining({ '@Section': 'Floor', '@SeatCode': 'A-1', '@LockId': 'L' })];
    expect(items[1]?.BookingDetails).toEqual({ Notes: 'kept', SeatAssignments: { EventSeat } });
  }
});

test('a shopper who signs out leaves the lines, but neither names nor gift cards', () => {
  const stay = (LastName: string) => ({
    BookingDetails: { Rooms: { Room: [{ '@Id': 1, Guests: { AdultGuest: [{ LastName }, {}] } }] } },
  });
  const held = { Total: 50, BalanceDue: 0, GiftCards: { A }, OrderItems: { OrderItem: [show(50, stay('Okafor'))] } };
  const cart = reduceAll(held, { type: FORGET_SHOPPER });
  expect(cart).toMatchObject({ BalanceDue: 50, OrderItems: { OrderItem: [show(50, stay(''))] } });
  expect(cart.GiftCards).toBeUndefined();
});
