import { act, renderHook } from '@testing-library/react-native';
import { runAlone, useIsUnderWay } from './oneAtATime';

test('a second task is dropped until the first has ended, also when that fails', async () => {
  const { result: busy } = renderHook(useIsUnderWay);
  let fail = () => undefined as void;
  const first = new Promise((_, reject) => {
    fail = () => reject(new Error('no network'));
  });
  const second = jest.fn(async () => 'done');

  let failing: Promise<unknown> | undefined;
  act(() => {
    failing = runAlone(() => first);
  });
  expect([busy.current, await runAlone(second)]).toEqual([true, undefined]);
  await act(async () => {
    fail();
    await expect(failing).rejects.toThrow('no network');
  });
  expect(busy.current).toBe(false);
  await act(async () => expect(await runAlone(second)).toBe('done'));
  expect(second).toHaveBeenCalledTimes(1);
});
