import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import type { changeConnectionStatus, Connection } from './connection.actions';
import { CONSTANTS, STATUS } from './connection.constants';

interface ConnectionState extends Connection {
  status: keyof typeof STATUS;
  /** States saved on phones may hold one. */
  server?: { HOST?: string };
}

declare module '@/core/store/state' {
  interface AppState {
    connection: ConnectionState;
  }
}

const logger = createLogger('orbel-app-adnz-native.connection.reducer');
const unknown: ConnectionState = { status: STATUS.UNKNOWN, type: STATUS.UNKNOWN, effectiveType: STATUS.UNKNOWN };

/** Whether the phone is online, and how. */
export const connection = handleActions<ConnectionState, ActionOf<typeof changeConnectionStatus>>(
  {
    [CONSTANTS.CHANGE_CONNECTION_STATUS]: {
      next: (state, { type, payload }) => {
        logger.log(`${type}, set status`, state, payload);
        return { ...state, ...payload };
      },
      throw: (state, action) => {
        logger.error(`${action.type} error`, state, action);
        return { ...state, ...unknown };
      },
    },
  },
  unknown,
);
