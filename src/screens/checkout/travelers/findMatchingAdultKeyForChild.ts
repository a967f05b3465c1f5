import type { OrderItem } from '@/api/types/orderItems';
import type { ServiceDateTime } from '@/api/types/values';

/** The place in the cart of the adult's ticket that a child's goes with; -1 without one. */
export const findMatchingAdultKeyForChild = ({
  cartItems,
  productName,
  skuName,
  startDate,
}: {
  cartItems: readonly OrderItem[];
  productName?: string;
  skuName?: string;
  startDate?: ServiceDateTime;
}): number =>
  cartItems.findLastIndex(
    (item) => item['@ProductName'] === productName && item.StartDate === startDate && item['@SkuName'] !== skuName,
  );
