/** Everything that can be done about the ticket types or rooms at hand. */
export * from '../extras/tickets/skuBuying.flows';
export * from '@/shop/buying/skuForm.errors';
export * from '@/shop/tickets/productSkus/productSkus.actions';
