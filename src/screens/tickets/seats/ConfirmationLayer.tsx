import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { os } from '@/platform/os';
import { useInsets } from '@/platform/safeArea';
import { useLowestBar } from '@/ui/overlays/useLowestBar';
import { useTheme } from '@/ui/theme';
import { ConfirmationFooterToggle } from './ConfirmationFooterToggle';
import { SeatSelectionConfirmationPanel } from './SeatSelectionConfirmationPanel';
import { SeatSelectionErrorHandler } from './SeatSelectionErrorHandler';

/** The chosen seats under the map, with the buttons that buy them. */
export const ConfirmationLayer = ({ onError }: { onError?: () => void }) => {
  const { colors, elevation } = useTheme();
  const { bottom } = useInsets();
  const { width } = useWindowDimensions();
  const room = Math.max(os === 'ios' ? 80 : 40, bottom + 10);
  const [footer, setFooter] = useState(0);
  useLowestBar(footer + room);
  return (
    <View style={[styles.panel, elevation.bottomBar, { backgroundColor: colors.background, paddingBottom: room }]}>
      <SeatSelectionConfirmationPanel />
      <View
        onLayout={({ nativeEvent }) => setFooter(nativeEvent.layout.height)}
        style={[styles.footer, { width: width - 20, borderTopColor: colors.hairline }]}
      >
        <ConfirmationFooterToggle />
      </View>
      <SeatSelectionErrorHandler onError={onError} />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flexGrow: 1, flexShrink: 1 },
  footer: { alignSelf: 'center', borderTopWidth: 1 },
});
