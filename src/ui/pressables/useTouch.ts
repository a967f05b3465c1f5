import { useState } from 'react';
import type { Animated, GestureResponderEvent } from 'react-native';
import { useFollowing } from '../useFollowing';

type Handler = ((event: GestureResponderEvent) => void) | null;

/** A value that moves to 1 while a finger is on a control, and the handlers that tell it; the caller's own run too. */
export const useTouch = (
  duration: number,
  { onPressIn, onPressOut }: { onPressIn?: Handler; onPressOut?: Handler },
): [touch: Animated.Value, handlers: { onPressIn: NonNullable<Handler>; onPressOut: NonNullable<Handler> }] => {
  const [isTouched, setTouched] = useState(false);
  return [
    useFollowing(isTouched, duration),
    {
      onPressIn: (event) => {
        setTouched(true);
        onPressIn?.(event);
      },
      onPressOut: (event) => {
        setTouched(false);
        onPressOut?.(event);
      },
    },
  ];
};
