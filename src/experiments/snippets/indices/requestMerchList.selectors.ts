/** Everything that can be read of the merchandising lists. */
export * from '../extras/catalog/requestMerchList.selectors';
export * from '@/shop/catalog/requestMerchList/requestMerchList.selectors';
