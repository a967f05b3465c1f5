/** Everything that can be asked of the open product. */
export * from '@/shop/product/eventDays.selectors';
export * from '@/shop/product/eventItems.selectors';
export * from '@/shop/product/hotelRooms.selectors';
export * from '@/shop/product/productPage.selectors';
export * from '@/shop/product/productRating.selectors';
export * from '@/shop/product/productState.selectors';
export * from '../extras/restaurantTables.selectors';
