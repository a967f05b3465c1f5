import { Animated, StyleSheet } from 'react-native';
import { RADIUS, SIZE } from '@/core/theme/design.tokens';
import { easeInOutCubic } from '@/platform/animation';
import { unreachable } from '@/platform/unreachable';
import { IconToggle } from '../../pressables/IconToggle';
import { useTheme } from '../../theme';
import { useFollowing } from '../../useFollowing';

interface ResetDatesButtonProps {
  shouldDisplay: boolean;
  onPress: () => void;
}

/** Floats over the months while there is something to go back to. */
export const ResetDatesButton = ({ shouldDisplay, onPress }: ResetDatesButtonProps) => {
  const { colors, elevation } = useTheme();
  const opacity = useFollowing(shouldDisplay, 300, easeInOutCubic);
  return (
    <Animated.View
      {...(!shouldDisplay && unreachable)}
      style={[styles.place, { opacity, pointerEvents: shouldDisplay ? 'auto' : 'none' }]}
    >
      <IconToggle
        name="refresh"
        aria-label="Reset the dates"
        color={colors.primary}
        onPress={onPress}
        containerStyle={[styles.button, elevation.floating, { backgroundColor: colors.background }]}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 22, bottom: 18 },
  button: { width: SIZE.target, height: SIZE.target, borderRadius: RADIUS.round },
});
