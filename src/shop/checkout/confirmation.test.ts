import type { OrderItem } from '@/api/types/orderItems';
import { overwriteFormValues, updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import {
  airItemFromPackage,
  flightPassengers,
  limoInfo,
} from '@/experiments/snippets/extras/checkout/confirmationTravel.selectors';
import { guestInfoFormCartItemKey } from '@/shop/account/travelers.selectors';
import { applyGiftCard, applyPromoCode } from '@/shop/cart/cart.payments';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { data } from '@/shop/catalog/ancillaryData/ancillaryData.selectors';
import { card, namesFor, openCheckout } from '@/testing/openCheckout';
import { hotelKeyValues, hotelRoomDetails, ticketInfo, tourKeyValues } from './bookedItem.selectors';
import { catalogDetails, catalogProduct } from './bookedProduct.selectors';
import { bookCart } from './cart.booking';
import { orderInfo, orderItems, promoCode } from './confirmation.selectors';
import { getItinerary, shouldShowItinerary } from './itinerary.selectors';
import { promoName } from './promotion.selectors';

test('everything that the seller has is bought at once and told on the confirmation', async () => {
  const { dispatch, read } = await openCheckout(
    [
      { sku: 1011, qty: 2, start: '2027-03-06T19:30:00' },
      { sku: 1021, qty: 1, start: '2027-03-06T20:00:00' },
      { sku: 3011, qty: 2, start: '2027-03-07T07:00:00' },
      { sku: 4011, qty: 1, start: '2027-03-07T14:00:00' },
      {
        sku: 2011,
        qty: 2,
        start: '2027-03-06T00:00:00',
        end: '2027-03-09T00:00:00',
        rooms: [
          { adults: 2, childAges: [4] },
          { adults: 1, childAges: [] },
        ],
      },
      { sku: 7011, qty: 2, start: '2027-03-06T00:00:00' },
      { sku: 8012, qty: 2, start: '2027-03-06T12:00:00' },
      { sku: 8311, qty: 1, start: '2027-03-06T00:00:00' },
    ],
    card,
  );
  await dispatch(applyPromoCode('BIG'));
  dispatch(updateFormFieldValue(billingForm, 'giftCard', '6000000000000050'));
  await dispatch(applyGiftCard('giftCard'));
  const due = read(balanceDue);
  const items = read(cartItemsSelector);
  const keyOf = (skuId: number) => guestInfoFormCartItemKey(items.findIndex((item) => item['@SkuId'] === skuId));
  const limousine = {
    ArrivalFlightHours: '12',
    ArrivalFlightMinutes: '5',
    ArrivalFlightTimePeriod: 'pm',
    ArrivalAirline: 'Quillwing',
    ArrivalFlightNumber: '77',
    PickUpLocation: 'Ardenza International',
    DropOffLocation: 'Grand Avenue',
  };
  dispatch(
    overwriteFormValues(guestInfoForm, {
      ...namesFor(items),
      [`${keyOf(3011)}.PickupLocation`]: 'The Solana - 6:15 AM',
      ...Object.fromEntries(Object.entries(limousine).map(([field, value]) => [`${keyOf(8012)}.${field}`, value])),
    }),
  );
  await dispatch(bookCart({ confUrl: () => ({ type: 'CONFIRMED' }) }));

  expect([due, read(orderInfo).Total, read(promoCode)?.['@Code']]).toEqual([4007.4, 4057.4, 'BIG']);
  const booked = read(orderItems);
  expect(shouldShowItinerary(booked)).toBe(true);
  expect(
    getItinerary(
      booked,
      read((state) => data(state, 'Airports')),
    ),
  ).toEqual([
    [
      'Saturday, March 6, 2027',
      [
        'Fly to Ardenza',
        'Check-in to Quiet Fox',
        'Check-in to Quiet Fox',
        'Enjoy Long black car',
        'Go to Paper Comet Show',
        'Go to Second Helping Show',
      ],
    ],
    ['Sunday, March 7, 2027', ['Take River Gorge by Air Tour', 'Enjoy Cloud Wheel']],
    ['Tuesday, March 9, 2027', ['Check-out of Quiet Fox', 'Check-out of Quiet Fox', 'Fly back to Seattle']],
  ]);

  const bySku = (skuId: number): OrderItem => booked.find((item) => item['@SkuId'] === skuId) ?? {};
  expect([1011, 1021, 4011, 8012, 8311].map((skuId) => ticketInfo(bySku(skuId)).ticketHolder)).toEqual([
    'Guest 30 Okafor',
    'Guest 40 Okafor',
    'Guest 60 Okafor',
    'Guest 20 Okafor',
    'Guest 10 Okafor',
  ]);
  expect(tourKeyValues(bySku(3011))).toMatchObject({
    passengerNames: 'Guest 50 Okafor, Guest 51 Okafor',
    pickupTime: '6:15 AM',
    ticketTotal: 938,
  });
  expect(hotelKeyValues(bySku(2011))).toMatchObject({
    promotionName: '$25 credit',
    numberOfNights: 3,
    taxesAndFees: 119.4,
    resortFees: 237,
  });
  expect(hotelRoomDetails(bySku(2011)).slice(0, 6)).toEqual([
    ['Room #1:'],
    ['Check-in name', 'Guest 010 Okafor'],
    ['Confirmation number', 'A00001-5-R1'],
    ['Guests', '2 adults, 1 children'],
    ['Special requests', 'No preference, One king bed'],
    ['Room #2:'],
  ]);
  const passengers = flightPassengers(airItemFromPackage(bySku(7011)));
  expect(passengers.map(({ name }) => name)).toEqual(['Guest 10 Okafor', 'Guest 11 Okafor']);
  expect(limoInfo(bySku(8012))).toMatchObject({
    numberOfPassengers: 2,
    pickupInformation: {
      'Pick up date': 'Saturday, March 6, 2027',
      'Pick up time': '12:05 PM',
      'Drop off location': 'Grand Avenue',
      'Arrival flight number': '77',
      'Arrival flight time': '12:05 PM',
    },
  });
  const attraction = catalogDetails(
    catalogProduct(
      read((state) => state.catalog.products),
      bySku(4011),
    ),
    bySku(4011),
  );
  expect(attraction).toMatchObject({ hoursOfOperation: '9:00 AM to 9:00 PM', imageAlt: 'Cloud Wheel' });
});

const promoted = (Name: string, Type: string, more: OrderItem = {}): OrderItem => ({
  '@ProductTypeCode': 'HOTEL',
  CrossOutPricing: { Price: 200 },
  Promotions: { Promotion: [{}, { Name, Type }] },
  ...more,
});

test.each<[string, OrderItem]>([
  ['$25 credit', promoted('Summer PLUS $25 credit ', 'SALE')],
  ['Sale', promoted('Summer', 'DISCOUNT')],
  ['Special Non-Refundable Rate', promoted('NonRefundable + breakfast', 'SALE')],
  ['Insider Pricing (non-refundable)', promoted('Members nonrefundable', 'INSIDER')],
  ['Members + breakfast', promoted('Members + breakfast', 'INSIDER')],
  ['breakfast', promoted('Summer + breakfast', 'BONUS')],
  ['Summer + breakfast', promoted('Summer + breakfast', 'SALE', { CrossOutPricing: { Price: 0 } })],
  ['Summer + breakfast', promoted('Summer + breakfast', 'SALE', { '@ProductTypeCode': 'SHOW' })],
  ['', {}],
])('a promotion is told as "%s"', (name, item) => {
  expect(promoName(item)).toBe(name);
});
