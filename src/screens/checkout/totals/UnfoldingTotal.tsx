import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SIZE } from '@/core/theme/design.tokens';
import { Ripple } from '@/ui';
import { TurningArrow } from '../footer/TurningArrow';

interface UnfoldingTotalProps {
  isOpen: boolean;
  onPress: () => void;
  /** The total. */
  children: ReactNode;
}

/** Heads what a total is made of, and folds it away. */
export const UnfoldingTotal = ({ isOpen, onPress, children }: UnfoldingTotalProps) => (
  <Ripple role="button" aria-expanded={isOpen} onPress={onPress} style={styles.row}>
    <TurningArrow isOpen={isOpen} />
    {children}
  </Ripple>
);

const styles = StyleSheet.create({
  // The arrow has room around it.
  row: { flexDirection: 'row', alignItems: 'center', minHeight: SIZE.target, marginLeft: -6 },
});
