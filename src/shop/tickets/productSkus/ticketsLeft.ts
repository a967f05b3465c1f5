import type { OrderItem } from '@/api/types/orderItems';

/** How many must be bought together. */
export const getMinimumQuantity = (sku?: OrderItem): number => sku?.MinPurchaseQuantity || 1;

/** How many can be bought: none when fewer are left than must be bought together. */
export const getAdjustedQuantityAvailable = (sku?: OrderItem): number => {
  const left = sku?.Availability?.[0]?.QuantityAvailable ?? 0;
  return left < getMinimumQuantity(sku) ? 0 : left;
};

export const isSkuSoldOut = (sku?: OrderItem): boolean =>
  !sku?.['@IsAvailable'] || getAdjustedQuantityAvailable(sku) === 0;
