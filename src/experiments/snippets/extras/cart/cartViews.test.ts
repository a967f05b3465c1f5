import type { ErrorRecord } from '@/api/types/errors';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { overwriteFormValues, setFormFieldError } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { data } from '@/shop/catalog/ancillaryData/ancillaryData.selectors';
import { openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import * as cart from '../../indices/cart.selectors';
import * as confirmation from '../../indices/confirmation.selectors';
import { getInsuranceOfferForQuery } from './insuranceOffer.actions';
import { insuranceOfferPricePerPersonSelector, insuranceOfferTotalSelector } from './insuranceOffer.selectors';

const holding = async (held: object) => {
  const shop = await openShop();
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: held } });
  return shop;
};

const day = '2027-03-06T00:00:00';
const flightsAndShow = [
  { sku: 7011, qty: 2, start: day },
  { sku: 1021, qty: 3, start: '2027-03-06T20:00:00' },
];

test('a package is shown as a hotel with its price and a flight, each with its terms', async () => {
  const { read } = await openCheckout(flightsAndShow);
  const entries = (addAirItemsFirst?: boolean) =>
    read((state) => cart.packageTransformedCartItemsSelector(state, { addAirItemsFirst })).map(
      ({ '@xsi.type': type, Total, cartIndex }) => [type, Total, cartIndex],
    );
  const show = ['ShowOrderItem', 123, 1];
  expect(entries()).toEqual([['HotelOrderItem', 1360, 0], ['AirOrderItem', undefined, 0], show]);
  expect(entries(true)[0]).toEqual(['AirOrderItem', undefined, 0]);

  const terms = (addAirItemsFirst?: boolean) =>
    read((state) => cart.packageTermsAndConditions(state, { addAirItemsFirst }));
  expect(terms().flightTerms).toBeUndefined();
  expect(terms(true)).toMatchObject({
    packageTerms: [{}],
    flightTerms: [{ '@Type': 'Fare rules' }],
    basicEconomyTerms: [{}],
  });
  expect(read(cart.airHotelSearchResultsPathname)).toBe('/mytrip/app/Products/package-hotels?pdsc=P7011&ssres=true');
});

test('the flights of a package are told with their time, seats and cities', async () => {
  const { read } = await openCheckout(flightsAndShow);
  const [item = {}] = read(cart.cartItemsSelector);
  const flight = confirmation.airItemFromPackage(item);
  expect([cart.firstAirJourneySelectedSeats(flight), cart.lastAirJourneySelectedSeats(flight)]).toEqual(['14A', '9C']);
  // With 70 minutes between the two.
  expect(cart.totalTravelTime(cart.firstAirJourneySegments(flight))).toBe(125 + 70 + 95);

  const [airports, airlines] = ['Airports', 'Airlines'].map((name) => read((state) => data(state, name)));
  const rows = confirmation.flattenFlights(flight, cart.allSegmentsInJourney(flight), airports, airlines);
  expect(rows).toHaveLength(14);
  expect(rows.slice(0, 5)).toMatchObject([
    { airlineName: 'Quillwing', flightNumber: '418' },
    { city: 'Seattle' },
    { city: 'San Francisco' },
    { finalSeats: [{ seat: '14A' }] },
    {},
  ]);
  expect(rows.flatMap((row) => ('day' in row ? row.day : []))).toEqual(['(Mar 9)']);
});

test('insurance is offered for all that the cart holds, or for its sum', async () => {
  const { dispatch, read } = await openCheckout(flightsAndShow);
  const home = { 'OrderItem[0].x.AdultGuest[0].Country': 'US', 'OrderItem[0].x.AdultGuest[0].State': 'WA' };
  dispatch(overwriteFormValues(guestInfoForm, home));
  const coverage = () => read(cart.travelInsuranceQuery).insuranceCriteria;
  const Traveler = { Address: { State: 'WA', CountryCode: 'US' } };
  expect(coverage()).toMatchObject({
    Coverage: { Order: { OrderItems: { OrderItem: [{}, {}] }, Total: 1485.95 } },
    Traveler,
  });
  await dispatch(getInsuranceOfferForQuery(read(cart.travelInsuranceQuery)));
  expect([insuranceOfferTotalSelector, insuranceOfferPricePerPersonSelector].map(read)).toEqual([118.88, 59.44]);

  dispatch(toggleFeatures({ [FEATURES.DISABLE_TRIP_INS_FULL_CART_QUERY]: true }));
  expect(coverage()).toEqual({ Coverage: { Amount: 1485.95 }, Traveler });
});

const error = (code: string | undefined, defaultMessage: string): ErrorRecord => ({
  code,
  messageDef: { defaultMessage },
});

