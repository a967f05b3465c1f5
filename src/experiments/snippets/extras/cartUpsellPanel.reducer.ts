import { handleActions } from '@/core/actionKit';

export interface CartUpsellPanelState {
  step: number;
}

declare module '@/core/store/state' {
  interface UiState {
    cartUpsellPanel: CartUpsellPanelState;
  }
}

export const cartUpsellPanelReducer = handleActions<CartUpsellPanelState>({}, { step: 0 });
