/** Everything that can be done with the search results. */
export * from '../extras/search/requestSearchResults.actions';
export * from '@/shop/search/requestSearchResults/requestSearchResults.actions';
