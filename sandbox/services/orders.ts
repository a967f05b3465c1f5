/*
 * Takes a cart from its creation through loading and validation to its booking. Item ids in a
 * request become offers, which are checked against stock, cutoff and held seats, and orderRecord
 * turns the cart into the answer. A cart keeps item ids and not lines, so each call builds the
 * order afresh, and `told` holds the prices last sent, for comparison. Validation and booking work
 * on a copy of the cart that sentCart makes and that counts only once `keep` has stored it. After
 * booking, openCart refuses the cart.
 */
import { firstOfEach } from '@/core/util/firstOfEach';
import { equivalencyKeyOf, type Item, itemIdOf, performanceKeyOf, readItemId, stockKeyOf } from '../ids';
import { at, isRecord, type Json, type JsonRecord, list, numberAt, textAt } from '../json';
import { filledLine, missingResponses } from '../records/line';
import { cutoffOf, type Offer, offerOf, stockOf } from '../records/offer';
import { confirmedOrder, offersIn, type OrderRecord, orderRecord, withLineErrors } from '../records/order';
import { skusOf } from '../records/product';
import { heldSeats } from '../records/seating';
import { errorRecord, type Handler, Refusal, type Route } from '../service';
import type { Account, Cart, State } from '../state';
import { cityTime, nightsOf } from '../time';
import { isWallet, takePayments } from './payments';
import { accountOfToken } from './profile';
import { completeSeats } from './seats';

/**
 * `keep` stores carts under the upper-case id, so both sides must convert: `sandbox-3` finds the
 * cart `SANDBOX-3`.
 */
const cartOf = (id: string, { carts }: State): Cart | undefined => carts[id.toUpperCase()];

/** The cart that a call names, which must not be booked yet. */
const openCart = (id: string, state: State): Cart => {
  const cart = cartOf(id, state);
  if (!cart) throw new Refusal('400', `Unknown cart ${id}`);
  if (cart.booked) throw new Refusal('303', 'Cart is already booked');
  return cart;
};

/** The id decides the quantity; a quantity beside it that says otherwise is a mistake of the caller. */
const sentOffer = (line: Json, state: State, problems: string[]): Offer => {
  const id = textAt(line, '@ItemId');
  const offer = offerOf(readItemId(id), state);
  if (!offer) throw new Refusal('500', `Unknown item ${id}`);
  const quantity = numberAt(line, 'Availability.Quantity');
  // NaN differs from every number, so without the second test a quantity that reads as NaN would
  // be noted as well. A mismatch refuses nothing; the offer keeps the quantity of its id.
  if (quantity !== offer.item.quantity && !Number.isNaN(quantity)) problems.push(`Quantity ${quantity} sent for ${id}`);
  return offer;
};

/** Two lines of the same thing at the same price become one. */
const joined = (offers: readonly Offer[]): Offer[] => {
  const lines = new Map<string, Offer>();
  for (const offer of offers) {
    // The deal is part of the key, so a ticket at the member price is not added to one at the full
    // price.
    const key = `${equivalencyKeyOf(offer.item)} ${offer.item.memberDeal}`;
    const held = lines.get(key);
    // The first line of a kind supplies all but the quantity and the rooms. Setting a key again
    // leaves it at its first place in the Map, so the lines keep the order in which they were
    // sent.
    lines.set(key, held ? { ...held, item: sumOf(held.item, offer.item) } : offer);
  }
  return [...lines.values()];
};

/**
 * Quantities 2 and 1 give 3. The rooms of the second follow those of the first, and an item
 * without rooms gets no `rooms` member.
 */
const sumOf = (first: Item, second: Item): Item => ({
  ...first,
  quantity: first.quantity + second.quantity,
  ...(first.rooms && { rooms: [...first.rooms, ...(second.rooms ?? [])] }),
});

const hasSeats = ({ sku }: Offer) => sku.sections !== undefined;

/**
 * One record object is shared by all lines that get this error, so it must not be altered in
 * place.
 */
