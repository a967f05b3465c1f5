import { act, renderHook } from '@testing-library/react-native';
import { useModalState } from './useModalState';

test('asking for what is shown already closes it and opens it anew', () => {
  jest.useFakeTimers();
  const seen: boolean[] = [];
  const { result } = renderHook(() => {
    const [isVisible, setVisible] = useModalState(false);
    if (seen.at(-1) !== isVisible) seen.push(isVisible);
    return setVisible;
  });
  const ask = (visible: boolean) => {
    act(() => result.current(visible));
    act(() => jest.runOnlyPendingTimers());
  };

  ask(true);
  ask(true);
  ask(false);

  expect(seen).toEqual([false, true, false, true, false]);
  jest.useRealTimers();
});
