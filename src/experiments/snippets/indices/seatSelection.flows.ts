/** The ways from tickets over seats to the cart. */
export * from '../extras/tickets/seatClick.flows';
export * from '../extras/tickets/seatMap.flows';
export * from '../extras/tickets/seatQuantity.flows';
export * from '@/shop/buying/chooseSeats';
export * from '@/shop/buying/seatsToCart';
