import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import type { setUpsellStep } from './cartUpsellPanel.actions';
import { CONSTANTS } from './cartUpsellPanel.constants';

interface CartUpsellPanelState {
  step?: number;
}

declare module '@/core/store/state' {
  interface UiState {
    cartUpsellPanel: CartUpsellPanelState;
  }
}

const logger = createLogger('orbel-app-retail-travel.cartUpsellPanel.reducer');

export const cartUpsellPanelReducer = handleActions<CartUpsellPanelState, ActionOf<typeof setUpsellStep>>(
  {
    [CONSTANTS.SET_UPSELL_STEP]: {
      next: (panel, { payload: { step } }) => {
        logger.log('setting cart upsell panel step');
        return { ...panel, step };
      },
      throw: logOnly(logger.error, 'error setting cart upsell panel step'),
    },
  },
  { step: 0 },
);
