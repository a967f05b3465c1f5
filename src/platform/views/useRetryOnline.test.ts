import NetInfo, { type NetInfoChangeHandler } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import { useRetryOnline } from './useRetryOnline';

test.each([
  ['without a network is tried again when it is back', ['none', 'none', 'wifi', 'cellular'], 1],
  ['online is left alone until the network was gone', ['wifi', 'cellular'], 0],
])('what fails %s', async (_, [now, ...later], attempts) => {
  const listeners = new Set<NetInfoChangeHandler>();
  const tell = (listener: NetInfoChangeHandler, type = '') =>
    Reflect.apply(listener, undefined, [{ type, isConnected: type !== 'none', details: {} }]);
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listeners.add(listener);
    tell(listener, now);
    return () => void listeners.delete(listener);
  });
  const { result } = await renderHook(useRetryOnline);
  await act(async () => result.current.fail());
  for (const type of later) await act(async () => listeners.forEach((listener) => tell(listener, type)));
  expect(result.current.attempt).toBe(attempts);
});
