import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OverlayHost } from '@/platform/overlayHost';
import { SafeAreaHost } from '@/platform/safeArea';
import { ModalManager } from './ModalManager';
import { SnackbarManager } from './SnackbarManager';

beforeEach(() =>
  render(
    <SafeAreaHost initialMetrics={{ frame: { x: 0, y: 0, width: 390, height: 844 }, insets }}>
      <OverlayHost>
        <Text>App</Text>
      </OverlayHost>
    </SafeAreaHost>,
  ),
);

const insets = { top: 0, right: 0, bottom: 0, left: 0 };

describe('messages', () => {
  const dismiss = () => act(() => new Promise<void>((done) => SnackbarManager.dismiss(done)));

  test('the latest comes first, then those that wait; a late call takes no second one away', async () => {
    await act(async () => {
      SnackbarManager.add('first');
      SnackbarManager.add('waits');
      SnackbarManager.show('replaces');
      SnackbarManager.show('latest');
      SnackbarManager.dismiss();
    });
    for (const title of ['latest', 'replaces', 'waits']) {
      expect(await screen.findByText(title)).toBeTruthy();
      expect(screen.queryByText('first')).toBeNull();
      await dismiss();
      expect(screen.queryByText(title)).toBeNull();
    }
    expect(SnackbarManager.get()).toEqual({ current: undefined, queue: [] });
  });

  test('one that times out makes room, one with an ending of its own stays', async () => {
    const onAutoDismiss = jest.fn();
    await act(async () => {
      SnackbarManager.add('short', { duration: 10 });
      SnackbarManager.add('own ending', { duration: 10, onAutoDismiss });
    });
    await waitFor(() => expect(onAutoDismiss).toHaveBeenCalled());
    expect(screen.getByText('own ending')).toBeTruthy();
    await dismiss();
  });
});

describe('the sheet', () => {
  const rows = (...names: string[]) => names.map((name) => ({ name }));
  const showList = (data: { name: string }[], onClosed?: () => void) =>
    ModalManager.show({
      'aria-label': 'Sheet',
      onClosed,
      flatListProps: { data, renderItem: ({ item }) => <Text>{item.name}</Text> },
    });
  const dismiss = () => act(() => new Promise<void>((done) => ModalManager.dismiss(done)));

  test('drops requests until it is gone, then the next one opens', async () => {
    const onClosed = jest.fn();
    await act(async () => showList(rows('one'), onClosed));
    const dropped = jest.fn();
    await act(async () => {
      ModalManager.dismiss();
      ModalManager.show({ 'aria-label': 'Sheet', children: <Text>dropped</Text> }, dropped);
    });
    await waitFor(() => expect(ModalManager.get().current).toBeUndefined());
    expect([dropped, onClosed].map((done) => done.mock.calls.length)).toEqual([1, 1]);
    expect(screen.queryByText('dropped')).toBeNull();

    await act(async () => showList(rows('two')));
    expect(screen.getByText('two')).toBeTruthy();
    await dismiss();
  });

  test('closes when it is dismissed before it was rendered, and once the shopper has closed it', async () => {
    await act(async () => {
      showList(rows('one'));
      ModalManager.dismiss();
    });
    await waitFor(() => expect(ModalManager.get().current).toBeUndefined());

    await act(async () => showList(rows('two')));
    await fireEvent.press(screen.getByRole('button', { name: 'Close the sheet' }), { nativeEvent: {} });
    await dismiss();
    expect(screen.queryByText('two')).toBeNull();
  });

  test('grows with its list and leaves the lists of the store alone', async () => {
    const held = Object.freeze(rows('one', 'two').map(Object.freeze)) as { name: string }[];
    await act(async () => showList(held));
    await act(async () => ModalManager.update({ flatListProps: { data: [...held, { name: 'three' }] } }));
    expect(['one', 'two', 'three'].map((name) => screen.queryByText(name) !== null)).toEqual([true, true, true]);
    expect(held).toHaveLength(2);
    await dismiss();
  });

  test('keeps what it shows when rows come that are meant for a list', async () => {
    await act(async () => ModalManager.show({ 'aria-label': 'Sheet', children: <Text>Open seating</Text> }));
    await act(async () => ModalManager.update({ flatListProps: { data: rows('one') } }));
    expect(screen.getByText('Open seating')).toBeTruthy();
    await dismiss();
  });
});
