import type { StoreApi } from '@/core/actionKit';
import { guestInfoForm, travelInsuranceForm } from '@/core/forms/forms.selectors';
import { cartItemsSelector, containsInsurance } from '@/shop/cart/cart.selectors';
import { getDeclinedOffersForBooking, insuranceOfferCartItemIdSelector } from '@/shop/cart/insuranceOffer.selectors';
import { validateCart } from '@/shop/checkout/cart.checkout';
import { openCheckout } from '@/testing/openCheckout';
import { addInsuranceToCart, getInsuranceOfferForQuery } from './insuranceOffer.actions';
import { insuranceOfferTotalSelector, isInsuranceOfferLoadedSelector } from './insuranceOffer.selectors';

const { controls } = sandbox;

const day = '2027-03-06T00:00:00';
const query = (Amount: number) => ({
  productType: 'TRIP_INSURANCE' as const,
  startDateTime: day,
  endDateTime: day,
  insuranceCriteria: { Coverage: { Amount } },
});

const openWith = (sku: number, ccCountry = 'US') =>
  openCheckout([{ sku, qty: 1, start: '2027-03-06T20:00:00' }], { ccCountry });

test('an offer is made once for the same cart, and put into it or declined', async () => {
  const { dispatch, read } = await openWith(1021);
  await dispatch(getInsuranceOfferForQuery(query(100)));
  await dispatch(getInsuranceOfferForQuery(query(100)));
  expect([read(insuranceOfferTotalSelector), controls.requests('requestSearch').length]).toEqual([8, 1]);

  const itemId = read(insuranceOfferCartItemIdSelector) ?? '';
  await dispatch(validateCart(read(guestInfoForm), read(travelInsuranceForm), { shouldValidateBookingDetails: false }));
  expect(read(getDeclinedOffersForBooking)).toEqual({
    DeclinedOffer: [{ OrderItems: { OrderItem: [{ '@ItemId': itemId, '@xsi.type': 'TripInsuranceOrderItem' }] } }],
  });

  await dispatch(addInsuranceToCart(itemId));
  expect([read(cartItemsSelector).length, read(containsInsurance)]).toEqual([2, true]);
  expect(read(getDeclinedOffersForBooking)).toBeUndefined();
});

test('the offer for an earlier cart neither stays nor comes late', async () => {
  const { dispatch, read } = await openWith(1021);
  await dispatch(getInsuranceOfferForQuery(query(100)));
  controls.addFault({ call: 'requestSearch', delayMs: 40 });
  const late = dispatch(getInsuranceOfferForQuery(query(200)));
  await dispatch(getInsuranceOfferForQuery(query(300)));
  await late;
  expect([read(insuranceOfferTotalSelector), read(isInsuranceOfferLoadedSelector)]).toEqual([24, true]);
});

test.each<[string, number, string | undefined]>([
  ['to a shopper from elsewhere', 1021, 'CA'],
  ['for a table in a restaurant', 6011, 'US'],
])('no offer is made %s', async (_, sku, country) => {
  const { dispatch, read } = await openWith(sku, country);
  await dispatch(getInsuranceOfferForQuery(query(100)));
  expect([read(isInsuranceOfferLoadedSelector), controls.requests('requestSearch')]).toEqual([false, []]);
});

test('a snippet can have functions of its own ask for the offer, and put it into the cart', async () => {
  const { dispatch, read } = await openWith(1021);
  const getSearchResultsFn = jest.fn().mockResolvedValue({ orderItems: [{ '@ItemId': '7', Total: 12 }] });
  await dispatch((api: StoreApi) => getInsuranceOfferForQuery(query(100))({ ...api, getSearchResultsFn }));
  expect(read(insuranceOfferCartItemIdSelector)).toBe('7');
  const addToCartFn = jest.fn();
  await dispatch((api: StoreApi) => addInsuranceToCart('7')({ ...api, addToCartFn }));
  expect(addToCartFn).toHaveBeenCalledTimes(1);
});
