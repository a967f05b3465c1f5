import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { alpha } from '@/core/theme/palette';
import { timing } from '@/platform/animation';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { useTheme } from '../theme';

interface SpinnerProps {
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export const Spinner = ({ size = 50, color, style }: SpinnerProps) => {
  const { colors } = useTheme();
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (prefersReducedMotion()) return undefined;
    const turning = Animated.loop(timing(turn, { toValue: 1, duration: 900, easing: Easing.linear }));
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const light = color ?? colors.primary;
  return (
    <Animated.View
      role="progressbar"
      aria-label="Loading"
      style={[
        styles.ring,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: Math.max(2, size / 12),
          borderColor: alpha(light, 0.3),
          borderTopColor: light,
          transform: [{ rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }],
        },
        style,
      ]}
    />
  );
};

const styles = StyleSheet.create({
  ring: { flexShrink: 0 },
});
