import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** Where the shopper stands on the way to the tickets. */
export const CartBreadCrumbBar = ({ style }: { style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>> }) => {
  const { colors } = useTheme();
  return (
    <Animated.View style={[styles.bar, { borderBottomColor: colors.hairline }, style]}>
      <Text numberOfLines={1} style={[TYPE.caption, { color: colors.quiet }]}>
        <Text style={[styles.here, { color: colors.text }]}>Cart</Text>
        {' > Traveler Info > Payment > Confirmation'}
      </Text>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderBottomWidth: 1 },
  here: { fontWeight: '700' },
});
