import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AnalyticsTracker } from '@/analytics';
import { delay } from '@/core/util/timing';
import { Button } from './Button';
import { IconToggle } from './IconToggle';
import { Ripple } from './Ripple';

const model = { category: 'Login', label: 'Login' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** What a press on the control leads to, in order. */
const press = async (control: (act: (...values: unknown[]) => void) => React.JSX.Element) => {
  const told: unknown[] = [];
  jest.spyOn(AnalyticsTracker, 'trackEvent').mockImplementation((event) => void told.push(event));
  render(control((value) => told.push(value)));
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button', { name: 'Go' }));
  return told;
};

test.each<[string, Parameters<typeof press>[0], unknown[]]>([
  [
    'a button tells analytics, then hands over its payload',
    (act) => <Button title="Go" payload={7} i13nModel={model} onPress={act} />,
    [model, 7],
  ],
  ['a button without a payload hands over nothing', (act) => <Button title="Go" onPress={act} />, [undefined]],
  ['a disabled button does nothing', (act) => <Button title="Go" disabled i13nModel={model} onPress={act} />, []],
  ['a busy button does nothing', (act) => <Button title="Go" busy i13nModel={model} onPress={act} />, []],
  ['a control without an action still tells analytics', () => <Ripple aria-label="Go" i13nModel={model} />, [model]],
  [
    'a disabled icon does nothing',
    (act) => <IconToggle name="home" aria-label="Go" disabled i13nModel={model} onPress={act} />,
    [],
  ],
])('when pressed, %s', async (_, control, expected) => {
  expect(await press(control)).toEqual(expected);
});

test('a button is busy until the promise of its press has settled', async () => {
  const order = jest.fn(() => delay(2000));
  render(<Button title="Go" onPress={order} />);
  const button = () => screen.getByRole('button', { name: /Go/ });
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.press(button());
  await user.press(button());
  expect(button()).toBeBusy();
  expect(order).toHaveBeenCalledTimes(1);

  await act(() => jest.advanceTimersByTimeAsync(2000));
  await user.press(button());
  expect(order).toHaveBeenCalledTimes(2);
});
