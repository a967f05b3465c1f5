import { Fragment, type ReactNode, type Ref, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  type FocusEvent,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { AnalyticsTracker } from '@/analytics';
import type { I13nModel } from '@/core/instrumentation';
import { timing } from '@/platform/animation';
import { isKeyboardFocus } from '@/platform/focus';
import { useIsMeant } from '@/platform/patience';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { removeHTMLEntities } from '../htmlText';
import { radiusOf } from '../radiusOf';
import { useTheme } from '../theme';

export interface RippleProps extends Omit<PressableProps, 'children' | 'style' | 'onPress' | 'disabled'> {
  /** Reported on each press, before `onPress` runs. */
  i13nModel?: I13nModel;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  rippleColor?: string;
  /** Colour that lies over the whole control for a moment, however wide it is. */
  shadeColor?: string;
  /** Width of the full ripple; without it, it fills the control. */
  rippleSize?: number;
  /** Corners of what the ripple fills, by default those of `style`. */
  rippleContainerBorderRadius?: number;
  /** Starts in the middle, not under the finger. */
  rippleCentered?: boolean;
  /** No new ripple before the last one is over. */
  rippleSequential?: boolean;
  /** Colour of the ring around the control while a keyboard is on it. */
  focusColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/**
 * What a finger touches: it shows a ripple, reports the press to analytics, then acts. Lay a second one over it (the heart on a
 * card), never into it: a screen reader takes all that is in a control for one.
 */
export const Ripple = ({
  'aria-label': label,
  i13nModel,
  onPress,
  onPressIn,
  onFocus,
  onBlur,
  onLayout,
  disabled = false,
  rippleColor,
  shadeColor,
  rippleSize,
  rippleContainerBorderRadius,
  rippleCentered = false,
  rippleSequential = false,
  focusColor,
  style,
  children,
  ...rest
}: RippleProps) => {
  const { colors } = useTheme();
  const size = useRef({ width: 0, height: 0 });
  const [waves, setWaves] = useState<readonly Wave[]>([]);
  const [focused, setFocused] = useState(false);
  const isMeant = useIsMeant(label);

  const measure = (event: LayoutChangeEvent) => {
    size.current = event.nativeEvent.layout;
    onLayout?.(event);
  };

  const begin = (event: GestureResponderEvent) => {
    onPressIn?.(event);
    if (rippleSequential && waves.length > 0) return;
    const wave = waveFrom(rippleCentered ? undefined : event, size.current, rippleSize);
    setWaves((running) => [...running, wave]);
    timing(wave.progress, { toValue: 1, duration: 600, easing: Easing.out(Easing.ease) }).start(() =>
      setWaves((running) => running.filter((other) => other !== wave)),
    );
  };

  const press = (event: GestureResponderEvent) => {
    if (disabled || !isMeant()) return;
    if (i13nModel) AnalyticsTracker.trackEvent({ ...i13nModel });
    onPress?.(event);
  };

  const focus = (event: FocusEvent) => {
    setFocused(isKeyboardFocus(event));
    onFocus?.(event);
  };

  const blur = (event: FocusEvent) => {
    setFocused(false);
    onBlur?.(event);
  };

  return (
    <Pressable
      role="button"
      aria-disabled={disabled}
      // react-native-web overwrites the line above and knows only its own name for it.
      {...(disabled && { accessibilityDisabled: true })}
      unstable_pressDelay={50}
      {...rest}
      aria-label={label && removeHTMLEntities(label)}
      onLayout={measure}
      onPressIn={begin}
      onPress={press}
      onFocus={focus}
      onBlur={blur}
      style={[styles.whole, style, focused && styles.focused, focused && { outlineColor: focusColor ?? colors.text }]}
    >
      {children}
      {waves.length > 0 && (
        <View style={[styles.waves, { borderRadius: rippleContainerBorderRadius ?? radiusOf(style) }]}>
          {waves.map((wave) => (
            <Fragment key={wave.id}>
              <Animated.View style={shadeStyle(wave, shadeColor ?? colors.ripple)} />
              <Animated.View style={waveStyle(wave, rippleColor ?? colors.ripple)} />
            </Fragment>
          ))}
        </View>
      )}
    </Pressable>
  );
};

interface Wave {
  id: number;
  x: number;
  y: number;
  radius: number;
  progress: Animated.Value;
}

let lastWave = 0;

/** From the touch, or from the middle when there is none, as with a key. */
const waveFrom = (
  event: GestureResponderEvent | undefined,
  { width, height }: { width: number; height: number },
  rippleSize?: number,
): Wave => {
  const { locationX: x = width / 2, locationY: y = height / 2 } = event?.nativeEvent ?? {};
  const reach = Math.hypot(Math.max(x, width - x), Math.max(y, height - y));
  lastWave += 1;
  return { id: lastWave, x, y, radius: rippleSize ? rippleSize / 2 : reach, progress: new Animated.Value(0) };
};

const shadeStyle = ({ progress }: Wave, backgroundColor: string) => ({
  ...StyleSheet.absoluteFill,
  backgroundColor,
  opacity: progress.interpolate({ inputRange: [0, 0.2, 1], outputRange: [0, 0.08, 0] }),
});

const waveStyle = ({ x, y, radius, progress }: Wave, backgroundColor: string) => ({
  position: 'absolute' as const,
  left: x - radius,
  top: y - radius,
  width: radius * 2,
  height: radius * 2,
  borderRadius: radius,
  backgroundColor,
  opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0.3, 0] }),
  transform: [
    { scale: prefersReducedMotion() ? 1 : progress.interpolate({ inputRange: [0, 1], outputRange: [0.05, 1] }) },
  ],
});

const styles = StyleSheet.create({
  // Else a phone counts the place of the touch from the text or picture under the finger.
  whole: { pointerEvents: 'box-only' },
  waves: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  focused: { outlineStyle: 'solid', outlineWidth: 2, outlineOffset: 2 },
});
