import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import { eventBus } from '@/core/eventBus';
import type { AppState } from '@/core/store/state';
import { getSkus } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { hasUntoldPrices } from './cart.selectors';
import type { CartState } from './cart.types';
import { promoCodeIsQualified, promoCodeUnqualifiedReason, withHeldPromoCodes } from './cartTotals.selectors';
import { isHotelItem } from './lines/cartItem.selectors';
import { countOf, linesAbove, linesDearer, linesLost, linesWithOtherSeats } from './lines/lineChanges';

declare module '@/core/eventNames' {
  interface AppEvents {
    /** These lines of the cart have other seats than before, which the shopper has not chosen. */
    seatsExchanged: [lines: readonly OrderItem[]];
  }
}

interface Change {
  /** What the shopper buys with it. */
  bought: readonly SkuQuantity[];
  /** What was in the cart and stays there. */
  sentAgain: readonly SkuQuantity[];
  /** What leaves it, though the shopper counts on it. */
  missed: readonly SkuQuantity[];
  /** Whether it is about the promo code. */
  setsPromoCode: boolean;
}

/** Tells what a change of the cart has brought that the shopper did not mean by it. */
export const tellCartNews = (
  before: AppState,
  after: Pick<CartState, 'OrderItems' | 'PromoCodes' | 'heldPromoCodes'>,
  { bought, sentAgain, missed, setsPromoCode }: Change,
): void => {
  const lines = after.OrderItems?.OrderItem ?? [];
  // Of tickets only the ids are sent, which stand for their newest prices. A room can get its taxes in the cart alone.
  const rooms = itemsOf(bought).flatMap(({ Total, ...sku }) => (isHotelItem(sku) ? sku : []));
  const known = [...itemsOf(sentAgain), ...rooms];
  const newLines = lines.filter((line) => countOf(known, line) === 0);
  const dearer = [...linesDearer(known, lines), ...linesAbove(getSkus(before), newLines)];
  const hadDiscount = promoCodeIsQualified(withHeldPromoCodes(before));
  const hasDiscount = promoCodeIsQualified(withHeldPromoCodes({ cart: after }));
  const news = {
    havePricesChanged: sentAgain.length > 0 && hasUntoldPrices(before),
    haveLinesLeft: linesLost(itemsOf([...sentAgain, ...missed]), lines).length > 0,
    hasDiscountLeft: hadDiscount && !hasDiscount && !setsPromoCode,
    // A code that is given up has kept them down.
    havePricesRisen: dearer.length > 0 && !(hadDiscount && setsPromoCode),
  };
  if (Object.values(news).includes(true)) {
    eventBus.emit('cartNews', { ...news, reason: promoCodeUnqualifiedReason({ cart: after }) });
  }
  // For seats whose time has run out, the service holds the best free ones as soon as their line is sent again.
  const exchanged = linesWithOtherSeats(known, lines);
  if (exchanged.length > 0) eventBus.emit('seatsExchanged', exchanged);
};

const itemsOf = (entries: readonly SkuQuantity[]) => entries.map(({ sku }) => sku);
