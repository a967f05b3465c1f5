import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_FULL_TEXT_SEARCH');
