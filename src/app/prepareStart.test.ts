import { deviceStorage } from '@/platform/deviceStorage';
import { prepareStart } from './prepareStart';

test('a storage that does not respond keeps nobody from the first screen', async () => {
  jest.useFakeTimers();
  // No store is loaded here, so the saved state never comes, either.
  jest.spyOn(deviceStorage, 'getItem').mockReturnValue(new Promise(() => undefined));
  const started = prepareStart();
  await jest.advanceTimersByTimeAsync(30_000);
  await expect(started).resolves.toBeDefined();
});
