import type { OrderItem } from '@/api/types/orderItems';
import type { AddToCartItem, I13nModel, Instrumentation } from '@/core/instrumentation';

/** What is reported of a ticket or a room that goes into the cart. */
export const addToCartItem = (
  item: OrderItem,
  { qty = 0, price = 0 }: { qty?: number; price?: number },
): AddToCartItem => ({
  productId: item['@ProductId'],
  productName: item['@ProductName'],
  skuId: item['@SkuId'],
  promoId: item.Promotions?.Promotion?.[0]?.['@Id'],
  qty,
  price,
});

/** Flows can run without anybody who wants to report them. */
export const trackAddToCart = (i13n: Instrumentation | undefined, model: I13nModel) =>
  i13n?.executeEvent('click', { i13nModel: { nonInteraction: false, ...model } });
