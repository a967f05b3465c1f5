import { createConstants } from '@/core/actionKit';
import {
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_NETWORK_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/retail-travel/requestSearchResults/search.fetchStates';

export const CONSTANTS = createConstants('GET_RECENT_PRODUCTS', 'ADD_RECENT_PRODUCT', 'SAVE_RECENT_PRODUCTS_MAX');

export const STATUS = { STATE_PENDING, STATE_PROCESSING, STATE_COMPLETE, STATE_ERROR, STATE_NETWORK_ERROR };
