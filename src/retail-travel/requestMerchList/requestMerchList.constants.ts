import { createConstants } from '@/core/actionKit';

export const STATUS = {
  STATE_PENDING: 'pending',
  STATE_PROCESSING: 'processing',
  STATE_COMPLETE: 'complete',
  STATE_ERROR: 'error',
} as const;

export const CONSTANTS = createConstants('GET_MERCH_LIST', 'GET_CROSS_SELL', 'SET_URL_MERCH_LIST');
