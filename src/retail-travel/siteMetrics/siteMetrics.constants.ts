import { createConstants } from '@/core/actionKit';
import {
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_NETWORK_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/retail-travel/requestSearchResults/search.fetchStates';

export const CONSTANTS = createConstants('GET_PRODUCT_VIEW_ITEM', 'GET_PRODUCT_ORDERS', 'GET_PROMOTION_VIEWS');

export const STATUS = { STATE_PENDING, STATE_PROCESSING, STATE_COMPLETE, STATE_ERROR, STATE_NETWORK_ERROR };
