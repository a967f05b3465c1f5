import { Animated, StyleSheet } from 'react-native';
import { RADIUS, SIZE } from '@/core/theme/design.tokens';
import { easeInOutCubic } from '@/platform/animation';
import { unreachable } from '@/platform/unreachable';
import { IconToggle } from '../../pressables/IconToggle';
import { useTheme } from '../../theme';
import { useFollowing } from '../../useFollowing';
import { type DayRange, usePickedDates } from './pickedDates';

interface ResetDatesButtonProps {
  defaultRange: DayRange;
  onPress: () => void;
}

/** Floats over the months while they show another range than the default one. */
export const ResetDatesButton = ({ defaultRange, onPress }: ResetDatesButtonProps) => {
  const { startDate, endDate } = usePickedDates();
  const shouldDisplay = startDate !== defaultRange.startDate || endDate !== defaultRange.endDate;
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
