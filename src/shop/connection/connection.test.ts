import { changeConnectionStatus } from './connection.actions';
import { connection } from './connection.reducer';

test.each([
  ['wifi', 'unknown', 'CONNECTED'],
  ['cellular', '3g', 'CONNECTED'],
  ['none', 'unknown', 'NOT_CONNECTED'],
])('a phone on %s is %s', (type, effectiveType, status) => {
  const state = connection(undefined, changeConnectionStatus({ type, effectiveType }));
  expect(state).toEqual({ status, type, effectiveType });
});
