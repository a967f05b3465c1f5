import { formatUsd } from '@/core/util/money';
import {
  containsBarcodes,
  ticketInfo,
  ticketPickupInstructions,
  ticketsUrl,
} from '@/shop/checkout/bookedItem.selectors';
import { catalogDetails } from '@/shop/checkout/bookedProduct.selectors';
import { ImageRow, KeyValuePair, List, Note, Subtitle } from '../rows';
import { ItemDetails, type ItemViewProps, TaxRow, useBookedProduct } from './ItemDetails';
import { PrintOrScan } from './PrintOrScan';

export const ConfirmationAttractionDetails = ({ orderItem: item, confirmation }: ItemViewProps) => {
  const details = catalogDetails(useBookedProduct(item), item);
  const tickets = ticketInfo(item);
  return (
    <ItemDetails title="Attraction Details" item={item}>
      {containsBarcodes(item) ? (
        <Note message={`Your tickets will be emailed to ${confirmation.BillingInfo?.Email ?? ''}`} />
      ) : (
        <HowToGetTickets item={item} />
      )}
      <ImageRow productName={item['@ProductName']} catalogDetails={details} />
      <KeyValuePair name="Ticket Holder" value={tickets.ticketHolder} />
      <KeyValuePair name="Confirmation Number" value={tickets.confirmationNumber} />
      <KeyValuePair name="Ticket Type" value={tickets.ticketType} />
      <KeyValuePair name="Description" value={item.Notes} />
      <KeyValuePair name="Quantity" value={tickets.ticketQuantity} />
      {details.hasTimedInventory ? (
        <KeyValuePair name="Attraction time" value={tickets.startTime} />
      ) : (
        <>
          <KeyValuePair name="Attraction date" value={tickets.startDate} />
          <KeyValuePair name="Hours of operation" value={details.hoursOfOperation} />
        </>
      )}
      <KeyValuePair name="Price" value={formatUsd(tickets.ticketPrice)} />
      <KeyValuePair name="Fee" value={formatUsd(tickets.ticketServiceFee)} />
      <TaxRow item={item} />
      <KeyValuePair name="Total" value={formatUsd(tickets.ticketTotal)} />
    </ItemDetails>
  );
};

const HowToGetTickets = ({ item }: { item: ItemViewProps['orderItem'] }) => {
  const { pickupInstructions, pickupEligibility } = ticketPickupInstructions(item);
  const link = ticketsUrl(item);
  return (
    <>
      {pickupInstructions.length > 0 &&
        (link ? (
          <PrintOrScan link={link} place="attraction" />
        ) : (
          <>
            <Subtitle>Ticket Pickup Instructions:</Subtitle>
            <List items={pickupInstructions} />
          </>
        ))}
      {pickupEligibility && <Note message={pickupEligibility} />}
    </>
  );
};
