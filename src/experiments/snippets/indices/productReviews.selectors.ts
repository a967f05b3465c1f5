/** Everything that can be read of reviews and their figures. */
export * from '../extras/catalog/productReviews.selectors';
export * from '@/shop/catalog/productReviews/productReviews.selectors';
