import { equivalencyKeyOf, itemIdOf } from '../ids';
import type { JsonRecord } from '../json';
import type { Product, Promotion } from '../products';
import type { State } from '../state';
import { addDays, addMinutes, cityTime, dayOf, today } from '../time';
import { canBeHad, cutoffOf, endOf, type Offer, stockOf } from './offer';
import { availabilityOf, cents, pricesOf } from './prices';
import { secondaryAverages } from './review';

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
  const { Price, BasePrice, Fee } = pricesOf(offer);
  const { characteristics, featuredOffer, freeCancellationDays, lastPurchaseMinutes, partner } = product;
  // A record without promotions has no such member: the app takes its mere presence for an offer.
  const promotions = (product.promotions ?? []).filter(
    ({ memberPercent, skus }) => (!memberPercent || item.memberDeal) && (!skus || skus.includes(sku.id)),
  );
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
    Availability: availabilityOf(offer, state),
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
  const { Tax, Total } = pricesOf(offer);
  // Readers ask whether the member is there, not whether it is true.
  return { '@IsChildRate': offer.sku.childRate || undefined, Notes: offer.sku.notes, Tax, Total };
};

/** A line of a cart, without its booking details. */
export const lineFields = (offer: Offer, state: State, now: number): JsonRecord => ({
  ...offerFields(offer, state, now),
  ...dateFields(offer),
  ...skuFields(offer, state),
});
