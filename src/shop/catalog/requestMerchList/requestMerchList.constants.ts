import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_MERCH_LIST', 'GET_CROSS_SELL', 'SET_URL_MERCH_LIST');
