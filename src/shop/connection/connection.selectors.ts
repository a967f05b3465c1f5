import { SERVERS } from '@/api/environment.initialize';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { STATUS, TYPES } from './connection.constants';

export const connection = (state: AppState) => state.connection;

export const connectionStatus = (state: AppState) => connection(state).status;

export const connectionType = (state: AppState) => connection(state).type;

/** @public */
export const isConnected = (state: AppState) => connection(state).status === STATUS.CONNECTED;

/** @public */
export const isConnectionWifi = (state: AppState) => connectionType(state) === TYPES.WIFI;

/** @public */
export const isConnectionCellular = (state: AppState) => connectionType(state) === TYPES.CELLULAR;

export const getSelectedServer = (state: AppState) => connection(state).server;

/** The key of the selected server among `SERVERS`. @public */
export const getServerID = createSelector([getSelectedServer], (server) => {
  const found = server && Object.entries(SERVERS).find(([, { HOST }]) => HOST === server.HOST);
  return found ? found[0] : null;
});
