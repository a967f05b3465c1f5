/** Everything that can be done with the choices of a search. */
export * from '@/shop/search/searchWidget/searchWidget.actions';
export * from '../extras/search/searchWidget.flows';
