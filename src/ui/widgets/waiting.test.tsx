import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { ScreenInFront } from '@/core/forms/screenInFront';
import { Button } from '../pressables/Button';
import { FadeText } from './FadeText';
import { Indicator } from './Indicator';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('the indicator says something only after ten seconds without a break', () => {
  const indicator = (shouldDisplay: boolean) => (
    <Indicator shouldDisplay={shouldDisplay} hideText={false} loadingText="Still loading" />
  );
  const text = () => screen.queryByText('Still loading');
  render(indicator(true));
  wait(9999);
  screen.rerender(indicator(false));
  wait(10);
  screen.rerender(indicator(true));
  wait(9999);
  expect(text()).toBeNull();
  wait(1);
  expect(text()).not.toBeNull();
  screen.rerender(indicator(false));
  expect(text()).toBeNull();
});

test('what an indicator covers cannot be reached until it is gone', () => {
  const page = (shouldDisplay: boolean) => (
    <Indicator shouldDisplay={shouldDisplay}>
      <Button title="Order" />
    </Indicator>
  );
  render(page(true));
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(page(false));
  expect(screen.queryByRole('button')).not.toBeNull();
});

test('a screen reader tells once of a wait that leaves it nothing else, also when screens below wait, too', () => {
  const told = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const page = (
    <Indicator fullScreen shouldDisplay>
      <Button title="Order" />
    </Indicator>
  );
  render(
    <>
      <ScreenInFront value={false}>{page}</ScreenInFront>
      {page}
    </>,
  );
  expect(told).not.toHaveBeenCalled();
  wait(1000);
  expect(told.mock.calls).toEqual([['Loading']]);
});

test('a title changes when the old one has faded out, and the last one wins', () => {
  render(<FadeText title="One" />);
  screen.rerender(<FadeText title="Two" />);
  wait(10);
  expect(screen.queryByText('One')).not.toBeNull();
  screen.rerender(<FadeText title="Three" />);
  wait(400);
  expect(screen.queryByText('Three')).not.toBeNull();
});
