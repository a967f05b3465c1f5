/** Everything that can be read of a date field. */
export * from '../extras/search/dateField.selectors';
export * from '@/shop/search/searchWidget/dateField.selectors';
