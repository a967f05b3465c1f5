import type { StoreApi } from '@/core/actionKit';
import { clearSkuQuantities, resetSelectionQtyAndTicketTypes } from './skuQuantities/skuQuantities.actions';
import { resetSkuSeating } from './skuSeating/skuSeating.actions';

/** Forgets the tickets and seats that were chosen for another time. */
export const resetSkuSelection =
  () =>
  ({ dispatch }: StoreApi) => {
    dispatch(clearSkuQuantities());
    dispatch(resetSkuSeating());
    return resetSelectionQtyAndTicketTypes();
  };
