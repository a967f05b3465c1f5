import type { OrderItem } from '@/api/types/orderItems';
import { getPacificOrbelDate } from '@/core/dates';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { MILLIS_IN } from '@/core/util/time';
import { isCartInitialized, isCartReadySelector } from '@/experiments/snippets/extras/cart/cartState.selectors';
import { openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { loadCart } from './cart.load';
import { cartItemsSelector, productTypesForCartItems } from './cart.selectors';
import type { CartStatus } from './cart.states';
import { updateCartToMatchStore } from './cart.write';
import { cartItemProductName, cartItemSkuName } from './cartItemName.selectors';
import {
  billingMessagesForFirstCartItem,
  firstCartItemProductId,
  PRINT_AT_HOME_MESSAGING,
} from './firstCartItem.selectors';
import { secondsToSkuExpiration } from './lines/cartItem.selectors';
import { sortCartItemsForDisplay } from './lines/cartItemOrder';
import { cartItemImageUrlSelector } from './lines/cartPicture.selectors';
import { detailedHotelPricingSelector } from './lines/hotelItem.selectors';

const holding = async (cart: object, more: object = {}) => {
  const shop = await openShop();
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart, ...more } });
  return shop;
};

test.each<[string, string, CartStatus, [isInitialized: boolean, isReady: boolean]]>([
  ['none yet', '', 'pending', [true, true]],
  ['known from before a restart', 'A1', 'pending', [false, false]],
  ['on its way', 'A1', 'processing', [true, false]],
  ['with an error', 'A1', 'error', [true, true]],
])('whether there is a cart to show: %s', async (_, cartId, status, expected) => {
  const { read } = await holding({ '@CartId': cartId, status });
  expect([read(isCartInitialized), read(isCartReadySelector)]).toEqual(expected);
});

test('items stand in the order of their start, then insurances and merchandise by name', () => {
  const items = [
    { '@ProductTypeCode': 'TRIP_INSURANCE', '@ProductName': 'Travel Protection', StartDate: '2027-03-01T00:00:00' },
    { '@ProductTypeCode': 'SHOW', '@ProductName': 'show', StartDate: '2027-03-05T19:30:00' },
    { '@ProductTypeCode': 'MERCHANDISE', '@ProductName': 'Art Print' },
    { '@ProductTypeCode': 'HOTEL', '@ProductName': 'undated' },
    { '@ProductTypeCode': 'HOTEL', '@ProductName': 'hotel', StartDate: '2027-03-03T00:00:00' },
  ] as const;
  const names = sortCartItemsForDisplay(items).map((item) => item['@ProductName']);
  expect(names).toEqual(['hotel', 'show', 'undated', 'Art Print', 'Travel Protection']);
});

test('seats are held until the first of their locks runs out, wherever the phone is', () => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2027-03-05T18:00:00Z'));
  const heldUntil = (...ends: string[]): OrderItem => ({
    BookingDetails: { SeatAssignments: { EventSeat: ends.map((end) => ({ '@LockExpires': end })) } },
  });
  const left = (item: OrderItem) => secondsToSkuExpiration(getPacificOrbelDate(), item);
  expect(left(heldUntil('2027-03-05T10:05:00', '2027-03-05T10:02:00'))).toBe(120);
  expect(left(heldUntil('2027-03-05T09:59:30'))).toBe(-30);
  expect(left({})).toBeUndefined();
  jest.restoreAllMocks();
});

test.each([20, -20])(
  'a phone %i minutes ahead still counts down for as long as the service holds the seats',
  async (ahead) => {
    const shop = await openCheckout([{ sku: 1011, qty: 2, start: '2027-03-06T19:30:00' }]);
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ahead * MILLIS_IN.m);
    await shop.dispatch(updateCartToMatchStore());
    const [seconds = 0] = shop
      .read(cartItemsSelector)
      .map((item) => secondsToSkuExpiration(getPacificOrbelDate(), item));
    expect(Math.round(seconds / 60)).toBe(15);
    jest.restoreAllMocks();
  },
);

