import type { OrderItem, Promotion } from '@/api/types/orderItems';
import type { Id, ServiceDateTime } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { getFormattedTimeText, type OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { ALL_IN_PRICES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { shownPrices } from '@/shop/search/requestSearchResults/shownPrices';
import {
  getProductId,
  getProductInfo,
  getProductTypeForSkuSelection,
  getSkus,
} from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { shouldShowMemberDeals } from '../account/myAccount.selectors';
import { getSkuById } from './skuRows.selectors';

/*
 * What the ticket types or rooms at hand cost, and where they cost less.
 */

interface PricedItem {
  itemId?: string;
  orderProcessingFee?: number;
}

/** With all-in prices, those of shows include the fees. */
export const getSkuPrice = createSelector(
  [
    getSkuById,
    (_: AppState, { orderProcessingFee }: PricedItem) => orderProcessingFee,
    (state: AppState) => getFeature(state)(ALL_IN_PRICES) && getProductTypeForSkuSelection(state) === PRODUCT_TYPE.SHOW,
  ],
  (sku, orderProcessingFee, isAllIn) => shownPrices(sku, isAllIn && orderProcessingFee),
);

export const getSkuPriceByEquivalencyKey = (state: AppState, { key }: { key?: string }): number | undefined =>
  getSkus(state).find((sku) => sku['@EquivalencyKey'] === key)?.Price;

// Prices for members

const insiderPricing = (state: AppState) => state.browse.skuSelection.insiderPricing;

export const getInsiderPricing = (state: AppState) => insiderPricing(state) ?? EMPTY_LIST;

export const includesInsiderPromotion = createSelector([getSkus], (skus) =>
  skus.some(({ Promotions }) => Promotions?.Promotion?.some(({ Type }) => Type === 'INSIDER')),
);

/** Whoever sees the members' deals already need not be told of them. */
export const showInsiderPricing = (state: AppState): boolean =>
  Boolean(insiderPricing(state)?.[getProductId(state) ?? '']) && !shouldShowMemberDeals(state);

export const showInsiderPricingInSlice = createSelector(
  [insiderPricing, shouldShowMemberDeals],
  (skusByProduct, isMember) =>
    (skuId: Id, productId: Id, { Type }: Promotion): boolean =>
      !isMember && Boolean(skusByProduct?.[productId]?.includes(skuId)) && (!Type || Type === 'DISCOUNT'),
);

export const isInsiderPricingPasswordProtected = (state: AppState): boolean =>
  Boolean(getProductInfo(state).ProductCategoriesByGroupCode?.Insider?.includes('Insider Signup'));

// The best price

interface WantedTickets {
  skuId: Id;
  /** Equivalency key. */
  ticketType: string;
  quantity?: number;
}

interface BestPrice {
  price: number;
  itemId?: string;
  ticketType?: string;
  startDate?: OrbelDate;
  /** In the form of links. */
  dateTime?: string;
  /** It is that of the wanted ticket type. */
  passedIsBestPrice: boolean;
}

const canBeBought = (sku: OrderItem, quantity?: number): boolean => {
  const { QuantityAvailable } = sku.Availability?.[0] ?? {};
  return (
    Boolean(sku['@IsAvailable']) &&
    (!quantity || ((sku.MinPurchaseQuantity || 0) <= quantity && quantity <= (QuantityAvailable || Infinity)))
  );
};

/** Makes a selector for one element: where the tickets cost least, over all times at hand. */
export const getBestPriceAnalysisFactory = () =>
  createSelector(
    [
      getSkus,
      (_: AppState, { skuId }: WantedTickets) => skuId,
      (_: AppState, { ticketType }: WantedTickets) => ticketType,
      (_: AppState, { quantity }: WantedTickets) => quantity,
    ],
    (skus, skuId, ticketType, quantity): BestPrice => {
      const offers = skus.filter((sku) => sku['@SkuId'] === skuId && canBeBought(sku, quantity));
      const isWanted = (sku: OrderItem) => sku['@EquivalencyKey'] === ticketType;
      const priceOf = (sku?: OrderItem) => sku?.Price ?? Infinity;
      const best = offers.reduce<OrderItem | undefined>(
        (held, sku) => (priceOf(sku) < priceOf(held) || (isWanted(sku) && priceOf(sku) === priceOf(held)) ? sku : held),
        undefined,
      );
      if (!best) return { price: Infinity, passedIsBestPrice: false };
      const startDate = orbelDateFromServerString(best.StartDate);
      return {
        price: priceOf(best),
        itemId: best['@ItemId'],
        ticketType: best['@EquivalencyKey'],
        startDate,
        dateTime: startDate.toUrl(true),
        passedIsBestPrice: isWanted(best),
      };
    },
  );

interface ShownTickets extends WantedTickets {
  skuPrice: number;
  skuDate: ServiceDateTime;
}

/** Makes a selector for one element: tells the shopper where the tickets cost less. */
export const getBestPriceTextFactory = () =>
  createSelector(
    [
      getBestPriceAnalysisFactory(),
      (_: AppState, { skuPrice }: ShownTickets) => skuPrice,
      (_: AppState, { skuDate }: ShownTickets) => skuDate,
    ],
    ({ passedIsBestPrice, price, startDate }, skuPrice, skuDate): string | undefined => {
      if (passedIsBestPrice)
        return 'Nice! This date and time has the best price for these tickets. We looked for you :)';
      const saving = Math.round(skuPrice) - Math.round(price);
      if (!startDate || saving <= 0) return undefined;
      const offer = `These tickets will be $${saving} cheaper for the ${startDate.getCivilianTime()} show`;
      return startDate.isSameDate(orbelDateFromServerString(skuDate))
        ? `Is your time flexible? ${offer} on the same date.`
        : `Is your date or time flexible? ${offer} on ${getFormattedTimeText(startDate)}.`;
    },
  );

// Base prices

export const getSkuSelectionProductBasePrice = (state: AppState): number | null | undefined =>
  getProductInfo(state).ProductBasePrice;

export const getHighestPricedSku = createSelector([getSkus], (skus) =>
  Math.max(0, ...skus.map(({ BasePrice = 0 }) => BasePrice)),
);

export const getAvailabilityPriceGap = (state: AppState): number =>
  getHighestPricedSku(state) - (getSkuSelectionProductBasePrice(state) ?? 0);
