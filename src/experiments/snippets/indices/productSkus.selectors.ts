/** Everything that can be read of the ticket types or rooms at hand. */
export * from '../extras/tickets/skuPrices.selectors';
export * from '../extras/tickets/skuProduct.selectors';
export * from '../extras/tickets/skuRows.selectors';
export * from '@/shop/tickets/productSkus/availableSkus.selectors';
export * from '@/shop/tickets/productSkus/chosenSkus.selectors';
export * from '@/shop/tickets/productSkus/loadedSkus.selectors';
