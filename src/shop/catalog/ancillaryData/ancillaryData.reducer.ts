import type { AncillaryElement } from '@/api/types/products';
import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_RECORD } from '@/core/util/empty';
import type { getAncillaryData } from './ancillaryData.actions';
import { CONSTANTS } from './ancillaryData.constants';

/** By name of the list. */
export type AncillaryDataState = Readonly<Record<string, readonly AncillaryElement[] | undefined>>;

declare module '@/core/store/state' {
  interface AppState {
    ancillaryData: AncillaryDataState;
  }
}

const logger = createLogger('orbel-app-retail-travel.ancillaryData.reducer');

/** What airports, airlines and aircraft are called. */
export const ancillaryDataReducer = handleActions<AncillaryDataState, ActionOf<typeof getAncillaryData>>(
  {
    [CONSTANTS.GET_ANCILLARY_DATA]: {
      start: logOnly(logger.log, 'started receiving ancillary data'),
      next: (state, { payload, meta: { dataName } }) => {
        logger.log('done receiving ancillary data', state, payload);
        return deepEqual(state[dataName], payload) ? state : { ...state, [dataName]: payload };
      },
      throw: logOnly(logger.error, 'error receiving ancillary data'),
    },
  },
  EMPTY_RECORD,
);
