/** Everything that can be asked of the order that has just been booked. */
export * from '../extras/checkout/confirmationOrder.selectors';
export * from '../extras/checkout/confirmationTravel.selectors';
export * from '@/shop/checkout/bookedItem.selectors';
export * from '@/shop/checkout/bookedProduct.selectors';
export * from '@/shop/checkout/confirmation.selectors';
export * from '@/shop/checkout/itinerary.selectors';
export * from '@/shop/checkout/promotion.selectors';
