import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_RECENT_PRODUCTS', 'ADD_RECENT_PRODUCT', 'SAVE_RECENT_PRODUCTS_MAX');
