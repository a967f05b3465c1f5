/** What an order needs to know of the chosen tickets. */
export { skuQuantitiesForCreateOrderSelector } from '@/shop/buying/skuQuantities.orderSelectors';
export { getProductTypeForSkuSelection } from '@/shop/tickets/productSkus/loadedSkus.selectors';
