import type { OrderItem } from '@/api/types/orderItems';

/** How many are left, when that is fewer than the limit. */
export const lowestQuantityInAggregateForItem = (
  item?: Pick<OrderItem, 'Capacity'> | null,
  limit?: number,
): number | undefined => {
  const left = item?.Capacity?.LowestQuantityInAggregate;
  return !limit || (left && left < limit) ? left : undefined;
};
