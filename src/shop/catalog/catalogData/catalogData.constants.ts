import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('CATALOG_GET_PRODUCT_DATA');

/** Answers about products, which the catalogue and the open product both keep. */
export const PRODUCT_ANSWERS = createConstants('GET_PRODUCT_DETAILS', 'GET_CATALOG_DATA', 'CLEAR_CATALOG_DATA');
