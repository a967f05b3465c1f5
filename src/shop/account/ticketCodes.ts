import type { Barcode, Ticket } from '@/api/types/bookings';
import type { StoreApi } from '@/core/actionKit';
import { keepOnlyTicketCodes, loadTicketCode } from './myAccount.actions';
import { getFilteredOrders, ticketCodes } from './myAccount.selectors';

export const qrCodeOf = ({ Barcodes }: Ticket): Barcode | undefined =>
  [Barcodes?.Barcode ?? []].flat().find(({ Symbology }) => Symbology === 'QR');

/**
 * Keeps the codes of all tickets that are still to be used, for doors without a network. The phone's own cache of pictures
 * does not do: an iPhone drops what is older than a week.
 */
export const keepTicketCodes =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    const tickets = getFilteredOrders(getState()).flatMap(
      ({ OrderItems }) => OrderItems?.OrderItem?.TicketingInfo?.Tickets?.Ticket ?? [],
    );
    const addresses = tickets.flatMap((ticket) => qrCodeOf(ticket)?.ImageUrl ?? []);
    dispatch(keepOnlyTicketCodes(addresses));
    const held = ticketCodes(getState());
    await Promise.all(
      addresses.filter((address) => !held[address]).map((address) => dispatch(loadTicketCode(address))),
    );
  };
