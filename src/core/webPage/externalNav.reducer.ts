import { type Action, type ActionOf, handleActions } from '@/core/actionKit';
import { pageLocation } from '@/core/environment/pageLocation';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_SAVE } from '@/core/persistence/notices';
import { logOnly } from '@/core/store/failures';
import type { navigateAfterStateSaved } from './externalNav.actions';
import { EXTERNAL_NAVIGATE } from './externalNav.constants';

export interface ExternalNavState {
  /** Where to go: a path of the seller's web site or a whole address. It stays until the session is reset. */
  location?: string;
}

declare module '@/core/store/state' {
  interface UiState {
    externalNav: ExternalNavState;
  }
}

const logger = createLogger('orbel-app-retail-travel.externalNav.reducer');

export const externalNavReducer = handleActions<
  ExternalNavState,
  ActionOf<typeof navigateAfterStateSaved> | Action<typeof STORAGE_SAVE>
>(
  {
    [EXTERNAL_NAVIGATE]: {
      next: (state, { payload }) => {
        logger.log('external nav next', payload);
        return { ...state, location: payload };
      },
      throw: logOnly(logger.error, 'external nav error'),
    },
    [STORAGE_SAVE]: {
      next: (state) => {
        logger.log('external nav SAVE next');
        const { location } = state;
        if (location) setTimeout(() => (pageLocation.href = location), 10);
        return state;
      },
      throw: logOnly(logger.error, 'external nav SAVE error'),
    },
  },
  {},
);
