import { renderAsync } from '@testing-library/react-native';
import { useDefaultColorTheme } from '@/app/defaultColorTheme';
import { Hosts } from '@/app/Hosts';
import { AppWithNavigationState } from '@/app/routes/AppRouter';
import { ScreenContext } from '@/app/ScreenContext';
import { storeHolder } from '@/core/store/storeHolder';
import type { ScreenParams } from '@/navigation/navigationParams';
import type { AnyRoute, Visit } from '@/navigation/toolkit';
import { openShop } from './openShop';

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
      <ThemedScreen routeName={routeName} params={params} />
    </Hosts>,
  );
  return store;
}

function ThemedScreen(visit: Visit) {
  const theme = useDefaultColorTheme();
  return (
    <ScreenContext theme={theme}>
      <AppWithNavigationState theme={theme} opensWith={visit} />
    </ScreenContext>
  );
}
