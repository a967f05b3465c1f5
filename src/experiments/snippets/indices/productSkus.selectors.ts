/** Everything that can be read of the ticket types or rooms at hand. */
export * from '@/shop/tickets/productSkus/availableSkus.selectors';
export * from '@/shop/tickets/productSkus/chosenSkus.selectors';
export * from '@/shop/tickets/productSkus/loadedSkus.selectors';
export * from '../extras/skuPrices.selectors';
export * from '../extras/skuProduct.selectors';
export * from '../extras/skuRows.selectors';
