import * as Updates from 'expo-updates';
import { updates } from './updates';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  addUpdatesStateChangeListener: () => ({ remove() {} }),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(async () => undefined),
}));

const check = jest.mocked<() => Promise<unknown>>(Updates.checkForUpdateAsync);
const fetchUpdate = jest.mocked<() => Promise<unknown>>(Updates.fetchUpdateAsync);

beforeEach(() => Object.assign(globalThis, { __DEV__: false }));
afterEach(() => Object.assign(globalThis, { __DEV__: true }));

const isAvailable = async () => ({ isAvailable: true, isNew: true });
const isCalledBack = async () => ({ isAvailable: false, isNew: false, isRollBackToEmbedded: true });

test.each([
  ['nothing new', async () => ({ isAvailable: false }), true, 'UP_TO_DATE', 0],
  ['an update', isAvailable, true, 'UPDATE_INSTALLED', 1],
  ['an update that arrives while the app is in use', isAvailable, false, 'UPDATE_INSTALLED', 0],
  ['all updates called back', isCalledBack, true, 'UPDATE_INSTALLED', 1],
  ['no connection', () => Promise.reject(new Error('offline')), true, 'UNKNOWN_ERROR', 0],
])('with %s the check ends, and restarts only what may be', async (_, response, mayRestart, lastStatus, restarts) => {
  jest.mocked(Updates.reloadAsync).mockClear();
  check.mockImplementation(response);
  fetchUpdate.mockImplementation(response);
  const seen: string[] = [];
  const options = { installMode: 'immediate', mayRestart: () => mayRestart } as const;
  await updates.sync(options, (status) => seen.push(status), jest.fn());
  expect([seen.at(-1), jest.mocked(Updates.reloadAsync).mock.calls.length]).toEqual([lastStatus, restarts]);
});
