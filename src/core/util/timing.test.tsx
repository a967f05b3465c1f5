import { render } from '@testing-library/react-native';
import { timeout, useDidUpdateEffect } from './timing';

test('an update effect runs after later renders that bring a new callback', () => {
  const calls: string[] = [];
  const Screen = ({ run }: { run: () => unknown }) => {
    useDidUpdateEffect(run);
    return null;
  };
  const same = () => calls.push('same');
  const screen = render(<Screen run={same} />);
  screen.rerender(<Screen run={same} />);
  expect(calls).toEqual([]);
  screen.rerender(<Screen run={() => calls.push('second')} />);
  screen.rerender(<Screen run={() => calls.push('third')} />);
  expect(calls).toEqual(['second', 'third']);
});

describe('a promise with a time limit', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const never = new Promise<string>(() => {});

  test.each([
    ['gives its value in time', () => Promise.resolve('value'), () => 'fallback', 'value'],
    ['gives the fallback when it is late', () => never, () => 'fallback', 'fallback'],
    ['gives nothing when it is late and has no fallback', () => never, undefined, undefined],
  ])('it %s', async (_, start, fallback, expected) => {
    const outcome = timeout(start(), 4000, fallback);
    await jest.advanceTimersByTimeAsync(4000);
    expect(await outcome).toBe(expected);
  });

  test('fails as the promise does, even if the fallback fails later', async () => {
    const outcome = timeout(Promise.reject(new Error('first')), 4000, () => Promise.reject(new Error('second')));
    await expect(outcome).rejects.toThrow('first');
    await jest.advanceTimersByTimeAsync(4000);
  });
});
