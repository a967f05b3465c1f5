/** What an order needs to know of the chosen tickets. */
export * from '@/shop/buying/skuQuantities.orderSelectors';
export * from '@/shop/tickets/productSkus/loadedSkus.selectors';