test.each<[string, ErrorRecord[], texts: string[], title: string]>([
  ['each text once', [error('500', 'A'), error('500', 'B'), error(undefined, 'A')], ['A', 'B'], cart.ERROR_TITLE],
  ['not what others say better', [error('101', 'A'), error('500', 'A'), error('103', 'B')], ['A'], cart.ERROR_TITLE],
  ['a changed price', [error('204', 'A')], ['A'], cart.PRICE_CHANGE_TITLE],
  ['a price error in our own words', [error('204-overridden', 'A')], ['A'], cart.ERROR_TITLE],
])('errors of the cart are told: %s', async (_, errors, texts, title) => {
  const { read } = await holding({ errors });
  expect(read(cart.filteredCartErrors).map(({ messageDef }) => messageDef.defaultMessage)).toEqual(texts);
  expect(read(cart.cartErrorTitle)).toBe(title);
});

test('free cancellation ends on a day that is told in words', async () => {
  const OrderItem = [1, 2, 3, 11, 22].map((date) => ({
    '@ItemId': String(date),
    Cancellation: {
      '@IsFreeCancelable': true,
      '@FreeCancellationCutoff': `2027-03-${String(date).padStart(2, '0')}T18:00:00`,
    },
  }));
  const { read } = await holding({ OrderItems: { OrderItem: [...OrderItem, { '@ItemId': 'fixed' }] } });
  expect(read(cart.freeCancelableItemsDetailSelector).map(({ cutoff }) => cutoff)).toEqual([
    'March 1st',
    'March 2nd',
    'March 3rd',
    'March 11th',
    'March 22nd',
  ]);
});

test.each<[string, string | undefined, string | undefined]>([
  ['Summer + free breakfast ', 'SALE', 'free breakfast'],
  ['A surplus of fun', 'DISCOUNT', 'of fun'],
  ['Summer', 'SALE', undefined],
  ['Summer', 'BONUS', 'Summer'],
  ['Summer NonRefundable', 'INSIDER', 'Insider Pricing (non-refundable)'],
  ['Summer non-refundable', 'INSIDER', 'Summer non-refundable'],
  ['Summer + breakfast', undefined, 'Summer + breakfast'],
])('the promotion "%s" of the type %s is told as "%s"', (text, type, told) => {
  expect([cart.getDealText(text, type, true), cart.getDealText(text, type, false)]).toEqual([told, text]);
});

const typed = (time: string, hours: string, minutes: string, period: string) => ({
  [`OrderItem[0].${time}Hours`]: hours,
  [`OrderItem[0].${time}Minutes`]: minutes,
  [`OrderItem[0].${time}TimePeriod`]: period,
});

test.each<[string, [hours: string, minutes: string, period: string], faults: string[], text: string]>([
  ['in time', ['7', '59', 'am'], [], ''],
  ['too late', ['8', '0', 'am'], [], 'Limo departure time must be before flight departure time'],
  ['half filled in', ['', '30', ''], ['Hours', 'TimePeriod'], 'Please select hours and am/pm.'],
  ['not filled in', ['', '', ''], ['Hours', 'Minutes', 'TimePeriod'], 'Please select hours, minutes, and am/pm.'],
])('a limousine to the airport: %s', async (_, time, faults, text) => {
  const { dispatch, getState } = await openCheckout([{ sku: 8011, qty: 2, start: '2027-03-06T12:30:00' }]);
  dispatch(
    overwriteFormValues(guestInfoForm, {
      'OrderItem[0].DepartureFlightDate': '2027-03-09',
      ...typed('ArrivalFlight', '12', '30', 'pm'),
      ...typed('DepartureFlight', '8', '0', 'am'),
      ...typed('DepartureLimo', ...time),
    }),
  );
  for (const field of faults)
    dispatch(setFormFieldError(guestInfoForm, `OrderItem[0].DepartureLimo${field}`, 'Required'));
  const state = getState();
  const itemId = cart.cartItemsSelector(state)[0]?.['@ItemId'];
  expect(cart.getFlightDepartureTimeErrorText({ state, cartIndex: 0, itemId })).toBe('');
  expect(cart.getLimoDepartureTimeErrorText({ state, cartIndex: 0 })).toBe(text);
  expect(cart.getFlightArrivalInfo(state, 0)).toEqual({
    startingHours: 12,
    startingMinutes: '30',
    startingPeriod: 'pm',
  });
});

test('payments are told without the numbers of cards', () => {
  const told = confirmation.paymentInfoSummary([
    {
      CreditCard: {
        Type: 'Visa',
        CCNumber: '1111',
        ChargeAmount: 34.95,
        BillingInfo: { FirstName: 'Ann', LastName: 'Okafor' },
      },
      PaymentDate: '2027-03-05T10:00:00',
    },
    { GiftCard: { GiftCardNumber: '6000000000000050', ChargeAmount: 50 } },
    { GooglePayNonce: { ChargeAmount: 5 } },
    {},
  ]);
  expect(told).toMatchObject([
    { dateTime: 'Friday, March 5, 2027 10:00 AM', name: 'Ann Okafor', paymentMethod: 'Visa: Card ending in 1111' },
    { paymentMethod: 'Gift Card: XXXX-XXXX-XXXX-0050', amountCharged: 50 },
    { paymentMethod: 'Google Pay' },
    { paymentMethod: undefined, amountCharged: undefined },
  ]);
});