test('the nights of a hotel are told without its further persons, and anew when their prices change', () => {
  const stay = (Price: number): OrderItem => ({
    '@ItemId': 'stay',
    BookingDetails: {
      Rooms: {
        Room: [
          {
            '@Id': '1',
            Pricing: {
              Price,
              ExtraPersonCharge: 40,
              ExtraPersonCount: 2,
              Fee: 10.1,
              Tax: 20.2,
              NightPricing: [{ Pricing: { Price: 170, ExtraPersonCharge: 20 } }, { Pricing: { Price: 130.5 } }],
            },
          },
        ],
      },
    },
  });
  const first = detailedHotelPricingSelector(stay(300));
  expect(first).toEqual([
    {
      roomId: '1',
      dailyRates: [{ price: 150 }, { price: 130.5 }],
      nightlySum: 260,
      extraPersonCharge: 40,
      extraPersonChargePerNightPerPerson: 10,
      taxesAndFees: 30.3,
    },
  ]);
  expect(detailedHotelPricingSelector(stay(300))).toBe(first);
  expect(detailedHotelPricingSelector(stay(280))).toMatchObject([{ nightlySum: 240 }]);
});

const secret = { RateCharacteristics: { Characteristic: [{ '@Code': 'Opaque' }] } };

test.each<[string, OrderItem, name: string | undefined, room: string | undefined]>([
  ['as the seller calls it', { '@ProductName': 'Oak &amp; Co.', '@SkuName': 'B &amp; B' }, 'Oak & Co.', 'B & B'],
  [
    'a hotel by its stars, place and kind of room',
    {
      ...secret,
      '@ProductId': 7,
      '@ProductTypeCode': 'HOTEL',
      '@ProductName': 'Amber Court',
      '@SkuName': 'Amber King Suite',
    },
    '4 Star Secret Old Town Hotel',
    'Secret Hotel Suite',
  ],
  [
    'one that the catalogue does not have',
    { ...secret, '@ProductId': 8, '@ProductTypeCode': 'HOTEL', '@ProductName': 'Amber Court', '@SkuName': 'Amber' },
    'Secret Hotel',
    'Secret Hotel Room',
  ],
  ['insurance', { '@xsi.type': 'TripInsuranceOrderItem', '@ProductName': 'TI-12' }, 'Event Protection', undefined],
])('what an item is called: %s', async (_, cartItem, name, room) => {
  const { read } = await holding(
    {},
    { catalog: { products: { 7: { Content: { Rating: 4, LocatedWithin: 'Old Town' } } } } },
  );
  expect([read((state) => cartItemProductName(state, { cartItem })), cartItemSkuName(cartItem)]).toEqual([name, room]);
});

test('checkout takes its words from the first item that is no insurance, and pictures from the catalogue', async () => {
  const { dispatch, read } = await openShop();
  const start = '2027-03-06T19:30:00';
  const { cartId } = sandbox.controls.fillCart({
    items: [
      { sku: 7011, qty: 2, start: '2027-03-07T00:00:00' },
      { sku: 1011, qty: 2, start },
    ],
  });
  await dispatch(loadCart(cartId));
  expect(read(firstCartItemProductId)).toBe(101);
  expect(read(billingMessagesForFirstCartItem)).toBe(PRINT_AT_HOME_MESSAGING);
  expect(read(productTypesForCartItems)).toEqual(['SHOW', 'AIR', 'HOTEL']);
  expect(read((state) => productTypesForCartItems(state, { keepPackageIntact: true }))).toEqual(['SHOW', 'AIR_HOTEL']);
  const picture = (productId: number) =>
    read((state) => cartItemImageUrlSelector(state, { productId, productType: 'TOUR' }));
  expect([picture(101), picture(999)]).toEqual([
    expect.stringMatching(/^\/artwork\//),
    '/images/products/thumb_TOUR.jpg',
  ]);
});
