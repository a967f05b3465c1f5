/** Everything that can be asked of the catalogue. */
export * from '@/shop/catalog/catalogData/catalogData.freshness';
export * from '@/shop/catalog/catalogData/catalogData.selectors';
export * from '../extras/search/catalogCategories.selectors';