const notAvailable = errorRecord('301', 'Item no longer available');
const tooMany = errorRecord('500', 'Cannot book more than available inventory');
const tooFew = errorRecord('500', 'Fewer than are sold together');

/** Why a line cannot be had any more, if so. */
const unavailable = (offer: Offer, state: State, now: number): JsonRecord | undefined => {
  // A cutoff equal to the present city time already counts as past.
  const isGone = stockOf(offer, state).left < offer.item.quantity || cutoffOf(offer) <= cityTime(now);
  // The count must match exactly: a line of 2 tickets that holds only 1 seat by now is refused
  // like one that is sold out.
  const isSeated = !hasSeats(offer) || heldSeats(offer, state, now).length === offer.item.quantity;
  return isGone || !isSeated ? notAvailable : undefined;
};

/** Takes a line into a cart, a seated one with its seats. */
const take = (offer: Offer, state: State, now: number): JsonRecord | undefined => {
  const { item, sku } = offer;
  // The order of the checks decides which error a line gets, as the first that applies is
  // returned.
  if (sku.refuse) return errorRecord(sku.refuse, 'Item no longer available');
  if (item.quantity < (sku.minimum ?? 1)) return tooFew;
  if (stockOf(offer, state).left < item.quantity) return tooMany;
  if (cutoffOf(offer) <= cityTime(now)) return notAvailable;
  // completeSeats comes last because it can claim seats in the state, which a line that fails an
  // earlier check should not do. A result that is not empty counts as a failure.
  return hasSeats(offer) && completeSeats(offer, state, now).length ? tooMany : undefined;
};

/**
 * Lines that pass are absent from the map, so a size of 0 means that nothing was refused. Offers
 * are checked one after another, so seats that `take` claims for one line are gone for the next.
 */
const errorsOf = (offers: readonly Offer[], check: (offer: Offer) => JsonRecord | undefined) =>
  new Map(
    offers.flatMap((offer): [string, JsonRecord][] => {
      const error = check(offer);
      return error ? [[itemIdOf(offer.item), error]] : [];
    }),
  );

/** Lines are refused by their own errors; the empty record on the root makes the client look for them. */
const refusedLines = (order: OrderRecord, errors: ReadonlyMap<string, JsonRecord>): JsonRecord => ({
  Order: withLineErrors(order, errors),
  Errors: {},
});

/**
 * Returns the code in upper case, the form in which promos are looked up. Without a code the new
 * cart has no promo, even if the held one had.
 */
const promoAsked = (root: Json, { promos }: State): string | undefined => {
  const code = textAt(root, 'PromoCodes.PromoCode.@Code').toUpperCase();
  if (!code) return undefined;
  const promo = promos[code];
  if (!promo) throw new Refusal('602', 'Promo code is invalid');
  if (promo.expired) throw new Refusal('601', 'Promo code has expired');
  return code;
};

/** Every request brings the whole new content of the cart. */
const createOrder: Handler = ({ root, now, problems }, state) => {
  const named = cartOf(textAt(root, '@CartId'), state);
  // A cart that is unknown or already booked is no error here: `held` stays undefined and the
  // content goes into a cart with a new id.
  const held = named?.booked ? undefined : named;
  const offers = joined(list(at(root, 'OrderItems.OrderItem')).map((line) => sentOffer(line, state, problems)));
  // sentOffer and promoAsked throw before any seat or cart is touched, so a refused request leaves
  // the stored cart as it was.
  const promo = promoAsked(root, state);
  // The guests start empty, as the lines may be others than before, while `raised` is carried
  // over. The serial is shared with the tokens, so cart numbers can have gaps.
  const cart: Cart = {
    id: held?.id ?? `SANDBOX-${++state.serial}`,
    items: offers.map(({ item }) => itemIdOf(item)),
    promo,
    guests: {},
    raised: held?.raised,
  };
  // A deep copy, since the seats lie in nested records that change in place while the lines are
  // taken.
  const seatsBefore = structuredClone(state.seats);
  const errors = errorsOf(offers, (offer) => take(offer, state, now));
  if (errors.size) {
    // One refused line undoes the seats of all lines, and the cart is not kept. The answer still
    // shows every line, so that the client can tell which one failed.
    state.seats = seatsBefore;
    return refusedLines(orderRecord(cart, state, now), errors);
  }
  // Built after the lines were taken, so that the seats just claimed are in the state that
  // orderRecord reads.
  const order = orderRecord(cart, state, now);
  keep({ ...cart, told: pricesOf(order) }, state);
  return { Order: order };
};

