import type { JsonRecord } from '../json';
import type { Offer } from './offer';

const ticketed = ['SHOW', 'TOUR', 'ATTRACTION', 'CLUB'];

/** One ticket a guest: its seat, if it has one, and the codes that open the door, if they are not on a page of their own. */
export const ticketRecords = (
  { item, sku, product }: Offer,
  confirmation: string,
  host: string,
  seats: readonly JsonRecord[] = [],
): JsonRecord[] =>
  Array.from({ length: ticketed.includes(product.type) ? item.quantity : 0 }, (_, index) => {
    const Data = `${confirmation}-${index + 1}`;
    const ImageUrl = sku.tickets === 'picture' ? `https://${host}/artwork/codes/${Data}.png` : undefined;
    const hasCodes = sku.tickets === 'picture' || sku.tickets === 'code';
    return {
      '@Id': Data,
      ...(seats[index] && { Seat: seats[index] }),
      ...(hasCodes && {
        Barcodes: {
          Barcode: [
            { Symbology: 'CODE128', Data },
            { Symbology: 'QR', Data, ...(ImageUrl && { ImageUrl }) },
          ],
        },
      }),
    };
  });
