/** Everything that can be read of the choices of a search. */
export * from '../extras/search/searchWidget.selectors';
export * from '@/shop/search/searchWidget/searchWidget.selectors';
