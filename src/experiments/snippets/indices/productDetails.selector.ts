/** Everything that can be asked of the open product. */
export * from '../extras/product/eventDays.selectors';
export * from '../extras/product/eventItems.selectors';
export * from '../extras/product/hotelRooms.selectors';
export * from '../extras/product/productPage.selectors';
export * from '../extras/product/productRating.selectors';
export * from '../extras/product/restaurantTables.selectors';
export * from '@/shop/product/eventDays.selectors';
export * from '@/shop/product/eventItems.selectors';
export * from '@/shop/product/productPage.selectors';
export * from '@/shop/product/productState.selectors';
