import type { RoomGuests } from '../ids';
import type { JsonRecord } from '../json';
import type { Sku } from '../products';
import type { State } from '../state';
import { type Day, isWeekend, nightsOf } from '../time';
import { type Offer, stockOf } from './offer';
import { longestFreeRow } from './seating';

/** Exact cents. */
export const cents = (dollars: number): number => Math.round(dollars * 100) / 100;

const memberShare = ({ item, product }: Offer) => {
  const percent = item.memberDeal ? product.promotions?.find(({ memberPercent }) => memberPercent)?.memberPercent : 0;
  return 1 - (percent ?? 0) / 100;
};

/** Two guests a room are included. */
const extraGuests = ({ adults, childAges }: RoomGuests) => Math.max(0, adults + childAges.length - 2);

/** Rooms cost a quarter more on Friday and Saturday nights. */
const rateShare = (night: Day) => (isWeekend(night) ? 1.25 : 1);

/** Prices of one room in each of its nights, the charge for extra persons apart from the rate. */
export const nightlyPrices = (offer: Offer, room: RoomGuests) => {
  const { item, sku } = offer;
  const share = memberShare(offer);
  return nightsOf(item.start, item.end ?? item.start).map((night) => ({
    date: `${night}T00:00:00`,
    rate: cents(sku.price * rateShare(night) * share),
    baseRate: cents((sku.basePrice ?? sku.price) * rateShare(night)),
    extra: extraGuests(room) * (sku.extraPerson ?? 0),
  }));
};

/** Of one ticket. Prices that follow the demand rise on Friday and Saturday, when nothing is taken off, and fall late. */
const ticketPrices = (offer: Offer) => {
  const { item, sku, product } = offer;
  const { price, basePrice = price } = sku;
  const share = memberShare(offer);
  if (!product.flexiblePrices) return { price: cents(price * share), basePrice };
  const factor = (isWeekend(item.start) ? 1.15 : 1) * (item.start.slice(11) >= '21:00' ? 0.85 : 1);
  const at = (usual: number) => (factor === 1 ? usual : Math.round(usual * factor));
  return { price: cents(at(isWeekend(item.start) ? basePrice : price) * share), basePrice: at(basePrice) };
};

/** What the whole quantity costs. */
export const pricesOf = (offer: Offer) => {
  const { item, sku } = offer;
  const { quantity } = item;
  if (!item.end) {
    const { price, basePrice } = ticketPrices(offer);
    return totals(quantity, price, basePrice, sku);
  }
  const nights = nightlyPrices(offer, { adults: 2, childAges: [] });
  const sum = (price: (night: (typeof nights)[number]) => number) =>
    nights.reduce((total, night) => total + quantity * price(night) + extraCharge(offer), 0);
  return totals(
    1,
    sum(({ rate }) => rate),
    sum(({ baseRate }) => baseRate),
    { fee: (sku.fee ?? 0) * quantity * nights.length, tax: (sku.tax ?? 0) * quantity * nights.length },
  );
};

/** For all rooms, in one night. */
const extraCharge = ({ item: { rooms = [] }, sku: { extraPerson = 0 } }: Offer) =>
  rooms.reduce((sum, room) => sum + extraGuests(room) * extraPerson, 0);

/** One entry for tickets, one a night for rooms, each with the price of a single one. */
export const availabilityOf = (offer: Offer, state: State): JsonRecord[] => {
  const { item, sku } = offer;
  const { quantity } = item;
  const QuantityAvailable = stockOf(offer, state).left;
  const entry = { Quantity: quantity, QuantityAvailable, Fee: sku.fee ?? 0 };
  if (!item.end) {
    const AssignedSeatsAvailable = sku.sections && longestFreeRow(offer, state);
    return [{ ...entry, AssignedSeatsAvailable, Price: ticketPrices(offer).price, Date: item.start }];
  }
  const ExtraPersonCharge = cents(extraCharge(offer) / quantity);
  return nightlyPrices(offer, { adults: 2, childAges: [] }).map(({ date, rate }) => ({
    ...entry,
    Price: rate,
    ExtraPersonCharge,
    Date: date,
  }));
};

const totals = (
  quantity: number,
  price: number,
  basePrice: number,
  { fee = 0, tax = 0 }: Pick<Sku, 'fee' | 'tax'>,
) => ({
  Price: cents(quantity * price),
  BasePrice: cents(quantity * basePrice),
  Fee: cents(quantity * fee),
  Tax: cents(quantity * tax),
  Total: cents(quantity * (price + fee + tax)),
});

/** Event protection costs a share of what it covers. */
export const insurancePrice = (covered: number): number => cents(Math.max(5, covered * 0.08));
