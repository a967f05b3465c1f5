import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { timing } from '@/platform/animation';

/** An opacity that rises from 0 to 1 as soon as the component is shown. */
export const useFadeIn = (settings: Omit<Parameters<typeof timing>[1], 'toValue'>): Animated.Value => {
  const [opacity] = useState(() => new Animated.Value(0));
  const makeFade = useEffectEvent(() => timing(opacity, { ...settings, toValue: 1 }));
  useEffect(() => {
    const fade = makeFade();
    fade.start();
    return () => fade.stop();
  }, []);
  return opacity;
};
