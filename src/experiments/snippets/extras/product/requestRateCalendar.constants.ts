import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_RATE_CALENDAR');
