import * as Updates from 'expo-updates';
import { updates } from './updates';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  addUpdatesStateChangeListener: () => ({ remove() {} }),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: async () => ({ isNew: true }),
  reloadAsync: async () => undefined,
}));

const check = jest.mocked<() => Promise<unknown>>(Updates.checkForUpdateAsync);

beforeEach(() => Object.assign(globalThis, { __DEV__: false }));
afterEach(() => Object.assign(globalThis, { __DEV__: true }));

test.each([
  ['nothing new', async () => ({ isAvailable: false }), 'UP_TO_DATE'],
  ['an update', async () => ({ isAvailable: true }), 'UPDATE_INSTALLED'],
  ['no connection', () => Promise.reject(new Error('offline')), 'UNKNOWN_ERROR'],
])('with %s the app does not wait for ever', async (_, response, lastStatus) => {
  check.mockImplementationOnce(response);
  const seen: string[] = [];
  await updates.sync({ installMode: 'immediate' }, (status) => seen.push(status), jest.fn());
  expect(seen.at(-1)).toBe(lastStatus);
});
