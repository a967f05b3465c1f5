import { createAction } from '@/core/actionKit';
import * as api from './giftCard.api';
import { CONSTANTS } from './giftCard.constants';

export const getGiftCards = createAction(CONSTANTS.GET_GIFT_CARDS, () => api.getGiftCards());
