import type { JsonRecord } from '../json';
import type { Sku } from '../state';

/** One ticket a guest: its seat, if it has one, and the code that opens the door. */
export const ticketRecords = (
  { tickets }: Sku,
  quantity: number,
  confirmation: string,
  host: string,
  seats: readonly JsonRecord[] = [],
): JsonRecord[] =>
  tickets
    ? Array.from({ length: quantity }, (_, index) => ({
        ...(seats[index] && { Seat: seats[index] }),
        Barcodes: {
          Barcode: [
            {
              Symbology: 'QR',
              Data: `${confirmation}-${index + 1}`,
              ...(tickets === 'picture' && { ImageUrl: `https://${host}/artwork/ticket-qr.png` }),
            },
          ],
        },
      }))
    : [];
