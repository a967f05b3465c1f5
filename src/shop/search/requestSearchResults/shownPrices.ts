import type { OrderItem } from '@/api/types/orderItems';

/** In whole dollars; not a number without an amount. With a processing fee they include that and the item's own. */
export const shownPrices = (
  { Price = NaN, BasePrice = NaN, Fee = 0 }: OrderItem = {},
  orderProcessingFee?: number | false,
) => {
  const fees = orderProcessingFee ? Fee + orderProcessingFee : 0;
  return { price: Math.round(Math.round(Price) + fees), basePrice: Math.round(Math.round(BasePrice) + fees) };
};
