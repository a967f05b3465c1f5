import { createAction } from '@/core/actionKit';
import { CONSTANTS, STATUS, TYPES } from './connection.constants';

export interface Connection {
  type: string;
  /** Of cellular networks, such as "4g". */
  effectiveType: string;
}

const WORKING: readonly string[] = [TYPES.WIFI, TYPES.CELLULAR];

/** Takes over what the phone reports of its network. */
export const changeConnectionStatus = createAction(
  CONSTANTS.CHANGE_CONNECTION_STATUS,
  ({ type, effectiveType }: Connection) => ({
    status: WORKING.includes(type) ? STATUS.CONNECTED : STATUS.NOT_CONNECTED,
    type,
    effectiveType,
  }),
  (reported) => reported,
);
