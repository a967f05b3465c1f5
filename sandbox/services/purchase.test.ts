/*
 * Plays purchases through the HTTP interface, from quantity and seats to cart, validation and
 * booking, together with the refusals on the way. The helpers build the request bodies and unwrap
 * the answers, and withGuests turns a created order into one that can be validated and booked.
 * Item ids spell out sku, start, quantity and owner, so a test varies a line by writing another
 * id. Expected numbers such as `A00001` need a state in which no cart is booked when the test
 * begins.
 */
import { at, isRecord, type Json, type JsonRecord, list, textAt } from '../json';

const { origin, controls } = sandbox;

// The clock is frozen so that cutoffs and seat locks do not move during a test; the one that needs
// time to pass sets it again.
beforeEach(() => {
  // A Friday.
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

/**
 * The default session below begins with `3f9a`, the ending of most item ids; the tests that need a
 * second shopper pass `beef` and use ids with that ending.
 */
const tags = (session: string) => ({ ClientInfo: { Tags: { Tag: [{ Key: 'session_id', Value: session }] } } });

/**
 * `body` has a single root, whose content is sent together with the session tag. The result is the
 * content of the answer's root, so tests compare without its name.
 */
const call = async (path: string, body: JsonRecord, session = '3f9a-77'): Promise<Json> => {
  const [root = '', content] = Object.entries(body)[0] ?? [];
  const response = await fetch(`${origin}/ws.example.com/site/services/rs/api/platform/v1/${path}`, {
    method: 'POST',
    body: JSON.stringify({ [root]: { ...tags(session), ...(content as JsonRecord) } }),
  });
  return Object.values<Json>(await response.json())[0];
};

const load = async (cartId: Json): Promise<Json> => {
  // The id is sent in lower case although carts are stored in upper case, so every load also
  // checks that case does not matter.
  const response = await fetch(`${origin}/ws.example.com/v1/requestOrder?CartId=${String(cartId).toLowerCase()}`);
  return (await response.json()).GetOrderResponse;
};

/**
 * Only ids are sent, no quantities. `rest` adds members beside the items, such as a cart id or
 * promo codes.
 */
const create = (items: readonly string[], rest: JsonRecord = {}, session?: string) =>
  call(
    'requestCreateOrder',
    { CreateOrderRequest: { ...rest, OrderItems: { OrderItem: items.map((id) => ({ '@ItemId': id })) } } },
    session,
  );

/**
 * With seat ids the request chooses exactly those seats; without them it asks for the best
 * available.
 */
const assign = (itemId: string, seats?: readonly number[], session?: string) =>
  call(
    'requestSeatAssignment',
    {
      SeatAssignmentRequest: {
        AssignmentStrategy: [
          seats ? { Selection: { ItemId: itemId, SeatIds: { SeatId: seats } } } : { BestAvailable: { ItemId: itemId } },
        ],
      },
    },
    session,
  );

/** Seat names such as "A4" of one of the three lists of a seat response. */
const seatsIn = (response: Json, place: 'AssignedSeats.AssignedSeat' | 'AvailableSeats.AvailableSeat') =>
  list(at(response, `SeatingInfo.Seats.${place}`)).map((seat) => `${at(seat, 'RowCode')}${at(seat, 'SeatCode')}`);

/** What a guest is asked: "@FirstNameRequired" becomes a `FirstName`. */
const filledGuest = (guest: Json): JsonRecord =>
  Object.fromEntries(
    Object.entries(guest as JsonRecord).flatMap(([name, asked]) =>
      asked ? [[name.replace(/^@|Required$/g, ''), name === '@WeightRequired' ? '62' : 'Ann']] : [],
    ),
  );

/** The order with all its guests filled in, wherever they stand. */
const withGuests = (value: Json): JsonRecord => {
  // `name` is the member under which a value stands. It is handed down so that the entries of an
  // `AdultGuest` array are recognised at any depth; everything else is copied as it is.
  const filled = (held: Json, name?: string): Json => {
    if (Array.isArray(held)) return held.map((entry) => (name === 'AdultGuest' ? filledGuest(entry) : filled(entry)));
    if (!isRecord(held)) return held;
    return Object.fromEntries(Object.entries(held).map(([member, content]) => [member, filled(content, member)]));
  };
  return filled(value) as JsonRecord;
};

const BillingInfo = { FirstName: 'Ann', LastName: 'Okafor', Email: 'ann@example.com' };
const card = { CCNumber: '4111111111111111', CVN: '123', ExpirationMonth: '4', ExpirationYear: '2031' };

const payBy = (payment: JsonRecord) => ({ BillingInfo, Payments: { Payment: [payment] } });
/**
 * `more` is spread last, so a test can replace the card number or blank the code.
 */
const pay = (ChargeAmount: Json, more: JsonRecord = {}) => payBy({ CreditCard: { ...card, ChargeAmount, ...more } });

test('a seated purchase, from two tickets to the sold seats', async () => {
  const one = '1011.202703051930.1.3f9a';
  const two = '1011.202703051930.2.3f9a';
  // The id asks for one ticket and the request for two; the answer has the id rewritten to
  // quantity 2 and a price of 2 × 89 = 178.
  const quantity = await call('updateItemQuantity', { UpdateItemQuantityRequest: { ItemId: one, Quantity: 2 } });
  expect(quantity).toMatchObject({
    OrderItem: { '@ItemId': two, '@EquivalencyKey': 'K1011202703051930', Price: 178, Availability: [{ Quantity: 2 }] },
  });

  const free = await call('requestSeatAvailability', {
    SeatAvailabilityRequest: { Criteria: { OrderItemInfo: [{ ItemId: one }] } },
  });
  const seats = list(at(free, 'SeatingInfo.Seats.AvailableSeats.AvailableSeat'));
  // Ids of seats are not known beforehand, so C4 and C5 are looked up by row and seat code.
  const wanted = seats.filter((seat) => at(seat, 'RowCode') === 'C' && ['4', '5'].includes(textAt(seat, 'SeatCode')));
  const seated = await assign(
    two,
    wanted.map((seat) => Number(at(seat, 'SeatId'))),
  );
  expect(seatsIn(seated, 'AssignedSeats.AssignedSeat')).toEqual(['C4', 'C5']);
  // The two seats just assigned have left the list of free ones, even for the shopper who holds
  // them.
  expect(seatsIn(seated, 'AvailableSeats.AvailableSeat')).toHaveLength(seats.length - 2);

  const { Order } = (await create([two])) as JsonRecord;
  // Each ticket comes to 100.5, so two make 201; the 2.95 is added once for the order, which gives
  // 203.95.
  expect(Order).toMatchObject({
    Total: 2 * (89 + 8 + 3.5) + 2.95,
    OrderItems: { OrderItem: [{ BookingDetails: { SeatAssignments: { EventSeat: [{ '@SeatCode': '4' }, {}] } } }] },
  });

  // Relocking renews the id with the ending `~1`. The order validated below still names the id
  // without it, which has to count as the same line.
  const relocked = await call('requestSeatRelock', {
    SeatRelockRequest: { RelockStrategy: { RelockAll: { ItemId: two } } },
  });
  expect(relocked).toMatchObject({
    SeatingInfo: [{ ItemId: `${two}~1`, Seats: { AssignedSeats: { AssignedSeat: [{ RelockCount: 1 }, {}] } } }],
  });

  const validated = await call('requestOrderValidation', { ValidateOrderRequest: { Order: withGuests(Order) } });
  const filled = at(validated, 'Order');
  expect(at(filled, 'OrderItems.OrderItem.BookingDetails.Guests.AdultGuest.FirstName')).toBe('Ann');

  // Books with the order that validation returned, so this also proves that the filled-in names
  // survive that step.
  const booked = await call('requestBooking', { BookingRequest: { Order: filled, ...pay(at(filled, 'Total')) } });
  expect(booked).toMatchObject({
    Order: { '@ConfirmationNumber': 'A00001', OrderItems: { OrderItem: [{ '@ConfirmationNumber': 'A00001-1' }] } },
    Payments: { Payment: [{ CreditCard: { Type: 'Visa', CCNumber: '4111111111111111' } }] },
  });
  // Another shopper now misses three seats: the two that were sold and the one assigned by this
  // very call.
  const later = await assign('1011.202703051930.1.beef', undefined, 'beef');
  expect(seatsIn(later, 'AvailableSeats.AvailableSeat')).toHaveLength(seats.length - 3);
  // A booked cart can no longer be loaded.
  expect(await load(at(Order, '@CartId'))).toMatchObject({ Errors: { Error: [{ '@Code': '303' }] } });
});

test('a third of the house is sold before, another third each evening, and the stock says so', async () => {
  const evening = async (day: string) => {
    const ItemId = `1015.${day}1930.1.3f9a`;
    const seats = await call('requestSeatAvailability', {
      SeatAvailabilityRequest: { Criteria: { OrderItemInfo: [{ ItemId }] } },
    });
    const row = await call('updateItemQuantity', { UpdateItemQuantityRequest: { ItemId, Quantity: 1 } });
    const free = seatsIn(seats, 'AvailableSeats.AvailableSeat');
    // Stock and seat map are asked separately and must agree on the number of free seats.
    expect(at(row, 'OrderItem.Availability.QuantityAvailable')).toBe(free.length);
    // Of 131 seats between 73 and 98 have to be free, which leaves room for an uneven spread
    // around 65 percent.
    expect(Math.abs(free.length / 131 - 0.65)).toBeLessThan(0.1);
    // Nobody can sit in two rows: the longest has 17 seats.
    expect(Number(at(row, 'OrderItem.Availability.AssignedSeatsAvailable'))).toBeLessThanOrEqual(17);
    return free;
  };
  // Compares the seats themselves and not their number, so two evenings with equally many free
  // seats still differ.
  expect(await evening('20270305')).not.toEqual(await evening('20270306'));
});

/**
 * An order of this one ticket comes to 52.95, the amount that the payments in the following tests
 * have to add up to.
 */
const ticket = '1041.202705012100.1.3f9a';

// Every row has its own reason to fail. The last two need no bad card: no payment sums to 0
// instead of 52.95, and an unknown identity token is refused before payments are looked at.
test.each([
  ['a declined card', pay(52.95, { CCNumber: '4000000000000002' }), '020'],
  ['a card without its code', pay(52.95, { CVN: '' }), '500'],
  ['a payment sheet that gave nothing', payBy({ GooglePayNonce: { ChargeAmount: 52.95 } }), '500'],
  ['a payment that is not the total', pay(50), '100'],
  ['no payment at all', { BillingInfo }, '100'],
  ['an expired sign-in', { ...pay(52.95), UserProfileInfo: { Identity: { '@IdentityToken': 'long-gone' } } }, '500'],
])('%s refuses the booking, after which it can still be booked', async (_, payment, code) => {
  const Order = withGuests(at(await create([ticket]), 'Order'));
  const refused = await call('requestBooking', { BookingRequest: { Order, ...payment } });
  expect(refused).toEqual({ Errors: { Error: [{ '@Code': code, $: expect.any(String) }] } });
  // The same order is sent again with a good payment, which works only if the refused attempt
  // neither booked the cart nor sold the ticket.
  expect(await call('requestBooking', { BookingRequest: { Order, ...pay(52.95) } })).not.toHaveProperty('Errors');
});

test('a wallet pays without a name, once for each token that it was opened with', async () => {
  const { PaymentTokenResponse } = await (await fetch(`${origin}/ws.example.com/v1/requestPaymentToken`)).json();
  const bookWith = async (Nonce: string) => {
    const Order = withGuests(at(await create([ticket]), 'Order'));
    const Payment = [{ GooglePayNonce: { Nonce, ChargeAmount: 52.95 } }];
    const BookingRequest = { Order, BillingInfo: { Email: 'ann@example.com' }, Payments: { Payment } };
    return at(await call('requestBooking', { BookingRequest }), 'Errors.Error.@Code');
  };
  // The nonce ends in a hyphen and the token, which is how takePayments finds the token it belongs
  // to.
  const nonce = `GooglePayCard-${PaymentTokenResponse.Token}`;
  // The awaits run in order, each with a new cart: an invented nonce is declined, the real one
  // pays, and its repetition is declined because the token is used up.
  expect([await bookWith('made up'), await bookWith(nonce), await bookWith(nonce)]).toEqual(['020', undefined, '020']);
});

test('a gift card and a card pay together, and the order stands in the account', async () => {
  // Puts a token straight into the state, so that the test needs no sign-in through the profile
  // service.
  controls.change(['tokens', 'ann'], { email: 'ann@example.com', expires: Date.parse('2028-01-01') });
  const Order = withGuests(at(await create([ticket]), 'Order'));
  // 12.95 and 40 make the total of 52.95. The stored card is named by its id alone.
  const Payment = [
    { CreditCard: { StoredPaymentId: '8', ChargeAmount: 12.95 } },
    { GiftCard: { GiftCardNumber: '6000000000000050', ChargeAmount: 40 } },
  ];
  const UserProfileInfo = { Identity: { '@IdentityToken': 'ann' } };
  const booked = await call('requestBooking', {
    BookingRequest: { Order, BillingInfo, Payments: { Payment }, UserProfileInfo },
  });
  // The number comes from the card stored in the account, as none was sent.
  expect(at(booked, 'Payments.Payment.CreditCard.CCNumber')).toBe('5555555555554444');
  // The card held 50, and 40 were charged.
  expect(controls.read(['giftCards', '6000000000000050'])).toBe(10);
  expect(controls.read(['accounts', 'ann@example.com', 'orders', 0])).toBe('A00001');
});

test('a gift card that is named twice pays no more than it holds', async () => {
  const Order = withGuests(at(await create([ticket]), 'Order'));
  // 30 and 22.95 add up to the total, so only the balance can refuse: after the first payment 20
  // is left, which is less than 22.95.
  const Payment = [30, 22.95].map((ChargeAmount) => ({
    GiftCard: { GiftCardNumber: '6000000000000050', ChargeAmount },
  }));
  const refused = await call('requestBooking', { BookingRequest: { Order, BillingInfo, Payments: { Payment } } });
  expect(at(refused, 'Errors.Error.@Code')).toBe('020');
  // The first 30 must not be missing either, as a failed payment takes back those before it.
  expect(controls.read(['giftCards', '6000000000000050'])).toBe(50);
});

// The totals start from 52.95: less 10 it is 42.95, less 22.5 it is 30.45. The code in lower case
// must work too, and one that does not qualify leaves the total alone.
test.each([
  ['save', { '@Value': -10 }, 42.95],
  ['HALF', { '@Value': -22.5 }, 30.45],
  ['BIG', { '@Value': 0, PromoCode: [{ IsQualified: false }] }, 52.95],
])('promo code %s', async (code, PromoCodes, Total) => {
  const response = await create([ticket], { PromoCodes: { PromoCode: [{ '@Code': code }] } });
  expect(response).toMatchObject({ Order: { PromoCodes, Total } });
});

test.each([
  ['an expired promo code', ticket, { PromoCodes: { PromoCode: [{ '@Code': 'OLD' }] } }, '601'],
  ['an unknown promo code', ticket, { PromoCodes: { PromoCode: [{ '@Code': 'NONE' }] } }, '602'],
  ['an unknown item', '9.202703051930.1.3f9a', {}, '500'],
])('%s refuses the cart and leaves it as it was', async (_, item, rest, code) => {
  const id = at(await create([ticket]), 'Order.@CartId');
  // The request names the existing cart, so a handler that stored before checking would overwrite
  // it. The load below finds the first ticket still in place.
  expect(at(await create([item], { '@CartId': id, ...rest }), 'Errors.Error.@Code')).toBe(code);
  expect(at(await load(id), 'Order.OrderItems.OrderItem.@ItemId')).toBe(ticket);
});

test.each([
  ['more than there are', '1021.202703052000.16.3f9a', '500'],
  ['a product that is refused', '1081.202703052130.1.3f9a', '301'],
  ['a show that has begun', '1021.202703042000.1.3f9a', '301'],
  ['less than is sold together', '1033.202703061800.3.3f9a', '500'],
])('%s refuses the line, whose record names the product', async (_, item, code) => {
  // The bad line stands between two good ones, which shows that the error lands on the right line
  // and the others stay without.
  const refused = await create([ticket, item, '1011.202703051930.2.3f9a']);
  expect(refused).toMatchObject({ Errors: {}, Order: { OrderItems: { OrderItem: [{}, { '@ItemId': item }, {}] } } });
  const lines = list(at(refused, 'Order.OrderItems.OrderItem'));
  expect(lines.map((line) => at(line, 'Errors.Error.@Code'))).toEqual([undefined, code, undefined]);
  expect(controls.read(['carts'])).toEqual({});
  // The third line was a seated one whose seats were claimed during the check. Another shopper
  // getting `A1` proves that they were given back.
  expect(seatsIn(await assign('1011.202703051930.1.beef', undefined, 'beef'), 'AssignedSeats.AssignedSeat')).toEqual([
    'A1',
  ]);
});

test('a price that rises is told once: on the order when it is validated, on the response when it is loaded', async () => {
  const item = '1071.202703051900.1.3f9a';
  const Order = withGuests(at(await create([item]), 'Order'));
  const validation = { ValidateOrderRequest: { Order } };
  // The first validation after creation brings the raise. It is accepted, so the errors stand on
  // the order and the line, and the root has none.
  const dearer = await call('requestOrderValidation', validation);
  expect(dearer).not.toHaveProperty('Errors');
  expect(dearer).toMatchObject({ Order: { Total: 80.45, Errors: {}, OrderItems: { OrderItem: [{ Errors: {} }] } } });
  // Sending the same request again finds the new prices already told.
  expect(at(await call('requestOrderValidation', validation), 'Order')).not.toHaveProperty('Errors');

  // A new cart, because the first has been told already. On loading, the change appears beside the
  // order as code 201.
  const loaded = await load(at(await create([item]), 'Order.@CartId'));
  expect(loaded).toMatchObject({ Order: { Total: 80.45 }, Errors: { Error: [{ '@Code': '201' }] } });
});

test('missing names are insisted on, except when the details are not to be checked', async () => {
  const Order = at(await create([ticket]), 'Order');
  const refused = await call('requestOrderValidation', { ValidateOrderRequest: { Order } });
  expect(at(refused, 'Errors.Error.@Code')).toBe('101');
  // The same order without names passes once the flag is false.
  const unchecked = { ValidateOrderRequest: { '@ValidateItemBookingDetails': false, Order } };
  expect(await call('requestOrderValidation', unchecked)).not.toHaveProperty('Errors');
});

test('a date of birth is asked for, and nobody insists on it', async () => {
  const Order = at(await create(['3011.202703060700.1.3f9a']), 'Order') as JsonRecord;
  const [line] = list(at(Order, 'OrderItems.OrderItem'));
  expect(at(line, 'BookingDetails.Guests.AdultGuest.@DateOfBirthRequired')).toBe(true);
  // The weight and both names are given and the date of birth is left out, so only the latter
  // could cause a refusal.
  const Guests = { AdultGuest: [{ FirstName: 'Ann', LastName: 'Okafor', Weight: '62' }] };
  const filled = { ...Order, OrderItems: { OrderItem: [{ ...(line as JsonRecord), BookingDetails: { Guests } }] } };
  expect(await call('requestOrderValidation', { ValidateOrderRequest: { Order: filled } })).not.toHaveProperty(
    'Errors',
  );
});

test('two lines of the same stay become one, with a price for every room and night', async () => {
  const { Order } = (await create([
    '2011.20270305.20270307.2+7_3.3f9a',
    '2011.20270305.20270307.2.3f9a',
  ])) as JsonRecord;
  const [line, ...others] = list(at(Order, 'OrderItems.OrderItem'));
  expect(others).toEqual([]);
  const rooms = list(at(line, 'BookingDetails.Rooms.Room'));
  // The first id brings rooms for 2 and 3 adults and the second one for 2, in the order in which
  // the lines were sent.
  expect(rooms.map((room) => list(at(room, 'Guests.AdultGuest')).length)).toEqual([2, 3, 2]);
  const sum = rooms.reduce<number>((total, room) => total + Number(at(room, 'Pricing.Price')), 0);
  // Sums of decimal fractions can be off in the last digits, so the comparison stops at cents.
  expect(at(line, 'Price')).toBeCloseTo(sum, 2);
});

test('a ticket at the member price and one at the full price stay two lines, each with its seat', async () => {
  const { Order } = (await create(['1011.202703051930.1.3f9a', '1011.202703051930.1.3f9a-md'])) as JsonRecord;
  const lines = list(at(Order, 'OrderItems.OrderItem'));
  // The ids differ only in the ending `-md`, which lowers 89 by a tenth to 80.1. The two lines
  // must not end up with the same seat.
  expect(lines.map((line) => at(line, 'Price'))).toEqual([89, 80.1]);
  const seats = lines.map((line) => at(line, 'BookingDetails.SeatAssignments.EventSeat.@SeatCode'));
  expect(seats).toEqual(['1', '2']);
});

test.each([
  [1011, 'ShowOrderItem'],
  [2011, 'HotelOrderItem'],
  [3011, 'TourOrderItem'],
  [4011, 'AttractionOrderItem'],
  [7011, 'PackageOrderItem'],
  [8011, 'LimoOrderItem'],
  [8111, 'TransportationOrderItem'],
  [8211, 'MerchandiseOrderItem'],
  [8311, 'TripInsuranceOrderItem'],
])('a cart that a test fills with %i can be loaded and booked', async (sku, type) => {
  // The cart is put together by the controls and not by requestCreateOrder, so it has to be
  // loadable and bookable without that call having run.
  const { cartId } = controls.fillCart({ items: [{ sku, start: '2027-03-06T19:30:00', qty: 2 }] });
  const loaded = await load(cartId);
  expect(loaded).not.toHaveProperty('Errors');
  const [line] = list(at(loaded, 'Order.OrderItems.OrderItem'));
  expect(line).toMatchObject({ '@xsi.type': type });
  expect(line).not.toHaveProperty('Errors');
  const Order = withGuests(at(loaded, 'Order'));
  const booked = await call('requestBooking', { BookingRequest: { Order, ...pay(at(Order, 'Total')) } });
  expect(at(booked, 'Order.OrderItems.OrderItem.@ConfirmationNumber')).toContain('A00001-1');
});

describe('picking seats in a house of two rows', () => {
  // Added to a small number, this gives the id of a seat: 103,003 is the third.
  const house = 103_000;
  // The defaults stand for the usual shopper and sku; another owner makes the line that of a
  // competing shopper.
  const item = (quantity: number, owner = '3f9a', sku = 1031) => `${sku}.202703061800.${quantity}.${owner}`;

  // A refused choice must assign nothing, not even those of the seats that would have been free;
  // without a code the number of seats equals the quantity.
  test.each([
    ['neighbours', 2, [1, 2], undefined],
    ['one that is always refused', 2, [4, 5], '140'],
    ['one that stands apart, with another', 2, [1, 6], '142'],
    ['more than there are tickets', 1, [1, 2], '141'],
  ])('chooses %s', async (_, quantity, seats, code) => {
    const response = await assign(
      item(quantity),
      seats.map((seat) => house + seat),
    );
    expect(at(response, 'SeatingInfo.Errors.Error.@Code')).toBe(code);
    expect(seatsIn(response, 'AssignedSeats.AssignedSeat')).toHaveLength(code ? 0 : quantity);
  });

  test('the best seats stand side by side, then wherever one is free', async () => {
    // Five neighbours are found in row B, after which the four of the next shopper go to row A.
    expect(seatsIn(await assign(item(5)), 'AssignedSeats.AssignedSeat')).toEqual(['B1', 'B2', 'B3', 'B4', 'B5']);
    expect(seatsIn(await assign(item(4, 'beef')), 'AssignedSeats.AssignedSeat')).toEqual(['A1', 'A2', 'A3', 'A4']);
    // With those nine seats taken, two more tickets cannot be placed, and the answer has the same
    // code as a choice of too many seats.
    expect(at(await assign(item(2, 'cafe')), 'SeatingInfo.Errors.Error.@Code')).toBe('141');
  });

  test('tickets that join a line leave it the seats that were chosen', async () => {
    await assign(item(2), [house + 3, house + 4]);
    // Lines of 2 and 1 become one of 3. Seats 3 and 4 were chosen before and stay, so only one
    // more seat is added, here seat 1.
    const line = at(await create([item(2), item(1)]), 'Order.OrderItems.OrderItem.BookingDetails');
    expect(list(at(line, 'SeatAssignments.EventSeat')).map((seat) => at(seat, '@SeatCode'))).toEqual(['1', '3', '4']);
  });

  test('a held seat is taken for everybody else until its lock runs out', async () => {
    await assign(item(1), [house + 1]);
    const taken = await assign(item(1, 'beef'), [house + 1]);
    expect(at(taken, 'SeatingInfo.Errors.Error.@Code')).toBe('140');
    // Sixteen minutes after the seat was taken its lock has run out, and the shopper who got code
    // 140 before now receives it.
    controls.setClock({ cityTime: '2027-03-05T10:16:00', frozen: true });
    expect(seatsIn(await assign(item(1, 'beef'), [house + 1]), 'AssignedSeats.AssignedSeat')).toEqual(['A1']);
  });
});
