import { termsWithTypeCodes } from '@/api/records/orderItem.helpers';
import { TERM_TYPE_CODES } from '@/api/records/product.constants';
import { formatUsd } from '@/core/util/money';
import { ticketInfo, tourKeyValues } from '@/shop/checkout/bookedItem.selectors';
import { catalogDetails, providerName } from '@/shop/checkout/bookedProduct.selectors';
import { ImageRow, KeyValuePair, List, Note, Subtitle } from '../rows';
import { ItemDetails, type ItemViewProps, TaxRow, useBookedProduct } from './ItemDetails';

const { FULFILLMENT_LOCATION, PICKUP_REQUIREMENTS, PICKUP_NAME, CHANGE_POLICY, CUSTOM_RESTRICTION2 } = TERM_TYPE_CODES;

export const ConfirmationTourDetails = ({ orderItem: item }: ItemViewProps) => {
  const product = useBookedProduct(item);
  const details = catalogDetails(product);
  const provider = providerName(product);
  const tour = tourKeyValues(item);
  const instructions = termsWithTypeCodes(item, [FULFILLMENT_LOCATION, PICKUP_REQUIREMENTS]);
  // Whoever is not picked up has to know when it begins.
  const isStartTold = details.hasTimedInventory && !tour.pickupTime;
  const eligibility = termsWithTypeCodes(item, [PICKUP_NAME, CHANGE_POLICY, CUSTOM_RESTRICTION2]).join(' ');
  return (
    <ItemDetails title="Tour Details" item={item}>
      <ImageRow productName={item['@ProductName']} catalogDetails={details} />
      {provider && <KeyValuePair name="Tour Provider" value={provider} />}
      <KeyValuePair name="Description" value={tour.description} />
      <KeyValuePair name="Date" value={isStartTold ? ticketInfo(item).startTime : tour.startTime} />
      <KeyValuePair name="Pick Up Time" value={tour.pickupTime} />
      <KeyValuePair name="Pick Up Location" value={tour.pickupLocation} />
      <KeyValuePair name="Tickets" value={tour.ticketQuantity} />
      <KeyValuePair name="Passenger Names" value={tour.passengerNames} />
      <KeyValuePair name="Confirmation Number" value={tour.confirmationNumber} />
      <KeyValuePair name="Ticket Type" value={tour.ticketType} />
      <KeyValuePair name="Tour Price" value={formatUsd(tour.ticketPrice)} />
      <KeyValuePair name="Tour Fee" value={formatUsd(tour.ticketServiceFee)} />
      <TaxRow item={item} />
      <KeyValuePair name="Tour Total" value={formatUsd(tour.ticketTotal)} />
      {instructions.length > 0 && (
        <>
          <Subtitle>Tour Instructions</Subtitle>
          <List items={instructions} />
        </>
      )}
      {eligibility && <Note message={eligibility} />}
    </ItemDetails>
  );
};
