import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('CATALOG_GET_PRODUCT_DATA');
