import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { spring } from '@/platform/animation';
import { Icon } from '@/ui';
import { useTheme } from '@/ui/theme';

/** Points down while something is folded, and up once it is open. */
export const TurningArrow = ({ isOpen }: { isOpen: boolean }) => {
  const { colors } = useTheme();
  const [turn] = useState(() => new Animated.Value(Number(isOpen)));
  useEffect(() => {
    spring(turn, { toValue: Number(isOpen), tension: 18, friction: 5 }).start();
  }, [turn, isOpen]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="keyboard-arrow-down" size={24} color={colors.text} />
    </Animated.View>
  );
};