/**
 * Keyed by item id, so that newestOrder can compare line by line.
 */
const pricesOf = ({ OrderItems, Total }: OrderRecord): NonNullable<Cart['told']> => ({
  lines: Object.fromEntries(
    OrderItems.OrderItem.map((line) => [
      String(line['@ItemId']),
      { price: numberAt(line, 'Price'), fee: numberAt(line, 'Fee'), tax: numberAt(line, 'Tax') },
    ]),
  ),
  total: Total,
});

/** The cart's order as it stands now, with what has changed since the shopper was last told; each change is told once. */
const newestOrder = (cart: Cart, state: State, now: number) => {
  // Has to be set before orderRecord gets the cart, or the raise would be missing from the prices
  // that are compared below.
  cart.raised = offersIn(cart, state).flatMap(({ sku }) => (sku.raise ? sku.id : []));
  const order = orderRecord(cart, state, now);
  // Read before `told` is overwritten. The overwriting is what makes the next call find no
  // difference.
  const before = cart.told;
  cart.told = pricesOf(order);
  const changes = new Map<string, JsonRecord>();
  for (const [id, { price, fee, tax }] of Object.entries(cart.told.lines)) {
    // An id that had no price before has nothing to compare with.
    const known = before?.lines[id];
    if (!known) continue;
    // A line gets one error at most: when price and fee both differ, only the 201 is told.
    if (price !== known.price) changes.set(id, errorRecord('201', 'Price has changed'));
    else if (fee !== known.fee) changes.set(id, errorRecord('202', 'Fee has changed'));
    else if (tax !== known.tax) changes.set(id, errorRecord('203', 'Tax has changed'));
  }
  // The total is told only if no line explains the difference, and not when the cart was never
  // told any prices.
  const isOtherTotal = before !== undefined && before.total !== order.Total && !changes.size;
  return { order, changes, total: isOtherTotal ? errorRecord('204', 'Total has changed') : undefined };
};

const loadOrder: Handler = ({ query, now }, state) => {
  // This is the stored cart itself, so what newestOrder writes to it stays without a call to
  // `keep`.
  const cart = openCart(query.get('CartId') ?? '', state);
  const { order, changes, total } = newestOrder(cart, state, now);
  const gone = errorsOf(offersIn(cart, state), (offer) => unavailable(offer, state, now));
  const changed = firstOfEach([...changes.values(), ...(total ? [total] : [])], (error) => error['@Code']);
  // Lines that are gone carry their own errors, while changes of price stand on the response.
  // Validation puts these changes on the order and its lines instead.
  return { Order: withLineErrors(order, gone), Errors: changed.length ? { Error: changed } : undefined };
};

/**
 * A renewed id ends in a tilde and a count: `1011.202703051930.2.3f9a~1` loses its `~1`, and an id
 * without one stays as it is.
 */
const withoutRenewal = (id: string) => id.replace(/~\d+$/, '');

