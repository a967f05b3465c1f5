import type { Guest } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order } from '@/api/types/orders';
import { type FormValues, makeForms, STATUS } from '@/core/forms/forms.constants';
import type { AccountState } from '@/shop/account/myAccount.types';
import { addGuestValues, bookOrder, createValidLimoOrderItem, loadOrder, validateOrder } from './cart.orderBuilder';
import { cartReducer } from './cart.reducer';
import type { CartState } from './cart.types';

const { controls } = sandbox;

const formOf = (values: FormValues) =>
  makeForms((id) => ({ values, errors: {}, errorsSeen: {}, meta: { status: STATUS.COMMITTED, id } })).guestInfo;

const cartOf = (order: Partial<CartState>): CartState => ({ ...cartReducer(undefined, { type: 'INIT' }), ...order });

/** First names by the key under which the form holds a traveler. */
const typed = (names: Readonly<Record<string, string>>): FormValues =>
  Object.fromEntries(
    Object.entries(names).flatMap(([key, name]) => [
      [`${key}.FirstName`, name],
      [`${key}.LastName`, 'Okafor'],
    ]),
  );

const namesIn = (guests: readonly Guest[] = []) => guests.map(({ FirstName }) => FirstName ?? '-').join(' ');

const travelers = ({ BookingDetails: details, Components }: OrderItem): string =>
  Components?.OrderItem?.map(travelers).join(' / ') ??
  details?.Rooms?.Room?.map(({ Guests }) => namesIn(Guests?.AdultGuest)).join(' | ') ??
  namesIn(details?.Guests?.AdultGuest);

test('every name goes to the ticket for which it was typed', async () => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
  const rooms = [
    { adults: 2, childAges: [] },
    { adults: 1, childAges: [7] },
  ];
  const { cartId } = controls.fillCart({
    items: [
      { sku: 8311, qty: 1, start: '2027-03-06T12:00:00' },
      { sku: 8111, qty: 1, start: '2027-03-09T12:00:00' },
      { sku: 2011, qty: 2, start: '2027-03-08T00:00:00', end: '2027-03-10T00:00:00', rooms },
      { sku: 3021, qty: 2, start: '2027-03-07T11:00:00' },
      { sku: 7011, qty: 2, start: '2027-03-06T00:00:00' },
    ],
  });
  const cart = cartOf(await loadOrder(cartId));
  const before = structuredClone(cart);
  const values = {
    ...typed({
      'OrderItem[0].x.AdultGuest[0]': 'Ann',
      'OrderItem[0].x.AdultGuest[1]': 'Bo',
      // The tour asks for the second guest's name only.
      'OrderItem[1].x.AdultGuest[0]': 'Cleo',
      'OrderItem[2].1.AdultGuest[0]': 'Dan',
      'OrderItem[2].2.AdultGuest[0]': 'Eve',
    }),
    'OrderItem[0].x.AdultGuest[0].Country': 'US',
    'OrderItem[0].x.AdultGuest[0].State': 'WA',
    'OrderItem[1].Phone': '555-0100',
    'OrderItem[1].PickupLocation': 'The Arch - 10:45 AM',
    'OrderItem[2].2.option.bedType': 'bedType: Two queens',
  };
  const order = await validateOrder(formOf(values), formOf({ travelerCity: 'Seattle' }), undefined, cart);

  const sent = controls.requests('requestOrderValidation')[0]?.body;
  const { Order: { OrderItems } = {} }: { Order?: Order } = Object(Object.values(Object(sent))[0]);
  const [trip, tour, hotel, shuttle, insurance] = OrderItems?.OrderItem ?? [];
  expect([trip, tour, hotel, shuttle, insurance].map((item) => item && travelers(item))).toEqual([
    'Ann Bo / Ann Bo',
    '- Cleo',
    'Dan - | Eve',
    'Ann',
    'Ann',
  ]);
  expect(tour?.BookingDetails).toMatchObject({
    MobilePhoneNumber: '555-0100',
    PickupLocation: { Value: 'The Arch - 10:45 AM' },
  });
  const beds = hotel?.BookingDetails?.Rooms?.Room?.map(({ Options }) => Options?.Option?.at(-1)?.Value);
  expect(beds).toEqual(['bedType: One king', 'bedType: Two queens']);
  expect(trip?.Components?.OrderItem?.[0]?.BookingDetails?.Guests?.AdultGuest?.[0]?.Address).toEqual({
    State: 'WA',
    CountryCode: 'US',
  });
  expect(insurance?.BookingDetails?.Guests?.AdultGuest?.[0]?.Address).toEqual({ City: 'Seattle', CountryCode: 'US' });
  expect(order.Total).toBe(cart.Total);
  expect(cart).toEqual(before);
});

test.each<[string, FormValues, Guest, Parameters<typeof addGuestValues>[6], object]>([
  [
    'a full name is split',
    { FullName: 'Ann van der Berg' },
    { FirstName: '', LastName: '' },
    {},
    {
      FirstName: 'Ann',
      LastName: 'van der Berg',
    },
  ],
  [
    'names that are typed apart count',
    { FirstName: 'Ann ', FullName: 'Bo Li' },
    { FirstName: '', LastName: '' },
    {},
    {
      FirstName: 'Ann',
    },
  ],
  [
    'a passenger has a birthday and memberships, the age last',
    {
      DateOfBirthYear: '1980',
      DateOfBirthMonth: '7',
      DateOfBirthDay: '4',
      'Membership.HN.MembershipId': '77',
      'SpecialServiceRequest.Code': 'WCHR',
      RedressNumber: '9',
    },
    { Age: 46, '@DateOfBirthRequired': true },
    { arePackageAirGuests: true, airlineCodes: ['QX', 'HN'] },
    {
      '@DateOfBirthRequired': true,
      DateOfBirth: '1980-7-4',
      Address: { CountryCode: '' },
      SpecialServiceRequest: { Code: 'WCHR' },
      Membership: [{ Type: 'FFN', ProgramId: 'HN', MembershipId: '77' }],
      RedressControlNumber: '9',
      Age: 46,
    },
  ],
])('a traveler: %s', (_, fields, guest, options, expected) => {
  const values = Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [`OrderItem[0].x.AdultGuest[0].${name}`, value]),
  );
  addGuestValues(formOf(values), formOf({}), 0, undefined, [guest], true, options);
  expect(JSON.stringify(guest)).toBe(JSON.stringify(expected));
});

