import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './cartUpsellPanel.constants';

export const setUpsellStep = createAction(CONSTANTS.SET_UPSELL_STEP, (payload: { step?: number }) => payload);