/** The cart that a request is about, under the ids that it names, which may be newer; and its lines as filled in. */
const sentCart = (root: Json, state: State, problems: string[]) => {
  const cart = openCart(textAt(root, 'Order.@CartId'), state);
  const lines = list(at(root, 'Order.OrderItems.OrderItem'));
  const ids = lines.map((line) => textAt(line, '@ItemId'));
  const isSame = (own: string) => (id: string) => withoutRenewal(own) === withoutRenewal(id);
  const stranger = ids.find((id) => !cart.items.some(isSame(id)));
  if (stranger !== undefined) throw new Refusal('500', `Item ${stranger} is not in the cart`);
  // Missing lines are only noted; an id that the cart does not hold is refused above.
  if (ids.length !== cart.items.length) problems.push(`${ids.length} lines sent of a cart with ${cart.items.length}`);
  // The cart is a copy in its own line order, with each id replaced by the one sent for it. `sent`
  // is keyed by those same ids, so later lookups by item id meet; a line that was not sent keeps
  // its old id and finds nothing.
  return {
    cart: { ...cart, items: cart.items.map((own) => ids.find(isSame(own)) ?? own) },
    sent: Object.fromEntries(lines.map((line) => [textAt(line, '@ItemId'), line])),
  };
};

const keep = (cart: Cart, { carts }: State) => {
  carts[cart.id.toUpperCase()] = cart;
};

const filledOrder = (order: OrderRecord, sent: Readonly<Record<string, Json>>): OrderRecord => ({
  ...order,
  OrderItems: {
    OrderItem: order.OrderItems.OrderItem.map((line) => filledLine(line, sent[String(line['@ItemId'])])),
  },
});

/**
 * An empty list means that nothing is missing. Validation refuses the order otherwise, whereas
 * booking only notes a problem.
 */
const unfilledFields = (cart: Cart, sent: Readonly<Record<string, Json>>, state: State): string[] =>
  offersIn(cart, state).flatMap((offer) => missingResponses(offer, sent[itemIdOf(offer.item)]));

/** The response brings back what was filled in: the app books with it. */
const validateOrder: Handler = ({ root, now, problems }, state) => {
  const { cart, sent } = sentCart(root, state, problems);
  const gone = errorsOf(offersIn(cart, state), (offer) => unavailable(offer, state, now));
  if (gone.size) return refusedLines(orderRecord(cart, state, now), gone);
  // Only the boolean false turns the check off; a missing flag leaves it on.
  const missing = root['@ValidateItemBookingDetails'] === false ? [] : unfilledFields(cart, sent, state);
  if (missing.length) throw new Refusal('101', `Missing guest information: ${missing.join(', ')}`);
  // Replaces all guests of the cart, so a line sent without details ends up with none.
  cart.guests = Object.fromEntries(
    Object.entries(sent).flatMap(([id, line]) => {
      const details = at(line, 'BookingDetails');
      return isRecord(details) ? [[id, details]] : [];
    }),
  );
  const { order, changes } = newestOrder(cart, state, now);
  // Every refusal above leaves before this, so the stored cart changes only when the order is
  // accepted.
  keep(cart, state);
  const filled = withLineErrors(filledOrder(order, sent), changes);
  // Dearer, but accepted: the errors stand on the order and its lines, not on the response.
  return { Order: changes.size ? { ...filled, Errors: { Error: [...changes.values()] } } : filled };
};

/** Sells what the cart holds. */
const sell = (cart: Cart, state: State, now: number) => {
  for (const offer of offersIn(cart, state)) {
    const { item, product, sku } = offer;
    // An item with an end is counted once for each night, under a key at midnight; any other once,
    // at its start.
    const starts = item.end ? nightsOf(item.start, item.end).map((night) => `${night}T00:00:00`) : [item.start];
    // A seat that is sold as one ticket type is gone for every other.
    const sharing = skusOf(product, state).filter(({ sections }) =>
      sections?.some((name) => sku.sections?.includes(name)),
    );
    // A sku without sections shares with nobody and counts for itself alone. Two seated tickets
    // add 2 to each sku that has a section in common with theirs.
    for (const { id } of sharing.length ? sharing : [sku]) {
      for (const start of starts) {
        const key = stockKeyOf(id, start);
        state.sold[key] = (state.sold[key] ?? 0) + item.quantity;
      }
    }
    const seats = state.seats[performanceKeyOf(product.id, item.start)];
    // heldSeats is evaluated once, before the first seat is overwritten, so marking seats does not
    // shorten the list being walked.
    for (const { seat } of heldSeats(offer, state, now)) if (seats) seats[seat.id] = 'sold';
  }
};

