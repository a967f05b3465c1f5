/** Everything that can be asked of the search results. */
export * from '@/shop/catalog/catalogData/catalogData.accessors';
export * from '@/shop/catalog/catalogData/catalogProduct.selectors';
export * from '@/shop/search/requestSearchResults/inplaceSearch.selectors';
export * from '@/shop/search/requestSearchResults/lastPurchase';
export * from '@/shop/search/requestSearchResults/productLinks.selectors';
export * from '@/shop/search/requestSearchResults/searchCategories.selectors';
export * from '@/shop/search/requestSearchResults/searchDay.selectors';
export * from '@/shop/search/requestSearchResults/searchPictures.selectors';
export * from '@/shop/search/requestSearchResults/searchProducts.selectors';
export * from '@/shop/search/requestSearchResults/searchRows.selectors';
export * from '@/shop/search/requestSearchResults/searchState.selectors';
