import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_PRODUCT_VIEW_ITEM', 'GET_PRODUCT_ORDERS', 'GET_PROMOTION_VIEWS');
