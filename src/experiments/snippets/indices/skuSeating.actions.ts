/** Everything that can be done to the seats of a performance. */
export { unassignSeatsAndRemoveFromCart } from '@/shop/buying/releaseSeats';
export {
  _getSeatAvailability,
  clearQuantitiesAndResetSeating,
  getSeatAssignment,
  getSeatAvailability,
  resetSkuSeating,
  resetTemporarySeats,
  seatMouseEnter,
  seatMouseLeave,
  setTemporarySeats,
  ticketTypeMouseEnter,
  ticketTypeMouseLeave,
  unassignSeats,
  unsetTemporarySeats,
} from '@/shop/tickets/skuSeating/skuSeating.actions';
export { seatClick } from '../extras/seatClick.flows';
