import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { toggleNativeRefreshSel } from '@/core/uiSlices/nativeToggle.selectors';
import { changeConnectionStatus } from '@/shop/connection/connection.actions';
import { openShop } from '@/testing/openShop';
import { SnackbarManager as Snackbar } from '@/ui/overlays/SnackbarManager';
import { ConnectionHandler } from './ConnectionHandler';

const offline = 'Not connected, please connect to a network.';

test.each([
  ['online from the start', ['wifi'], [], false],
  ['offline from the start', ['none'], [offline], false],
  ['replaced by one of another kind', ['wifi', 'cellular'], [], false],
  ['lost and regained', ['wifi', 'none', 'cellular'], [offline, 'Connected'], true],
])('what the shopper reads when the network is %s', async (_, types, messages, refreshes) => {
  const store = await openShop();
  const show = jest.spyOn(Snackbar, 'show').mockImplementation(() => undefined);
  const Banner = ConnectionHandler(() => null);
  await render(
    <Provider store={store}>
      <Banner />
    </Provider>,
  );
  for (const type of types) await act(async () => store.dispatch(changeConnectionStatus({ type, effectiveType: '' })));
  expect(show.mock.calls.map(([title]) => title)).toEqual(messages);
  expect(toggleNativeRefreshSel(store.getState()) ?? false).toBe(refreshes);
  show.mockRestore();
});
