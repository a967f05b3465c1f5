/** Everything that can be read of the merchandising lists. */
export * from '@/shop/catalog/requestMerchList/requestMerchList.selectors';
export * from '../extras/catalog/requestMerchList.selectors';
