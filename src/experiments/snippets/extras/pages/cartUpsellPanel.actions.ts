import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './cartUpsellPanel.constants';

export const setUpsellStep = createAction<{ step?: number }>(CONSTANTS.SET_UPSELL_STEP);
