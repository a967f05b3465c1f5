import { createConstants } from '@/core/actionKit';

export const { TOGGLE_FAVORITED_PRODUCT } = createConstants('TOGGLE_FAVORITED_PRODUCT');
