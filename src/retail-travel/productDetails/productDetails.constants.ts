import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'GET_PRODUCT_DETAILS',
  'SHOW_MAP',
  'GET_CATALOG_DATA',
  'CLEAR_CATALOG_DATA',
  'GET_ORDER_ITEMS',
  'CLEAR_ORDER_ITEMS',
  'NOOP',
);
