import { StyleSheet, View, type ViewProps } from 'react-native';
import { RADIUS } from '@/core/theme/design.tokens';
import { useTheme } from '../theme';

export const Card = ({ style, ...rest }: ViewProps) => {
  const { colors, elevation } = useTheme();
  return <View {...rest} style={[styles.card, { backgroundColor: colors.background }, elevation.card, style]} />;
};

const styles = StyleSheet.create({
  card: { borderRadius: RADIUS.card },
});
