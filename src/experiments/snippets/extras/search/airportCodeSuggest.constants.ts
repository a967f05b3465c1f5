import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_AIRPORT_CODE_SUGGESTIONS', 'SET_AIRPORT_CODE');