/** Shoppers who are signed in find the order in their account. */
const signedInShopper = (root: JsonRecord, state: State, now: number): Account | undefined => {
  // Without profile info the order is booked for nobody's account. A token that is no longer good
  // is refused instead of being treated like that.
  if (!root.UserProfileInfo) return undefined;
  const account = accountOfToken(textAt(root, 'UserProfileInfo.Identity.@IdentityToken'), state, now);
  if (!account) throw new Refusal('500', 'Identity token invalid in UserProfileInfo');
  return account;
};

const book: Handler = ({ root, now, host, problems }, state) => {
  const { cart, sent } = sentCart(root, state, problems);
  const account = signedInShopper(root, state, now);
  const gone = errorsOf(offersIn(cart, state), (offer) => unavailable(offer, state, now));
  if (gone.size) return refusedLines(orderRecord(cart, state, now), gone);
  if (unfilledFields(cart, sent, state).length) problems.push('Booked without the names of the guests');
  const sentPayments = list(at(root, 'Payments.Payment'));
  // One wallet among the payments is enough to make the names optional.
  const billed = sentPayments.some(isWallet) ? ['Email'] : ['FirstName', 'LastName', 'Email'];
  const unbilled = billed.filter((name) => !textAt(root, `BillingInfo.${name}`));
  if (unbilled.length) problems.push(`Billed without ${unbilled.join(', ')}`);
  // Built without newestOrder, so booking reports no change of price. If the total has moved away
  // from what is paid, takePayments refuses.
  const order = filledOrder(orderRecord(cart, state, now), sent);
  // The last step that can refuse. It throws before anything is marked as sold, so the cart can be
  // booked again with another payment.
  const payments = takePayments(sentPayments, order.Total, account, state, now);

  const earlier = Object.values(state.carts).filter(({ booked }) => booked).length;
  // With 2 carts booked earlier this gives `A00003`, and the lines become `A00003-1`, `A00003-2`
  // and so on.
  const confirmation = `A${String(earlier + 1).padStart(5, '0')}`;
  const offers = offersIn(cart, state);
  const booked = confirmedOrder(order, offers, confirmation, host);
  // The seats are read before `sell`, which overwrites the holds with 'sold'.
  const items = offers.map((offer, index) => ({
    item: offer.item,
    confirmation: `${confirmation}-${index + 1}`,
    seats: heldSeats(offer, state, now).map(({ seat }) => ({
      '@Section': seat.section,
      '@Row': seat.row,
      '@Seat': String(seat.seat),
    })),
  }));
  sell(cart, state, now);
  // Setting `booked` closes the cart to loading, validation and a second booking, and raises the
  // count for the next confirmation number.
  keep({ ...cart, booked: confirmation }, state);
  state.orders[confirmation] = { confirmation, ordered: cityTime(now), status: 'SUCCESS', total: order.Total, items };
  // Newest first. Without an account nothing is added, but the order still stands in
  // `state.orders`.
  account?.orders.unshift(confirmation);
  return {
    Order: booked,
    BillingInfo: root.BillingInfo,
    Payments: payments.length ? { Payment: payments } : undefined,
  };
};

export const orderRoutes: readonly Route[] = [
  {
    call: 'requestCreateOrder',
    request: 'CreateOrderRequest',
    clientInfo: true,
    response: 'CreateOrderResponse',
    handle: createOrder,
  },
  { call: 'requestOrder', method: 'GET', response: 'GetOrderResponse', handle: loadOrder },
  {
    call: 'requestOrderValidation',
    request: 'ValidateOrderRequest',
    needs: ['Order.@CartId'],
    clientInfo: true,
    response: 'ValidateOrderResponse',
    handle: validateOrder,
  },
  {
    call: 'requestBooking',
    request: 'BookingRequest',
    needs: ['Order.@CartId', 'BillingInfo'],
    clientInfo: true,
    response: 'BookingResponse',
    handle: book,
  },
];