const limoValues = (values: object) =>
  formOf(Object.fromEntries(Object.entries(values).map(([name, value]) => [`OrderItem[2].${name}`, value])));

const arrivalAt = (hours: string, minutes: string, period: string) => ({
  ArrivalFlightHours: hours,
  ArrivalFlightMinutes: minutes,
  ArrivalFlightTimePeriod: period,
});

test.each([
  ['12', '5', 'am', '00:05:00'],
  ['3', '30', 'pm', '15:30:00'],
  ['12', '45', 'pm', '12:45:00'],
])('a limousine waits for the flight of %s:%s %s, on the clock of the city', (hours, minutes, period, time) => {
  const oi: OrderItem = {
    ServiceType: 'AIRPORT_TRANSFER_ROUNDTRIP',
    BookingDetails: { Guests: {}, MobilePhoneNumber: 'dropped', Itinerary: { PickupDate: '2027-03-06T10:00:00' } },
  };
  const guestInfoForm = limoValues({
    ...arrivalAt(hours, minutes, period),
    DepartureFlightDate: '3/9/2027',
    DepartureLimoHours: '9',
    DepartureLimoMinutes: '15',
    DepartureLimoTimePeriod: 'am',
    DepartureFlightHours: '1',
    DepartureFlightMinutes: '0',
    DepartureFlightTimePeriod: 'pm',
    AdditionalNotes: 'Two dogs',
  });
  createValidLimoOrderItem({ oi, oiIdx: 2, guestInfoForm });
  expect(oi.BookingDetails).toMatchObject({
    Itinerary: { PickupDate: `2027-03-06T${time}`, FlightInfo: { Time: `${time}.000` } },
    ReturnItinerary: { PickupDate: '2027-03-09T09:15:00', FlightInfo: { Time: '13:00:00.000' } },
    Notes: 'Two dogs',
  });
  expect(oi.BookingDetails).not.toHaveProperty('MobilePhoneNumber');
});

const account: AccountState = {
  status: 'logged_in',
  signInId: 0,
  accessToken: 'token',
  memberDealsSignup: {},
  lowestPriceSeen: {},
  orders: {},
  password: {},
};
const card = { ccNumber: '4111 1111-1111 1111', ccExpMo: '0', ccExpYear: '2031', ccCvv: '123' };
const payer = { FirstName: 'Ann', LastName: 'Okafor' };
const stored = { ...card, selectedStoredPaymentOption: '7' };
const cardPayment = { CCNumber: '4111111111111111', ExpirationMonth: 1, ExpirationYear: '2031', CVN: '123' };
const giftCard = { GiftCard: { GiftCardNumber: '6000000000000050', ChargeAmount: 7 } };
const GiftCards = { '6000000000000050': { Balance: 43, Applied: 7 }, '6000000000000025': { Balance: 25, Applied: 0 } };

test.each<[string, FormValues, Partial<CartState>, Partial<AccountState>, object[]]>([
  ['by card', card, {}, {}, [{ CreditCard: { ...cardPayment, ChargeAmount: 19.5 } }]],
  [
    'by a new card of a shopper who has stored others',
    { ...stored, selectedStoredPaymentOption: '0' },
    {},
    {},
    [{ CreditCard: cardPayment }],
  ],
  ['by a stored card', stored, {}, {}, [{ CreditCard: { StoredPaymentId: '7' } }]],
  [
    'by card after the sign-in has run out',
    stored,
    {},
    { accessTokenExpiration: '2020-01-01T00:00:00' },
    [{ CreditCard: cardPayment }],
  ],
  [
    'by wallet, with a gift card',
    {},
    { BalanceDue: 12.5, GiftCards, paymentType: 'GOOGLE_PAY' },
    {},
    [{ GooglePayNonce: { Nonce: 'n', ChargeAmount: 12.5 } }, giftCard],
  ],
  ['by gift card alone', card, { BalanceDue: 0, GiftCards }, {}, [giftCard]],
])('an order is paid %s', async (_, values, held, signIn, Payment) => {
  const { cartId } = controls.fillCart({ items: [{ sku: 8211, qty: 1, start: '2027-03-06T00:00:00' }] });
  const cart = cartOf({ ...(await loadOrder(cartId)), BalanceDue: 19.5, ...held });
  const form = formOf({ ...values, ccFullName: '  Ann  Okafor', email: 'ann@example.com' });
  await bookOrder(form, cart, { ...account, ...signIn }, { nonce: 'n' }).catch(() => undefined);

  const { BookingRequest: sent } = Object(controls.requests('requestBooking')[0]?.body);
  expect(sent).toMatchObject({ BillingInfo: { ...payer, Email: 'ann@example.com' }, Payments: { Payment } });
  expect(sent.Payments.Payment).toHaveLength(Payment.length);
  const paidWithAccount = signIn.accessTokenExpiration ? undefined : { '@IdentityToken': 'token' };
  expect(sent.UserProfileInfo?.Identity).toEqual(paidWithAccount);
});
