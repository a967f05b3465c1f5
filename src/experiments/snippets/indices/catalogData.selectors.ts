/** Everything that can be asked of the catalogue. */
export * from '../extras/search/catalogCategories.selectors';
export * from '@/shop/catalog/catalogData/catalogData.freshness';
export * from '@/shop/catalog/catalogData/catalogData.selectors';
