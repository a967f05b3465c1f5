import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { useTheme } from '../theme';

/** A line between the sections of a page. */
export const Divider = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { colors } = useTheme();
  return <View style={[styles.line, { backgroundColor: colors.hairline }, style]} />;
};

const styles = StyleSheet.create({
  line: { height: 1, marginVertical: SPACE.sm },
});
