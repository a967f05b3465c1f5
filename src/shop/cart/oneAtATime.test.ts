import { act, renderHook } from '@testing-library/react-native';
import { chooseAlone, leaveChoice, runAlone, useIsUnderWay } from './oneAtATime';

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

test('whoever leaves a choice of seats can buy something else, and does that alone again', async () => {
  const { result: busy } = renderHook(useIsUnderWay);
  let respond = () => {};
  const response = new Promise<void>((resolve) => {
    respond = resolve;
  });
  const choice = chooseAlone(async (isWanted) => {
    await response;
    return isWanted();
  });
  act(leaveChoice);
  expect(busy.current).toBe(false);

  const purchase = runAlone(() => choice);
  act(leaveChoice);
  expect(await runAlone(async () => 'another')).toBeUndefined();
  await act(async () => respond());
  expect([await choice, await purchase, busy.current]).toEqual([false, false, false]);
});
