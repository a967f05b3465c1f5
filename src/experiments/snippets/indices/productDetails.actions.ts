/** Everything that can be done about the open product. */
export * from '../extras/product/productDetails.flows';
export * from '../extras/product/updateRateCalendar';
export * from '@/shop/product/productDetails.actions';
