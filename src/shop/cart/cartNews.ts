import type { OrderItem } from '@/api/types/orderItems';
import type { Order, SkuQuantity } from '@/api/types/orders';
import { eventBus } from '@/core/eventBus';
import { promoCodeIsQualified, promoCodeUnqualifiedReason } from './cartTotals.selectors';
import { countOf, linesAbove, linesDearer, linesLost, linesWithOtherSeats } from './lines/lineChanges';

declare module '@/core/eventNames' {
  interface AppEvents {
    /** These lines of the cart have other seats than before, which the shopper has not chosen. */
    seatsExchanged: [lines: readonly OrderItem[]];
  }
}

interface Change {
  /** What was in the cart and is not given up by it. */
  held: readonly SkuQuantity[];
  /** What has been sent as the shopper knows it, with its seats and prices. */
  known: readonly SkuQuantity[];
  /** The ticket types or rooms that the shopper has last looked at. */
  offered: readonly OrderItem[];
  /** Whether they had changed before, and the shopper has not heard of it. */
  havePricesChanged: boolean;
  /** Whether a promo code that has taken something off shall do so on. */
  keepsDiscount: boolean;
  /** Whether such a code is removed, or makes way for another one. That can raise prices. */
  givesDiscountUp: boolean;
}

/** Tells what a change of the cart has brought that the shopper did not mean by it. */
export const tellCartNews = (order: Order, change: Change): void => {
  const { held, known, offered, havePricesChanged, keepsDiscount, givesDiscountUp } = change;
  const after = { cart: order };
  const lines = order.OrderItems?.OrderItem ?? [];
  const newLines = lines.filter((line) => countOf(itemsOf(known), line) === 0);
  const news = {
    havePricesChanged,
    haveLinesLeft: linesLost(itemsOf(held), lines).length > 0,
    hasDiscountLeft: keepsDiscount && !promoCodeIsQualified(after),
    havePricesRisen:
      !givesDiscountUp && [...linesDearer(itemsOf(known), lines), ...linesAbove(offered, newLines)].length > 0,
  };
  if (Object.values(news).includes(true)) {
    eventBus.emit('cartNews', { ...news, reason: promoCodeUnqualifiedReason(after) });
  }
  // For seats whose time has run out, the service holds the best free ones as soon as their line is sent again.
  const exchanged = linesWithOtherSeats(itemsOf(known), lines);
  if (exchanged.length > 0) eventBus.emit('seatsExchanged', exchanged);
};

const itemsOf = (entries: readonly SkuQuantity[]) => entries.map(({ sku }) => sku);
