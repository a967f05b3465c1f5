import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './cart.constants';
import type { CartStatus } from './cart.states';

export const updateCartStatus = createAction<CartStatus>(CONSTANTS.UPDATE_CART_STATUS);
