import { printServerTime } from '@/core/dates';
import type { EventItem } from '@/shop/product/eventItems.selectors';

export interface SkuDetails {
  time: string;
  price?: number;
  /** The price before a discount. */
  former?: number;
  /** In percent; 0 without one. */
  discount: number;
}

/**
 * What a row says of one time. The two prices of one ticket are rounded in different directions, so they can differ where
 * nothing was ever dearer: only the unrounded ones tell of a discount.
 */
export const generateDetails = ({
  StartDate,
  Price = 0,
  BasePrice = 0,
  CrossOutPricing,
  avgPrice,
  highPrice,
}: EventItem): SkuDetails => {
  const time = printServerTime(StartDate);
  if (avgPrice === undefined || highPrice === undefined) return { time, price: avgPrice ?? highPrice, discount: 0 };
  const isReduced = highPrice > avgPrice && (BasePrice > Price || CrossOutPricing !== undefined);
  return isReduced
    ? { time, price: avgPrice, former: highPrice, discount: Math.round((100 * (highPrice - avgPrice)) / highPrice) }
    : { time, price: Math.max(avgPrice, highPrice), discount: 0 };
};
