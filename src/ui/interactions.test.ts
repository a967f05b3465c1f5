import { beginInteraction } from '@/platform/interactions';
import { runAfterInteractions } from './interactions';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a task waits for its delay and for what moves, and can be called off at any time', () => {
  const task = jest.fn();
  const end = beginInteraction();
  runAfterInteractions(task, 100);
  const cancelEarly = runAfterInteractions(() => task('early'), 100);
  const cancelLate = runAfterInteractions(() => task('late'), 100);
  cancelEarly();
  jest.advanceTimersByTime(150);
  cancelLate();
  expect(task).not.toHaveBeenCalled();
  end();
  jest.runAllTimers();
  expect(task.mock.calls).toEqual([[]]);
});
