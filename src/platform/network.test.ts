import NetInfo from '@react-native-community/netinfo';
import { onConnectionChange } from './network';

test.each([
  ['wifi', true, {}, [{ type: 'wifi', effectiveType: 'unknown' }]],
  ['vpn', true, {}, [{ type: 'wifi', effectiveType: 'unknown' }]],
  ['cellular', true, { cellularGeneration: '4g' }, [{ type: 'cellular', effectiveType: '4g' }]],
  ['cellular', true, { cellularGeneration: null }, [{ type: 'cellular', effectiveType: 'unknown' }]],
  ['none', false, null, [{ type: 'none', effectiveType: 'unknown' }]],
  ['unknown', null, null, []],
])('the phone reports %s, connected %s', (type, isConnected, details, expected) => {
  const heard: unknown[] = [];
  jest.mocked(NetInfo.addEventListener).mockImplementationOnce((listener) => {
    Reflect.apply(listener, undefined, [{ type, isConnected, details }]);
    return () => {};
  });
  onConnectionChange((connection) => heard.push(connection));
  expect(heard).toEqual(expected);
});
