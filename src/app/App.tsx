import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { KeyboardHost } from '@/platform/keyboard';
import { OverlayHost } from '@/platform/overlayHost';
import { SafeAreaHost } from '@/platform/safeArea';
import { splash } from '@/platform/splash';

/** The app inside the hosts of the phone: insets, keyboard, and the layers that lie over every screen. */
export function App() {
  useEffect(() => splash.hide(), []);
  return (
    <SafeAreaHost>
      <KeyboardHost>
        <OverlayHost>
          <View>
            <Text>Ardenza</Text>
          </View>
        </OverlayHost>
      </KeyboardHost>
    </SafeAreaHost>
  );
}
