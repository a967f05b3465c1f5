/** Everything that can be done about the ticket types or rooms at hand. */
export * from '@/shop/buying/skuForm.errors';
export * from '@/shop/tickets/productSkus/productSkus.actions';
export * from '../extras/tickets/skuBuying.flows';
