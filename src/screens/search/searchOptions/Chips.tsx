import { StyleSheet, View, type ViewProps } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';

/** Chips under their title, in as many lines as they need. */
export const Chips = (props: ViewProps) => <View {...props} style={styles.chips} />;

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.sm, rowGap: 10, marginTop: SPACE.md },
});
