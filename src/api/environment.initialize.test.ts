import { envInfo } from '@/core/environment/envInfo';
import { deviceStorage } from '@/platform/deviceStorage';
import { getServer, initialize, readServerFromStorage, saveServer } from './environment.initialize';
import { urls } from './service.urls';

beforeEach(() => deviceStorage.removeItem('@server'));

const chosen = () => [envInfo.name, envInfo.type, envInfo.serverNumber, envInfo.host];

test('a first start chooses the live server and keeps the choice', async () => {
  await expect(initialize()).resolves.toBe(true);
  await expect(getServer()).resolves.toBe('LIVE');
  expect(chosen()).toEqual(['', 'production', '', 'ios.example.com']);
  expect(urls().SEARCH_RESULTS).toBe('https://ws.example.net/example.ios/services/rs/api/platform/v1/requestSearch');
});

test('a chosen test server is used at once and at later starts', async () => {
  await saveServer('TEST05');
  expect(chosen()).toEqual(['test', 'development', '05', 'test05-ios.example.com']);
  expect(urls().REQUEST_LOGIN).toBe('https://test05-ws.example.net/example.ios/services/api/userprofile/v1');

  await saveServer('TEST12');
  await deviceStorage.setItem('@server', 'TEST05');
  await expect(initialize()).resolves.toBe(true);
  expect(envInfo.host).toBe('test05-ios.example.com');
});

test('a stored server that no longer exists changes nothing, and the start goes on', async () => {
  await saveServer('TEST05');
  await deviceStorage.setItem('@server', 'constructor');
  await expect(initialize()).resolves.toBe(false);
  expect(envInfo.host).toBe('test05-ios.example.com');
});

test('a storage that refuses is reported, not thrown', async () => {
  const refusing = jest.spyOn(deviceStorage, 'getItem').mockRejectedValue(new Error('no'));
  await expect(initialize()).resolves.toBe(false);
  refusing.mockRestore();
});

test('a build for production passes over a stored test server and refuses to choose one', async () => {
  await deviceStorage.setItem('@server', 'TEST05');
  Object.assign(globalThis, { __BUILD_CONFIG__: { ENV: 'production' } });
  await jest.isolateModulesAsync(async () => {
    const shipped = jest.requireActual<typeof import('./environment.initialize')>('./environment.initialize');
    const server = jest.requireActual<typeof import('@/core/environment/envInfo')>('@/core/environment/envInfo');
    await expect(shipped.initialize()).resolves.toBe(true);
    await shipped.saveServer('TEST07');
    expect(server.envInfo.host).toBe('ios.example.com');
  });
  Reflect.deleteProperty(globalThis, '__BUILD_CONFIG__');
});

test('a reader that knows another server is told of the stored one, which stays unapplied', async () => {
  await saveServer('TEST05');
  await deviceStorage.setItem('@server', 'LIVE');
  const told = jest.fn();
  await expect(readServerFromStorage('', told)).resolves.toBe(true);
  expect(told).toHaveBeenCalledWith('LIVE');
  expect(envInfo.host).toBe('test05-ios.example.com');
});
