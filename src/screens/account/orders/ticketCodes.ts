import type { Ticket } from '@/api/types/bookings';
import type { StoreApi } from '@/core/actionKit';
import { loadTicketCodes } from '@/shop/account/myAccount.actions';
import { getFilteredOrders, ticketCodes } from '@/shop/account/myAccount.selectors';
import { urlWithDomain } from '@/ui/htmlText';
import { ticketsOf } from './orders.selectors';

export const qrCodeOf = ({ Barcodes }: Ticket) =>
  [Barcodes?.Barcode ?? []].flat().find(({ Symbology }) => Symbology === 'QR');

/** Of the picture of its code. */
export const codeAddress = (ticket: Ticket): string | undefined => urlWithDomain(qrCodeOf(ticket)?.ImageUrl);

/**
 * Keeps the codes of all tickets that are still to be used, for doors without a network. The phone's own cache of pictures
 * does not do: an iPhone drops what is older than a week.
 */
export const keepTicketCodes =
  () =>
  ({ dispatch, getState }: StoreApi) => {
    const tickets = getFilteredOrders(getState()).flatMap(({ OrderItems }) => ticketsOf(OrderItems?.OrderItem));
    const addresses = tickets.flatMap((ticket) => codeAddress(ticket) ?? []);
    return dispatch(loadTicketCodes(addresses, ticketCodes(getState())));
  };
