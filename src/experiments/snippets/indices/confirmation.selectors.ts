/** Everything that can be asked of the order that has just been booked. */
export {
  containsBarcodes,
  fulfillmentInfo,
  fullAdultNames,
  getTerms,
  hotelKeyValues,
  hotelRoomDetails,
  hotelRooms,
  ticketInfo,
  ticketPickupInstructions,
  ticketsUrl,
  tourKeyValues,
} from '@/shop/checkout/bookedItem.selectors';
export {
  catalogDetails,
  catalogProduct,
  getHoursOfOperation,
  mapHref,
  providerName,
  venueInfo,
} from '@/shop/checkout/bookedProduct.selectors';
export {
  billingInfo,
  confirmationSel,
  orderInfo,
  orderItems,
  orderProcessingFee,
  paymentInfo,
  promoCode,
} from '@/shop/checkout/confirmation.selectors';
export { getItinerary, shouldShowItinerary } from '@/shop/checkout/itinerary.selectors';
export { promoItemTerms, promoName } from '@/shop/checkout/promotion.selectors';
export {
  confirmationInsuranceCoveredEventLineItemsSelector,
  containsOnlyRestaurants,
  paymentInfoSummary,
  resortFeeInfo,
  termsAndConditionsHref,
} from '../extras/confirmationOrder.selectors';
export {
  airItemFromPackage,
  airlineConfirmationNumbers,
  flattenFlights,
  flightPassengers,
  getSelectedSeatsFromAirItem,
  hotelItemFromPackage,
  limoInfo,
  packageHotelItems,
} from '../extras/confirmationTravel.selectors';
