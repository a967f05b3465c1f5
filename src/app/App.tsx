import { Provider } from 'react-redux';
import { storeHolder } from '@/core/store/storeHolder';
import { KeyboardHost } from '@/platform/keyboard';
import { OverlayHost } from '@/platform/overlayHost';
import { SafeAreaHost } from '@/platform/safeArea';
import { AppContextProvider } from './AppContextProvider';
import { useAppCenterFeatures } from './useAppCenterFeatures';

/** The app inside the hosts of the phone: insets, keyboard, and the layers that lie over every screen. */
export function App() {
  useAppCenterFeatures();
  const { store } = storeHolder;
  if (!store) throw new Error('prepareApp() comes before the first drawing');
  return (
    <SafeAreaHost>
      <KeyboardHost>
        <OverlayHost>
          <Provider store={store}>
            <AppContextProvider />
          </Provider>
        </OverlayHost>
      </KeyboardHost>
    </SafeAreaHost>
  );
}
