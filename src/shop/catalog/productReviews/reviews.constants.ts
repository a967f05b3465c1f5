import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_PRODUCT_REVIEWS', 'GET_REVIEW_STATISTICS');
