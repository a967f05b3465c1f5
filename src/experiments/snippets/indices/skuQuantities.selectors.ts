/** Everything that can be read of the tickets that the shopper wants, in their quantities. */
export * from '../extras/tickets/skuQuantities.selectors';
export * from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
