/** Everything that can be done with the search results. */
export * from '@/shop/search/requestSearchResults/requestSearchResults.actions';
export * from '../extras/search/requestSearchResults.actions';
