import type { OrderItem } from '@/api/types/orderItems';
import type { Order, SkuQuantity } from '@/api/types/orders';
import { eventBus } from '@/core/eventBus';
import { promoCodeIsQualified, promoCodeUnqualifiedReason } from './cartTotals.selectors';
import { linesDearer, linesLost, linesWithOtherSeats } from './lines/cartItem.selectors';

declare module '@/core/eventNames' {
  interface AppEvents {
    /** These lines of the cart have other seats than before, which the shopper has not chosen. */
    seatsExchanged: [lines: readonly OrderItem[]];
  }
}

interface Change {
  /** Whether a promo code has taken something off until now, and has to do so with this change. */
  hadDiscount: boolean;
  /** What was in the cart and is not given up by it. */
  held: readonly SkuQuantity[];
  /** What has been sent as the shopper knows it, with its seats and prices. */
  known: readonly SkuQuantity[];
  /** Whether it is about the promo code. */
  setsPromoCode: boolean;
}

/** Tells what a change of the cart has brought that the shopper did not mean by it. */
export const tellCartNews = (order: Order, { hadDiscount, held, known, setsPromoCode }: Change): void => {
  const after = { cart: order };
  const lines = order.OrderItems?.OrderItem ?? [];
  const news = {
    haveLinesLeft: linesLost(itemsOf(held), lines).length > 0,
    hasDiscountLeft: hadDiscount && !promoCodeIsQualified(after),
    // A code that is given up can raise them.
    havePricesRisen: !setsPromoCode && linesDearer(itemsOf(known), lines).length > 0,
  };
  if (Object.values(news).includes(true)) {
    eventBus.emit('cartNews', { ...news, reason: promoCodeUnqualifiedReason(after) });
  }
  // For seats whose time has run out, the service holds the best free ones as soon as their line is sent again.
  const exchanged = linesWithOtherSeats(itemsOf(known), lines);
  if (exchanged.length > 0) eventBus.emit('seatsExchanged', exchanged);
};

const itemsOf = (entries: readonly SkuQuantity[]) => entries.map(({ sku }) => sku);
