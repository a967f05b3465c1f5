/** Everything that can be read of the offer to insure the cart. */
export * from '../extras/cart/insuranceOffer.selectors';
export * from '@/shop/cart/insuranceOffer.selectors';
