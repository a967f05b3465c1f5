import type { ComponentType } from 'react';
import type { OrderItem } from '@/api/types/orderItems';
import type { BookingResponse } from '@/api/types/orders';
import { formatUsd } from '@/core/util/money';
import { ErrorBoundary } from '@/platform/ErrorBoundary';
import { ticketInfo } from '@/shop/checkout/bookedItem.selectors';
import { catalogDetails } from '@/shop/checkout/bookedProduct.selectors';
import { ORDER_ITEM_TYPE } from '../orderItemTypes';
import { ConfirmationAttractionDetails } from './items/attraction';
import { ConfirmationHotelDetails } from './items/hotel';
import { ItemDetails, type ItemViewProps, useBookedProduct } from './items/ItemDetails';
import { ConfirmationShowDetails } from './items/show';
import { ConfirmationTourDetails } from './items/tour';
import { KeyValuePair } from './rows';

interface ConfirmationDetailsProps {
  orderItems: readonly OrderItem[];
  confirmation: BookingResponse;
}

/** Every booked item, each as its kind wants it. */
export const ConfirmationDetails = ({ orderItems, confirmation }: ConfirmationDetailsProps) =>
  orderItems.map((item, index) => {
    const View = views[item['@xsi.type'] ?? ''] ?? OtherDetails;
    return (
      <ErrorBoundary key={item['@ItemId'] ?? index}>
        <View orderItem={item} confirmation={confirmation} />
      </ErrorBoundary>
    );
  });

const OtherDetails = ({ orderItem: item }: ItemViewProps) => {
  const { hasTimedInventory } = catalogDetails(useBookedProduct(item));
  const { startDate, startTime, ticketType, ticketQuantity, ticketTotal } = ticketInfo(item);
  return (
    <ItemDetails title={item['@ProductName']} item={item}>
      {ticketType && <KeyValuePair name="Ticket Type" value={ticketType} />}
      {startDate && <KeyValuePair name="Date" value={hasTimedInventory ? startTime : startDate} />}
      <KeyValuePair name="Quantity" value={ticketQuantity} />
      <KeyValuePair name="Total" value={formatUsd(ticketTotal)} />
    </ItemDetails>
  );
};

const views: Readonly<Record<string, ComponentType<ItemViewProps> | undefined>> = {
  [ORDER_ITEM_TYPE.SHOW]: ConfirmationShowDetails,
  [ORDER_ITEM_TYPE.ATTRACTION]: ConfirmationAttractionDetails,
  [ORDER_ITEM_TYPE.TOUR]: ConfirmationTourDetails,
  [ORDER_ITEM_TYPE.HOTEL]: ConfirmationHotelDetails,
};
