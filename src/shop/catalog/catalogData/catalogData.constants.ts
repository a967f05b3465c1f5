import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('CATALOG_GET_PRODUCT_DATA');

/** Responses about products, which the catalogue and the open product both keep. */
export const PRODUCT_RESPONSES = createConstants('GET_PRODUCT_DETAILS', 'GET_CATALOG_DATA', 'CLEAR_CATALOG_DATA');
