import { renderAsync } from '@testing-library/react-native';
import { storeHolder } from '@/core/store/storeHolder';
import type { ScreenParams } from '@/navigation/navigationParams';
import type { AnyRoute } from '@/navigation/toolkit';
import { Hosts } from './Hosts';
import { openShop } from './openShop';
import { AppWithNavigationState } from './routes/AppRouter';

/**
 * For tests: renders the screen of a route as the app does, with the sandbox behind it. It is alone in its stack, so
 * "Back" leads nowhere. Hand over a shop whose store you have prepared, or take the one that it returns.
 *
 *     await renderScreen('Home');
 *     fireEvent.press(screen.getByRole('button', { name: 'Shows' }));
 *     await screen.findByText('Paper Comet');
 */
export async function renderScreen<Route extends AnyRoute>(
  routeName: Route,
  params?: ScreenParams<Route>,
  shop?: Awaited<ReturnType<typeof openShop>>,
) {
  const store = shop ?? (await openShop());
  storeHolder.store = store;
  await renderAsync(
    <Hosts store={store}>
      <AppWithNavigationState theme="light" opensWith={{ routeName, params }} />
    </Hosts>,
  );
  return store;
}
