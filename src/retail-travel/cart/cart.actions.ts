import { createAction } from '@/core/actionKit';
import type { CartStatus } from '@/retail-travel/apis/cart.states';
import { CONSTANTS } from './cart.constants';

export const updateCartStatus = createAction<CartStatus>(CONSTANTS.UPDATE_CART_STATUS);
