import { equivalencyKeyOf, itemIdOf, stockKeyOf, type Item, type RoomGuests } from '../ids';
import type { JsonRecord } from '../json';
import type { Product, Promotion, Sku, State } from '../state';
import { addDays, addMinutes, cityTime, dayOf, nightsOf, today, weekdayOf, type CityTime, type Day } from '../time';
import { secondaryAverages } from './review';

/** Something that can be bought: what an item id names, with its ticket or room type and its product. */
export interface Offer {
  item: Item;
  sku: Sku;
  product: Product;
}

/** Exact cents. */
export const cents = (dollars: number): number => Math.round(dollars * 100) / 100;

export const offerOf = (item: Item | undefined, state: State): Offer | undefined => {
  const sku = item && state.skus[item.sku];
  const product = sku && state.products[sku.productId];
  return product && { item, sku, product };
};

/** Of the scarcest night, for a stay. */
export const stockOf = ({ item, sku }: Offer, { sold }: State): { left: number; capacity: number } => {
  const starts = item.end ? nightsOf(item.start, item.end).map((night) => `${night}T00:00:00`) : [item.start];
  const gone = Math.max(0, ...starts.map((start) => sold[stockKeyOf(sku.id, start)] ?? 0));
  return { left: Math.max(0, sku.capacity - (sku.soldBefore ?? 0) - gone), capacity: sku.capacity };
};

/** When tickets stop selling; a hotel sells until its day is over. */
export const cutoffOf = ({ item: { start }, product }: Offer): CityTime => {
  const { cutoffMinutes = 60, salesEnd } = product;
  if (product.type === 'HOTEL' || product.untimed) return `${dayOf(start)}T23:59:00`;
  return salesEnd ? `${dayOf(start)}T${salesEnd}:00` : addMinutes(start, -cutoffMinutes);
};

export const canBeHad = (offer: Offer, state: State, now: number): boolean =>
  stockOf(offer, state).left >= offer.item.quantity && cutoffOf(offer) > cityTime(now);

const memberShare = ({ item, product }: Offer) => {
  const percent = item.memberDeal ? product.promotions?.find(({ memberPercent }) => memberPercent)?.memberPercent : 0;
  return 1 - (percent ?? 0) / 100;
};

/** Two guests a room are included. */
const extraGuests = ({ adults, childAges }: RoomGuests) => Math.max(0, adults + childAges.length - 2);

/** Rooms cost a quarter more on Friday and Saturday nights. */
const rateShare = (night: Day) => ([5, 6].includes(weekdayOf(night)) ? 1.25 : 1);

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

