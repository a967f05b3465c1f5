/** The ways from tickets over seats to the cart. */
export {
  seatSelect,
  seatSelectAndContinueToCartOrBilling,
  seatSelectAndContinueToConfirm,
  selectItemQuantity,
} from '@/shop/buying/chooseSeats';
export {
  addToCart_goToCart,
  addToMobileCartFromSkuSelection,
  createCart_goToBilling,
  getSeatAssignmentAndAvailability,
  loadSeatMapPage,
  removeExpiredSeats,
  requestSeatAssignment,
} from '@/shop/buying/seatsToCart';
export { nonContiguousSeatSelect } from '../extras/seatClick.flows';
export {
  addToCartFromAssignedSeating,
  addToCartFromSkuSelection,
  buyNowFromAssignedSeating,
  buyNowFromSkuSelection,
  buyNowOrGoToSeatMapModal,
  buyNowOrGoToSeatMapPage,
  closeSeatMap,
  continueFromAssignedSeating,
  goToSeatMap,
  goToSeatSelection,
} from '../extras/seatMap.flows';
export {
  selectGAAndContine,
  transferSeatsToDate,
  updateQuantityAndRequestNonContiguousSeats,
  updateQuantityAndRequestSeats,
} from '../extras/seatQuantity.flows';
