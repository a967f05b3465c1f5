import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'GET_SKU_QUANTITIES',
  'CLEAR_SKU_QUANTITIES',
  'UPDATE_ITEM_QUANTITY',
  'SELECT_QUANTITY',
  'SELECT_TICKET_TYPE',
  'RESET_SELECTION',
);
