/** Everything that can be done with the choices of a search. */
export * from '../extras/search/searchWidget.flows';
export * from '@/shop/search/searchWidget/searchWidget.actions';
