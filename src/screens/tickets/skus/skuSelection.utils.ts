import type { OrderItem } from '@/api/types/orderItems';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { isSkuBookedInNumberOfHours } from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
import { lowestQuantityInAggregateForItem } from '@/shop/product/lowestQuantityInAggregateForItem';

/** How many can be bought: none when fewer are left than must be bought together. */
export const getAdjustedQuantityAvailable = (sku?: OrderItem): number => {
  const left = sku?.Availability?.[0]?.QuantityAvailable ?? 0;
  return left < getMinimumQuantity(sku) ? 0 : left;
};

/** How many must be bought together. */
export const getMinimumQuantity = (sku?: OrderItem): number => sku?.MinPurchaseQuantity || 1;

export const isSkuSoldOut = (sku: OrderItem): boolean =>
  !sku['@IsAvailable'] || getAdjustedQuantityAvailable(sku) === 0;

/** Whether so few are left that the shopper should know. */
export const isSkuScarce = (sku: OrderItem, productType: ProductType): boolean => {
  const limit = getConfig([productType, 'lowestCapacity'])?.limit;
  const left = getAdjustedQuantityAvailable(sku);
  return left > 0 && (Boolean(lowestQuantityInAggregateForItem(sku, limit)) || left < (limit ?? 0) - 1);
};

export const isSkuBookedInLastTwoHoursSelector = (state: AppState, { sku }: { sku: OrderItem }): boolean =>
  isSkuBookedInNumberOfHours(state)({ skuId: sku['@SkuId'], lastPurchase: sku.LastPurchase, hours: 2 });
