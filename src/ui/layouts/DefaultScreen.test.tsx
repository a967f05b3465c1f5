import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavigationService } from '@/navigation/NavigationService';
import { renderScreen } from '@/testing/renderScreen';

test('a page that is opened with its content closes when its icon wants it to, and tells once', async () => {
  const onDismiss = jest.fn();
  const onRightElementPress = jest.fn().mockReturnValueOnce(undefined).mockReturnValue(true);
  const renderBody = () => <Text>Body</Text>;
  await renderScreen('Home');
  await act(async () =>
    NavigationService.navigate('Modal', { renderBody, rightIcons: 'share', onRightElementPress, onDismiss }),
  );
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  press();
  expect(screen.getByText('Body')).toBeTruthy();
  expect(onDismiss).not.toHaveBeenCalled();
  press();
  await waitFor(() => expect(screen.queryByText('Body')).toBeNull());
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
