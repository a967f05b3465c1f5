import type { OrderItem } from '@/api/types/orderItems';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { isSkuBookedInNumberOfHours } from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
import { lowestQuantityInAggregateForItem } from '@/shop/product/lowestQuantityInAggregateForItem';
import { getAdjustedQuantityAvailable } from '@/shop/tickets/productSkus/ticketsLeft';

/** Whether so few are left that the shopper should know. */
export const isSkuScarce = (sku: OrderItem, productType: ProductType): boolean => {
  const limit = getConfig([productType, 'lowestCapacity'])?.limit;
  const left = getAdjustedQuantityAvailable(sku);
  return left > 0 && (Boolean(lowestQuantityInAggregateForItem(sku, limit)) || left < (limit ?? 0) - 1);
};

export const isSkuBookedInLastTwoHoursSelector = (state: AppState, { sku }: { sku: OrderItem }): boolean =>
  isSkuBookedInNumberOfHours(state)({ skuId: sku['@SkuId'], lastPurchase: sku.LastPurchase, hours: 2 });
