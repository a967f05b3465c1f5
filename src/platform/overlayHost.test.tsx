import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OverlayHost, overlayHost } from './overlayHost';

const textsShown = () => screen.getAllByText(/./).map(({ props }) => props.children);

test('overlays lie over the app, the latest on top, until they are destroyed', async () => {
  await render(
    <OverlayHost>
      <Text>app</Text>
    </OverlayHost>,
  );
  const [sheet] = await act(async () => [
    overlayHost.create(<Text>sheet</Text>),
    overlayHost.create(<Text>snackbar</Text>),
  ]);
  await act(async () => sheet?.update(<Text>changed sheet</Text>));
  expect(textsShown()).toEqual(['app', 'changed sheet', 'snackbar']);

  const done = jest.fn(() => expect(textsShown()).toEqual(['app', 'snackbar']));
  await act(async () => sheet?.destroy(done));
  expect(done).toHaveBeenCalledTimes(1);
});
