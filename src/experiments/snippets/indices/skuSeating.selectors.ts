/** Everything that can be read of seats and of the ticket types that have them. */
export * from '../extras/tickets/seatLimits.selectors';
export * from '../extras/tickets/seatMap.selectors';
export * from '../extras/tickets/seatStatus.selectors';
export * from '@/shop/tickets/skuSeating/seatChoice.selectors';
export * from '@/shop/tickets/skuSeating/seatingState.selectors';
export * from '@/shop/tickets/skuSeating/seatOrder.selectors';
