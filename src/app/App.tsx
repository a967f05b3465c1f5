import { storeHolder } from '@/core/store/storeHolder';
import { AppContextProvider } from './AppContextProvider';
import { Hosts } from './Hosts';
import { useAppCenterFeatures } from './useAppCenterFeatures';

export function App() {
  useAppCenterFeatures();
  const { store } = storeHolder;
  if (!store) throw new Error('prepareApp() comes before the first render');
  return (
    <Hosts store={store}>
      <AppContextProvider />
    </Hosts>
  );
}
