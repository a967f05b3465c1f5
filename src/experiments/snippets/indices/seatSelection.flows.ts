/** The ways from tickets over seats to the cart. */
export * from '@/shop/buying/chooseSeats';
export * from '@/shop/buying/seatsToCart';
export * from '../extras/seatClick.flows';
export * from '../extras/seatMap.flows';
export * from '../extras/seatQuantity.flows';
