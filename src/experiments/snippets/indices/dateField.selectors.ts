/** Everything that can be read of a date field. */
export * from '@/shop/search/searchWidget/dateField.selectors';
export * from '../extras/search/dateField.selectors';