/** What the whole quantity costs, and the entries of `Availability`: one for tickets, one a night for rooms. */
export const priceOf = (offer: Offer, state: State) => {
  const { item, sku } = offer;
  const { quantity, rooms = [] } = item;
  const QuantityAvailable = stockOf(offer, state).left;
  if (!item.end) {
    const Price = cents(sku.price * memberShare(offer));
    const seats = sku.sections && { AssignedSeatsAvailable: QuantityAvailable };
    return {
      ...totals(quantity, Price, sku.basePrice ?? sku.price, sku),
      availability: [{ Quantity: quantity, QuantityAvailable, ...seats, Price, Fee: sku.fee ?? 0, Date: item.start }],
    };
  }
  const nights = nightlyPrices(offer, { adults: 2, childAges: [] });
  const extras = rooms.reduce((sum, room) => sum + extraGuests(room) * (sku.extraPerson ?? 0), 0);
  const sum = (price: (night: (typeof nights)[number]) => number) =>
    nights.reduce((total, night) => total + quantity * price(night) + extras, 0);
  return {
    ...totals(
      1,
      sum(({ rate }) => rate),
      sum(({ baseRate }) => baseRate),
      { fee: (sku.fee ?? 0) * quantity * nights.length, tax: (sku.tax ?? 0) * quantity * nights.length },
    ),
    availability: nights.map(({ date, rate }) => ({
      Quantity: quantity,
      QuantityAvailable,
      Price: rate,
      Fee: sku.fee ?? 0,
      ExtraPersonCharge: cents(extras / quantity),
      Date: date,
    })),
  };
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

/** "ShowOrderItem"; a flight with a hotel is a package. */
const recordTypeOf = (productType: string) => {
  const words = productType === 'AIR_HOTEL' ? ['PACKAGE'] : productType.split('_');
  return `${words.map((word) => word.charAt(0) + word.slice(1).toLowerCase()).join('')}OrderItem`;
};

const promotionRecord = (promotion: Promotion): JsonRecord => ({
  '@Id': promotion.id,
  Name: promotion.name,
  Type: promotion.type,
  IsFeatured: promotion.featured ?? false,
  Details: {
    Name: promotion.name,
    MarketingDescription: promotion.text,
    Terms: promotion.terms && { Term: promotion.terms.map((text) => ({ $: text })) },
    Statistics: { UserViewCount: promotion.views ?? 0, TotalHighlightedViewCount: promotion.highlightedViews ?? 0 },
  },
  Display: { HighlightedViewThreshold: promotion.highlightedThreshold, Weight: promotion.weight ?? 1 },
});

/** What names the product on every row, also where none of its tickets can be had. */
export const productFields = ({ id, name, type }: Product): JsonRecord => ({
  '@ProductId': id,
  '@ProductName': name,
  '@ProductTypeCode': type,
  '@xsi.type': recordTypeOf(type),
});

/** What every row of a search and every line of a cart says. */
const offerFields = (offer: Offer, state: State, now: number): JsonRecord => {
  const { item, sku, product } = offer;
  const { Price, BasePrice, Fee, availability } = priceOf(offer, state);
  const { characteristics, featuredOffer, freeCancellationDays, lastPurchaseMinutes, partner } = product;
  // A record without promotions has no such member: the app takes its mere presence for an offer.
  const promotions = product.promotions?.filter(({ memberPercent }) => !memberPercent || item.memberDeal) ?? [];
  const cutoff = `${addDays(dayOf(item.start), -(freeCancellationDays ?? 0))}T12:00:00`;
  return {
    '@ItemId': itemIdOf(item),
    '@EquivalencyKey': equivalencyKeyOf(item),
    '@SkuId': sku.id,
    '@SkuName': sku.name,
    ...productFields(product),
    Price,
    BasePrice,
    Fee,
    Availability: availability,
    LastPurchase: lastPurchaseMinutes && addMinutes(cityTime(now), -lastPurchaseMinutes),
    Promotions: promotions.length ? { Promotion: promotions.map(promotionRecord) } : undefined,
    CrossOutPricing: sku.crossOut && { Price: sku.crossOut.price, Description: sku.crossOut.description },
    RateCharacteristics: characteristics && { Characteristic: characteristics.map((code) => ({ '@Code': code })) },
    Cancellation: {
      '@IsCancelable': freeCancellationDays !== undefined,
      '@IsFreeCancelable': freeCancellationDays !== undefined && cutoff > cityTime(now),
      '@FreeCancellationCutoff': freeCancellationDays === undefined ? undefined : cutoff,
    },
    InventorySource: { '@IsPartnerNetwork': partner ?? false },
    FeaturedOffers: featuredOffer && {
      Offer: [
        { '@Type': featuredOffer, '@StartDate': `${today(now)}T00:00:00`, '@EndDate': addMinutes(item.start, 1440) },
      ],
    },
  };
};

/** The app takes an end that equals the start for a ticket that is good all day. */
export const endOf = ({ item: { start, end }, product: { untimed, minutes = untimed ? 0 : 90 } }: Offer): CityTime =>
  end ?? addMinutes(start, minutes);

const dateFields = (offer: Offer): JsonRecord => ({
  StartDate: offer.item.start,
  EndDate: endOf(offer),
  '@SupportsAssignedSeats': offer.sku.sections !== undefined,
  '@SupportsSeatSelection': offer.sku.sections !== undefined,
});

const capacityRecord = (offers: readonly Offer[], state: State): JsonRecord => {
  const stocks = offers.map((offer) => stockOf(offer, state));
  const left = stocks.map((stock) => stock.left);
  const shares = stocks.map(({ left: free, capacity }) => (capacity ? cents(100 - (100 * free) / capacity) : 100));
  const total = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);
  return {
    Quantity: total(left),
    LowestQuantityInAggregate: Math.min(...left),
    AnySoldOut: left.includes(0),
    HighestSoldPercent: Math.max(...shares),
    LowestSoldPercent: Math.min(...shares),
    SoldPercent: cents(total(shares) / shares.length),
  };
};

/** A product in a list of results; `offers` are those that it stands for. */
export const productRow = (offer: Offer, offers: readonly Offer[], state: State, now: number): JsonRecord => ({
  ...offerFields(offer, state, now),
  '@IsAvailable': canBeHad(offer, state, now),
  Capacity: capacityRecord(offers, state),
  DailyWeight: offer.product.weight,
  SecondaryReviews: offer.product.type === 'TOUR' ? secondaryAverages(offer.product) : undefined,
});

/** A performance, with the figures of all its ticket types. */
export const performanceRow = (offer: Offer, offers: readonly Offer[], state: State, now: number): JsonRecord => ({
  ...offerFields(offer, state, now),
  ...dateFields(offer),
  '@IsAvailable': canBeHad(offer, state, now),
  PurchaseCutoff: cutoffOf(offer),
  Capacity: capacityRecord(offers, state),
});

/** A ticket type or a kind of room. */
export const skuRow = (offer: Offer, state: State, now: number): JsonRecord => ({
  ...performanceRow(offer, [offer], state, now),
  ...skuFields(offer, state),
  MinPurchaseQuantity: offer.sku.minimum,
  MaxGuests: offer.sku.maxGuests,
  FulfillmentOptions: offer.sku.fulfillment,
  TheaterMap: offer.sku.sections && [{ Path: '/artwork/seatmap.png' }],
});

const skuFields = (offer: Offer, state: State): JsonRecord => {
  const { Tax, Total } = priceOf(offer, state);
  // Readers ask whether the member is there, not whether it is true.
  return { '@IsChildRate': offer.sku.childRate || undefined, Tax, Total };
};

/** A line of a cart, without its booking details. */
export const lineFields = (offer: Offer, state: State, now: number): JsonRecord => ({
  ...offerFields(offer, state, now),
  ...dateFields(offer),
  ...skuFields(offer, state),
});
