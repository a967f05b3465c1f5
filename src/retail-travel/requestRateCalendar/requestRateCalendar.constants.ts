import { createConstants } from '@/core/actionKit';
import {
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/retail-travel/requestSearchResults/search.fetchStates';

export const CONSTANTS = createConstants('GET_RATE_CALENDAR');

export const STATUS = { STATE_PENDING, STATE_PROCESSING, STATE_COMPLETE, STATE_ERROR };
