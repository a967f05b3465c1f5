import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type EasingFunction } from 'react-native';
import { timing } from '@/platform/animation';

const easeOut = Easing.out(Easing.ease);

/** An animated value that moves to 1 while the flag is on, and back to 0. */
export const useFollowing = (flag: boolean, duration: number, easing: EasingFunction = easeOut): Animated.Value => {
  const [value] = useState(() => new Animated.Value(flag ? 1 : 0));
  const followed = useRef(flag);
  useEffect(() => {
    if (followed.current === flag) return;
    followed.current = flag;
    timing(value, { toValue: flag ? 1 : 0, duration, easing }).start();
  }, [value, flag, duration, easing]);
  return value;
};
