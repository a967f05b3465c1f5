import { createConstants } from '@/core/actionKit';
import { PRODUCT_RESPONSES } from '@/shop/catalog/catalogData/catalogData.constants';

export const CONSTANTS = {
  ...PRODUCT_RESPONSES,
  ...createConstants('SHOW_MAP', 'GET_ORDER_ITEMS', 'CLEAR_ORDER_ITEMS', 'NOOP'),
} as const;
