import { act, render, screen } from '@testing-library/react-native';
import { CountdownTimer } from './CountdownTimer';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const reads = (text: string) => expect(screen.getByText(text)).toBeTruthy();

test('a countdown warns near its end, ends once, and starts anew with another time', () => {
  const [onWarning, onFinish] = [jest.fn(), jest.fn()];
  const timer = (until: number) => <CountdownTimer until={until} onWarning={onWarning} onFinish={onFinish} />;
  const { rerender } = render(timer(121.2));
  reads('2:01');
  wait(1);
  expect(onWarning).not.toHaveBeenCalled();
  wait(1);
  reads('1:59');
  expect(onWarning).toHaveBeenCalledTimes(1);

  // The phone runs no timers for an app in the background.
  jest.setSystemTime(Date.now() + 100_000);
  wait(1);
  reads('0:18');
  jest.setSystemTime(Date.now() + 100_000);
  wait(5);
  reads('0:00');
  expect(onFinish).toHaveBeenCalledTimes(1);

  rerender(timer(3725));
  reads('1:02:05');
  rerender(timer(-1));
  reads('0:00');
  wait(5);
  expect(onFinish).toHaveBeenCalledTimes(2);
});
