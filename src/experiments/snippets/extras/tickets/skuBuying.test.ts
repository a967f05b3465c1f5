import { skuForm } from '@/core/forms/forms.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { getProductDetails } from '@/shop/product/productDetails.actions';
import { getRawEventItems } from '@/shop/product/productState.selectors';
import { openCheckout } from '@/testing/openCheckout';
import { getHotelRoomDetails } from '../product/hotelRooms.selectors';
import { addToCartFromHotelSelection, buyNowFromHotelSelection } from './skuBuying.flows';

const twoAdults = { GuestCriteria: { AdultType: { '@Quantity': 2 } } };
const stay = { productId: 201, startDate: '2027-03-06', endDate: '2027-03-09', roomInfo: [twoAdults, twoAdults] };

test.each([
  ['Buy Now takes the place of what was in the cart', buyNowFromHotelSelection, true, ['2 King']],
  ['Add to Cart leaves what was in the cart', addToCartFromHotelSelection, true, ['2 King', '1 Poster']],
  ['a room that is gone leaves the cart as it was', buyNowFromHotelSelection, false, ['1 Poster']],
])('two rooms for three nights: %s', async (_, buy, isKnown, lines) => {
  const { dispatch, read } = await openCheckout([{ sku: 8211, qty: 1, start: '2027-03-06T00:00:00' }]);
  await dispatch(getProductDetails(stay, 'HOTEL'));
  const id = read(getRawEventItems).find((room) => room['@SkuId'] === 2011)?.['@ItemId'];

  const executeEvent = jest.fn();
  const roomDetails = read((state) => getHotelRoomDetails(state, { id }));
  await dispatch(buy({ id: isKnown ? id : 'gone', cartRouteName: 'cart', roomDetails, i13n: { executeEvent } }));
  expect(read(cartItemsSelector).map((item) => `${quantityForCartItem(item)} ${item['@SkuName']}`)).toEqual(lines);
  expect(read(skuForm).errors.GENERAL).toEqual(isKnown ? undefined : [expect.objectContaining({ id: 'cart.general' })]);
  const reported = { addToCartData: [{ isHotel: true, productId: 201, skuId: 2011, qty: 6 }] };
  expect(executeEvent.mock.calls).toMatchObject([['click', { i13nModel: reported }]]);
});
