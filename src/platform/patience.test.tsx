import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TouchRoot, useImpatienceOver } from './patience';

const Page = ({ loads = false, sheet = false }) => {
  useImpatienceOver(loads);
  useImpatienceOver(sheet, { isSheet: true });
  return <Text>page</Text>;
};

test('only a finger that presses where something new comes up is passed over', async () => {
  const { rerender } = await render(<Page />, { wrapper: TouchRoot });
  const touch = (event: string, pageY: number) =>
    fireEvent(screen.getByText('page'), event, { nativeEvent: { pageX: 50, pageY } });
  const press = () => touch('startShouldSetResponderCapture', 500);
  const swipe = () => touch('moveShouldSetResponderCapture', 480);
  const isShaded = () => JSON.stringify(screen.toJSON()).includes('absolute');

  await press();
  await rerender(<Page loads />);
  expect(isShaded()).toBe(true);
  await swipe();
  expect(isShaded()).toBe(false);
  await rerender(<Page />);
  expect(isShaded()).toBe(false);

  await rerender(<Page loads sheet />);
  await press();
  await rerender(<Page sheet />);
  expect(isShaded()).toBe(false);
  await rerender(<Page />);
  expect(isShaded()).toBe(true);
});
