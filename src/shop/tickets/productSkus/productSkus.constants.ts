import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'GET_PRODUCT_SKUS',
  'GET_INSIDER_SKUS',
  'SET_CURRENTLY_SELECTED_DATE_TIME',
  'SET_CURRENT_DATE_TIME_SEARCH',
);
