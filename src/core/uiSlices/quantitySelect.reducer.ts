import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { type FailureMarks, keepFailure } from '@/core/store/failures';
import type * as actions from './quantitySelect.actions';
import { CHANGE_QUANTITY, RESET_QUANTITY } from './uiSlices.constants';

export interface QuantitySelectState extends FailureMarks {
  /** Counts by the id of their picker. */
  components: Readonly<Record<string, number>>;
}

declare module '@/core/store/state' {
  interface UiState {
    quantitySelect: QuantitySelectState;
  }
}

const logger = createLogger('orbel-reactor.quantitySelect.reducer');

export const quantitySelectReducer = handleActions<QuantitySelectState, ActionsOf<typeof actions>>(
  {
    [CHANGE_QUANTITY]: {
      next: (state, { payload }) => {
        logger.log('quantitySelect state done', state, payload);
        return { ...state, components: { ...state.components, [payload.id]: payload.newCount } };
      },
      throw: keepFailure(logger),
    },
    [RESET_QUANTITY]: {
      next: (state, { payload }) => {
        logger.log('quantitySelect resetQuantity state done', state, payload);
        return { ...state, components: { ...state.components, ...payload } };
      },
      throw: keepFailure(logger, 'quantitySelect resetQuantity state error'),
    },
  },
  { components: {} },
);
