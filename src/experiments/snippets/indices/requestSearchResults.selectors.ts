/** Everything that can be asked of the search results. */
export * from '../extras/catalog/catalogProduct.selectors';
export * from '../extras/search/inplaceSearch.selectors';
export * from '../extras/search/productLinks.selectors';
export * from '../extras/search/searchCategories.selectors';
export * from '../extras/search/searchPictures.selectors';
export * from '../extras/search/searchProducts.selectors';
export * from '../extras/search/searchResults.selectors';
export * from '@/shop/catalog/catalogData/catalogData.accessors';
export * from '@/shop/catalog/catalogData/pictures';
export * from '@/shop/search/requestSearchResults/lastPurchase';
export * from '@/shop/search/requestSearchResults/optimizedRows.selectors';
export * from '@/shop/search/requestSearchResults/searchCategories.selectors';
export * from '@/shop/search/requestSearchResults/searchDay.selectors';
export * from '@/shop/search/requestSearchResults/searchProducts.selectors';
export * from '@/shop/search/requestSearchResults/searchRows.selectors';
export * from '@/shop/search/requestSearchResults/searchState.selectors';
