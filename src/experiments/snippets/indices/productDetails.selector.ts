/** Everything that can be asked of the open product. */
export * from '@/shop/product/eventDays.selectors';
export * from '@/shop/product/eventItems.selectors';
export * from '@/shop/product/productPage.selectors';
export * from '@/shop/product/productState.selectors';
export * from '../extras/eventDays.selectors';
export * from '../extras/eventItems.selectors';
export * from '../extras/hotelRooms.selectors';
export * from '../extras/productPage.selectors';
export * from '../extras/productRating.selectors';
export * from '../extras/restaurantTables.selectors';
