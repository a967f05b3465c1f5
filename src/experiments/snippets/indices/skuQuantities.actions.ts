/** Everything that can be done about the tickets that the shopper wants, in their quantities. */
export * from '@/shop/buying/buyNow';
export * from '@/shop/tickets/skuQuantities/skuQuantities.actions';
