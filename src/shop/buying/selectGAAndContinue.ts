import type { StoreApi } from '@/core/actionKit';
import { takeSelectedQuantity } from './chooseSeats';
import { addToCart_goToCart, createCart_goToBilling, type PurchaseOptions } from './seatsToCart';

interface GeneralAdmission extends PurchaseOptions {
  /** Of the ticket type: its equivalency key, and its item id. */
  key: string;
  itemId?: string;
  /** Adds the tickets to the cart. Else they become a cart of their own, which is paid at once. */
  keepsCart: boolean;
}

/** Buys tickets without seats, in the chosen number, in place of the chosen seats. */
export const selectGAAndContinue =
  ({ key, itemId, keepsCart, ...options }: GeneralAdmission) =>
  async (api: StoreApi) => {
    const shortage = await takeSelectedQuantity(api, { ItemId: itemId, EquivalencyKey: key });
    if (shortage) return shortage;
    return keepsCart ? addToCart_goToCart({ ...options, isAll: true }) : createCart_goToBilling(options);
  };
