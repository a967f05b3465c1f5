import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('RESET_CART', 'UPDATE_CART_STATUS');
export const { RESET_CONFIRMATION } = createConstants('RESET_CONFIRMATION');
export const { RESET_SESSION } = createConstants('RESET_SESSION');
