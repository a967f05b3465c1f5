import { Children, isValidElement, type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useIsInFront } from '@/navigation/toolkit';
import { timing } from '@/platform/animation';
import { prefersReducedMotion } from '@/platform/reducedMotion';

interface CycleAnimationProps {
  children: ReactNode;
  /** For how many milliseconds each entry stands still. */
  delay?: number;
  /** In how many milliseconds an entry comes, and goes. */
  duration?: number;
}

/** Shows one entry after the other. Those who want no motion get all of them at once, one below the other. */
export const CycleAnimation = ({ children, ...timings }: CycleAnimationProps) => {
  const entries = Children.toArray(children);
  if (prefersReducedMotion()) return <View style={styles.all}>{entries}</View>;
  // With other entries it begins anew.
  const names = entries.map((entry) => isValidElement(entry) && entry.key).join();
  return <Cycle key={names} entries={entries} {...timings} />;
};

const Cycle = ({
  entries,
  delay = 3000,
  duration = 500,
}: Omit<CycleAnimationProps, 'children'> & { entries: readonly ReactNode[] }) => {
  const isInFront = useIsInFront();
  const [shown, setShown] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  const count = entries.length;

  useEffect(() => {
    if (!isInFront) return undefined;
    progress.setValue(0);
    const coming = [Animated.delay(200), timing(progress, { toValue: 0.5, duration })];
    const going = [Animated.delay(delay), timing(progress, { toValue: 1, duration })];
    const turn = Animated.sequence(count > 1 ? [...coming, ...going] : coming);
    turn.start(({ finished }) => {
      if (finished && count > 1) setShown((shown + 1) % count);
    });
    return () => turn.stop();
  }, [progress, isInFront, shown, count, delay, duration]);

  const opacity = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 0] });
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-20, 20] });
  // All are there, so that screen readers find them.
  return entries.map((entry, index) => (
    <Animated.View
      key={index}
      style={[styles.entry, index === shown ? { opacity, transform: [{ translateY }] } : styles.away]}
    >
      {entry}
    </Animated.View>
  ));
};

const styles = StyleSheet.create({
  all: { alignItems: 'center' },
  entry: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  away: { opacity: 0 },
});
