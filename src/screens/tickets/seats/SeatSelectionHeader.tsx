import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderFlat } from '@/ui/header/HeaderFlat';
import { TITLE_LEFT } from '@/ui/toolbar/sizes';
import { EventDateTime, ProductName } from './EventInfo';

interface SeatSelectionHeaderProps {
  /** Runs after the step back; with `preventDefaultBack` instead of it. */
  onBack?: () => void;
  /** The arrow does not lead to the screen before. */
  preventDefaultBack?: boolean;
  children: ReactNode;
}

/** What is played and when, above the seats. */
export const SeatSelectionHeader = ({ children, ...back }: SeatSelectionHeaderProps) => (
  <HeaderFlat
    {...back}
    centerElement={
      <View style={styles.center}>
        <ProductName />
        <EventDateTime />
      </View>
    }
  >
    {children}
  </HeaderFlat>
);

const styles = StyleSheet.create({
  // In the middle of the screen, not of what the arrow leaves free.
  center: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center', paddingRight: TITLE_LEFT },
});
