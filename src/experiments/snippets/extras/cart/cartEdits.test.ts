import { overwriteFormValues } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { type CheckoutItem, openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { toggleRemoveRoomFromHotelItem } from '../pages/simpleToggle.selectors';
import {
  addTransportationToCart,
  goToProductSearchForUnavailble,
  removeAirHotelFromCart,
  removeInsuranceFromCart,
  removeRoomFromHotelItem,
} from './cartEdits.flows';

const { controls } = sandbox;

const start = '2027-03-06T00:00:00';
const rooms = [
  { adults: 2, childAges: [] },
  { adults: 1, childAges: [7] },
  { adults: 3, childAges: [] },
];
const hotel = { sku: 2011, qty: 3, start, rooms };
const shuttle = { sku: 8111, qty: 1, start: '2027-03-07T12:00:00' };

const openShopWithCart = async (items: readonly CheckoutItem[]) => {
  const shop = await openCheckout(items);
  const lines = () => shop.read(cartItemsSelector).map((item) => `${quantityForCartItem(item)} ${item['@SkuName']}`);
  return { ...shop, lines };
};

const nameKey = (item: number, room: number | string) => `OrderItem[${item}].${room}.AdultGuest[0].FirstName`;
const typed = {
  'Global.FullName': 'Ann Okafor',
  [nameKey(0, 1)]: 'Ann',
  [nameKey(0, 2)]: 'Bo',
  [nameKey(0, 3)]: 'Cleo',
  [nameKey(1, 'x')]: 'Dan',
  [nameKey(2, 3)]: 'Eve',
};

test.each([
  [
    'goes, and its guest with it',
    undefined,
    '2 King',
    { [nameKey(0, 1)]: 'Ann', [nameKey(0, 2)]: 'Cleo', [nameKey(1, 'x')]: 'Dan', [nameKey(2, 3)]: 'Eve' },
    undefined,
  ],
  [
    'stays when there is no offer for the others',
    { raw: '{"SearchResponse":{}}' },
    '3 King',
    typed,
    'remove-hotel-room',
  ],
  ['stays when the service cannot be reached', { hangUp: true }, '3 King', typed, undefined],
])('one of three hotel rooms %s', async (_, fault, line, names, error) => {
  const { dispatch, getState, lines, read } = await openShopWithCart([hotel, shuttle]);
  dispatch(overwriteFormValues(guestInfoForm, typed));
  if (fault) controls.addFault({ call: 'requestSearch', ...fault });
  const [item = {}] = read(cartItemsSelector);

  const removal = dispatch(removeRoomFromHotelItem(item, 1, 0));
  expect(read(toggleRemoveRoomFromHotelItem)).toBe(true);
  await removal;
  expect([read(toggleRemoveRoomFromHotelItem), lines()]).toEqual([false, [line, '1 Seat']]);
  expect(read(guestInfoForm).values).toEqual(names);
  const { status, errors = [] } = getState().cart;
  expect(status).toBe(fault ? 'error' : 'modified');
  expect(errors[0]?.messageDef.id ?? '').toContain(error ?? '');
});

test.each([
  ['in place of the one before', 3, ['3 Seat'], undefined],
  ['not at all when there are not enough seats', 99, [], 'cart.general'],
])('a shuttle for %s', async (_, passengerQuantity, expected, error) => {
  const { dispatch, getState, lines, read } = await openShopWithCart([shuttle]);
  const [transporationOffer = {}] = read(cartItemsSelector);
  await dispatch(addTransportationToCart({ transporationOffer, passengerQuantity }));
  expect([lines(), getState().cart.errors?.[0]?.messageDef.id]).toEqual([expected, error]);
});

test('insurance and package leave the cart by their kind', async () => {
  const { dispatch, lines } = await openShopWithCart([
    { sku: 7011, qty: 2, start },
    { sku: 8311, qty: 1, start },
    shuttle,
  ]);
  await dispatch(removeInsuranceFromCart());
  expect(lines()).toEqual(['2 Flights and a room', '1 Seat']);
  await dispatch(removeAirHotelFromCart());
  expect(lines()).toEqual(['1 Seat']);
});

test.each([
  [
    { orderItemType: 'PackageOrderItem', hotelItemKey: 'h', hotelProductId: 201 },
    /package-flights\?&hotelItemKey=h&pdproduct=201/,
  ],
  [{ productType: 'HOTEL' }, /goToProductSearch/],
])('what has sold out is looked for again: %j', async (item, expected) => {
  const { dispatch } = await openShop();
  expect(JSON.stringify(dispatch(goToProductSearchForUnavailble(item)))).toMatch(expected);
});
