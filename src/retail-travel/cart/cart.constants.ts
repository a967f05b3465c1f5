import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('RESET_CART');
