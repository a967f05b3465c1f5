import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, View } from 'react-native';
import { fingerWatch, useChangeUnderFinger, useHasStood, useIsMeant } from './patience';

// One clock for all: the finger is the same.
beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

const taken: string[] = [];

const Control = ({ name }: { name: string }) => {
  const isMeant = useIsMeant(name);
  return <Pressable role="button" aria-label={name} onPress={() => isMeant() && taken.push(name)} />;
};

const Page = ({ names, isCovered = false }: { names: string[]; isCovered?: boolean }) => {
  useChangeUnderFinger(isCovered);
  return (
    <View testID="root" {...fingerWatch}>
      {names.map((name) => (
        <Control key={name} name={name} />
      ))}
    </View>
  );
};

const press = async (name: string, pageY = 500, rollsTo = 50) => {
  const root = screen.getByTestId('root');
  await fireEvent(root, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 50, pageY } });
  await fireEvent(root, 'moveShouldSetResponderCapture', { nativeEvent: { pageX: rollsTo, pageY } });
  await fireEvent.press(screen.getByRole('button', { name }));
};

/** Presses "Select", and so many milliseconds after something has come up what is there then. */
const pressTwice = async (next: string, { after = 200, at = 510, isCovered = false, rollsTo = 50 } = {}) => {
  taken.length = 0;
  const { rerender } = await render(<Page names={['Select', 'Back']} isCovered={isCovered} />);
  await wait(5000);
  await press('Select', 500, rollsTo);
  await wait(3000);
  await rerender(<Page names={['Select', 'Back', 'Remove']} />);
  await wait(after);
  await press(next, at, rollsTo);
  return taken;
};

test.each<[string, string[], string, Parameters<typeof pressTwice>[1]]>([
  ['on what has just come up under the finger is passed over', ['Select'], 'Remove', {}],
  ['by a finger that rolls is passed over, too', ['Select'], 'Remove', { rollsTo: 59 }],
  ['on what has just been uncovered there is, too', ['Select'], 'Back', { isCovered: true }],
  ['elsewhere counts', ['Select', 'Remove'], 'Remove', { at: 300 }],
  ['counts once the eye has seen what is new', ['Select', 'Remove'], 'Remove', { after: 800 }],
  ['on what has stood there before counts', ['Select', 'Back'], 'Back', {}],
  ['on the same thing counts, whatever else comes up', ['Select', 'Select'], 'Select', { isCovered: true }],
])('a second press %s', async (_, expected, next, how) => {
  expect(await pressTwice(next, how)).toEqual(expected);
});

test('the first press where a swipe has begun counts', async () => {
  taken.length = 0;
  const { rerender } = await render(<Page names={[]} />);
  const root = screen.getByTestId('root');
  await fireEvent(root, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 50, pageY: 500 } });
  await fireEvent(root, 'touchCancel', { nativeEvent: { pageX: 42, pageY: 500 } });
  await rerender(<Page names={['Order']} />);
  await press('Order');
  expect(taken).toEqual(['Order']);
});

test('presses that are passed over do not prolong that', async () => {
  await pressTwice('Remove');
  for (const pause of [200, 200, 200]) {
    await wait(pause);
    await press('Remove');
  }
  expect(taken).toEqual(['Select', 'Remove']);
});

test('what can not be taken back has to stand for a while, wherever the finger was', async () => {
  const Order = ({ step }: { step: string }) => {
    const hasStood = useHasStood(step);
    return <Pressable role="button" aria-label={step} disabled={!hasStood} onPress={() => taken.push(step)} />;
  };
  taken.length = 0;
  const { rerender } = await render(<Order step="Go to Payment" />);
  await wait(5000);
  await rerender(<Order step="Place Order" />);
  for (const pause of [1200, 1200]) {
    await wait(pause);
    await fireEvent.press(screen.getByRole('button', { name: 'Place Order' }));
  }
  expect(taken).toEqual(['Place Order']);
});
