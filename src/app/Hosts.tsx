import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from '@/core/store/storeHolder';
import { KeyboardHost } from '@/platform/keyboard';
import { OverlayHost } from '@/platform/overlayHost';
import { SafeAreaHost } from '@/platform/safeArea';

/** What every screen needs around it: the store, the insets, the keyboard, and the layers that lie over the app. */
export function Hosts({ store, children }: { store: Store; children: ReactNode }) {
  return (
    <SafeAreaHost>
      <KeyboardHost>
        <OverlayHost>
          <Provider store={store}>{children}</Provider>
        </OverlayHost>
      </KeyboardHost>
    </SafeAreaHost>
  );
}
