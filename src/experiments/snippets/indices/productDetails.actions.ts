/** Everything that can be done about the open product. */
export * from '@/shop/product/productDetails.actions';
export * from '../extras/product/productDetails.flows';
export * from '../extras/product/updateRateCalendar';
