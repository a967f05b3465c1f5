import { afterInteractions, beginInteraction } from './interactions';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a task waits for every animation, also for one that the task before it starts', () => {
  const done: string[] = [];
  const ends = [beginInteraction(), beginInteraction()];
  let endOfOwn: (() => void) | undefined;
  afterInteractions(() => {
    done.push('first');
    endOfOwn = beginInteraction();
  });
  afterInteractions(() => done.push('second'));
  afterInteractions(() => done.push('called off'))();

  ends[0]?.();
  ends[0]?.();
  jest.runAllTimers();
  expect(done).toEqual([]);
  ends[1]?.();
  jest.runAllTimers();
  expect(done).toEqual(['first']);
  endOfOwn?.();
  jest.runAllTimers();
  expect(done).toEqual(['first', 'second']);
});
