import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import { useIsInFront } from '@/navigation/toolkit';
import { easeInOutCubic, timing } from '@/platform/animation';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { COLOR, Icon, Text } from '@/ui';

interface HighDemandProps extends ViewProps {
  isInHighDemand?: boolean;
  withText?: boolean;
}

/** A swinging flame. */
export const HighDemand = ({ isInHighDemand = false, withText = false, style, ...rest }: HighDemandProps) =>
  isInHighDemand ? (
    <View {...rest} style={[styles.row, style]}>
      <Flame />
      {withText && <Text style={styles.words}>In High Demand</Text>}
    </View>
  ) : null;

const Flame = () => {
  const isInFront = useIsInFront();
  const [swing] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isInFront || prefersReducedMotion()) return undefined;
    const swinging = Animated.loop(
      Animated.sequence([timing(swing, { toValue: 1, duration: 2000, easing: easeInOutCubic }), Animated.delay(1000)]),
    );
    swinging.start();
    return () => swinging.stop();
  }, [swing, isInFront]);

  return (
    <Animated.View style={{ transform: [{ rotate: swing.interpolate(pendulum) }] }}>
      <Icon name="whatshot" color={COLOR.ardenza.colorArdenzaOrange} style={styles.shadow} />
    </Animated.View>
  );
};

const pendulum = {
  inputRange: [0, 0.2, 0.4, 0.6, 0.8, 1],
  outputRange: ['0deg', '15deg', '-10deg', '5deg', '-5deg', '0deg'],
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  words: { fontSize: 15 },
  shadow: { textShadowColor: 'rgba(0, 0, 0, 0.6)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 },
});
