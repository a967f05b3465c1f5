/** Everything that can be done to the seats of a performance. */
export * from '../extras/tickets/seatClick.flows';
export * from '@/shop/buying/releaseSeats';
export * from '@/shop/tickets/skuSeating/skuSeating.actions';
