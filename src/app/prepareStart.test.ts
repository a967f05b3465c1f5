import { prepareStart } from './prepareStart';

test('a storage that does not respond keeps nobody from the first screen', async () => {
  jest.useFakeTimers();
  // No store is loaded here, so the saved state never comes.
  const started = prepareStart();
  await jest.advanceTimersByTimeAsync(30_000);
  await expect(started).resolves.toBeDefined();
  jest.useRealTimers();
  // The sandbox must not work on when the test has ended.
  await sandbox.controls.arrival('clientExperiment');
});
