import AsyncStorage from '@react-native-async-storage/async-storage';
import { deviceStorage } from './deviceStorage';

const long = 'ä1'.repeat(300_000);

beforeEach(() => deviceStorage.removeItem('k'));

test('a long text comes back whole, and leaves nothing behind when a short one replaces it', async () => {
  await deviceStorage.setItem('k', long);
  expect((await deviceStorage.getItem('k')) === long).toBe(true);
  const entries = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  expect(Math.max(...entries.map(([, text]) => text?.length ?? 0))).toBeLessThan(1_000_000);

  await deviceStorage.setItem('k', 'short');
  expect(await deviceStorage.getItem('k')).toBe('short');
  expect(await AsyncStorage.getAllKeys()).toEqual(['k']);
});

test('a save that finds the storage full leaves the text before it', async () => {
  await deviceStorage.setItem('k', long);
  jest.spyOn(AsyncStorage, 'setItem').mockResolvedValueOnce().mockRejectedValueOnce(new Error('full'));

  await expect(deviceStorage.setItem('k', 'b'.repeat(long.length))).rejects.toThrow('full');
  expect((await deviceStorage.getItem('k')) === long).toBe(true);
});
