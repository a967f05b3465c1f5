import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui';
import { useTheme } from '@/ui/theme';

/** One fact about the chosen seats, behind its icon. */
export const PanelRow = ({ icon, children }: { icon: string; children: ReactNode }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Icon name={icon} color={colors.quiet} />
      <View style={styles.words}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  // The glyph, not the area around it, stands at the edge.
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, columnGap: 14, marginLeft: -6 },
  words: { flex: 1 },
});
