import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_GIFT_CARDS');
