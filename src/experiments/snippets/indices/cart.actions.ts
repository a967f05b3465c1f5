/** Everything that can be done with the cart, from its first line to the payment. */
export * from '../extras/cart/cartEdits.flows';
export * from '../extras/cart/cartPayments.flows';
export * from '../extras/cart/webCheckout.actions';
export { PROMO_CODE_ERRORS } from '@/shop/cart/cart.constants';
export * from '@/shop/cart/cart.load';
export * from '@/shop/cart/cart.payments';
export * from '@/shop/cart/cart.write';
export { _getSkusWithQuantityEncodedInKeys } from '@/shop/cart/quantityCheck';
export * from '@/shop/checkout/cart.booking';
export * from '@/shop/checkout/cart.checkout';
