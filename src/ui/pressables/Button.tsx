import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';
import { nativeDriver } from '@/platform/animation';
import { Spinner } from '../widgets/Spinner';
import { Text } from '../widgets/Text';
import { Ripple, type RippleProps } from './Ripple';

export interface ButtonProps<Payload> extends Omit<RippleProps, 'onPress'> {
  /** Drawn in capitals. Without it, the children are drawn. */
  title?: ReactNode;
  titleColor?: string;
  disabledTitleColor?: string;
  titleStyle?: StyleProp<TextStyle>;
  color?: string;
  disabledColor?: string;
  /** The fill stays as it is given, for buttons that wear another brand's colours and words. */
  plain?: boolean;
  /** Its work is under way: a spinner turns, presses are ignored. */
  busy?: boolean;
  shadeColor?: string;
  shadeOpacity?: number;
  shadeBorderRadius?: number;
  focusAnimationDuration?: number;
  disableAnimationDuration?: number;
  payload?: Payload;
  onPress?: (payload: Payload | undefined) => void;
}

/**
 * White words cannot be read on a bright fill. So the fill shows as a lit edge, and inside it lies its deep twin with the
 * words on it; the edge goes out when the button is disabled.
 */
export const Button = <Payload = undefined,>({
  title,
  titleColor,
  disabledTitleColor,
  titleStyle,
  color = COLOR.grey300,
  disabledColor = '#f0f0f0',
  plain = false,
  busy = false,
  disabled = false,
  shadeColor = 'rgb(0, 0, 0)',
  shadeOpacity = 0.12,
  shadeBorderRadius,
  rippleContainerBorderRadius,
  focusAnimationDuration = 225,
  disableAnimationDuration = 225,
  payload,
  onPress,
  onPressIn,
  onPressOut,
  style,
  children,
  ...rest
}: ButtonProps<Payload>) => {
  const off = useFollowing(disabled, disableAnimationDuration);
  const [held, setHeld] = useState(false);
  const shade = useFollowing(held, focusAnimationDuration);

  const given: ViewStyle = StyleSheet.flatten(style) ?? {};
  const fill = typeof given.backgroundColor === 'string' ? given.backgroundColor : color;
  const radius = typeof given.borderRadius === 'number' ? given.borderRadius : undefined;
  const lit = !plain && carriesWhite(fill, titleColor);
  const words = (disabled && disabledTitleColor) || titleColor || (lit ? COLOR.white : COLOR.grey800);

  return (
    <Ripple
      rippleSequential
      hitSlop={hitSlop}
      rippleColor={lit ? COLOR.white : undefined}
      {...rest}
      aria-busy={busy}
      disabled={disabled || busy}
      rippleContainerBorderRadius={rippleContainerBorderRadius ?? radius ?? 2}
      onPress={() => onPress?.(payload)}
      onPressIn={(event) => {
        setHeld(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setHeld(false);
        onPressOut?.(event);
      }}
      style={[styles.body, { backgroundColor: color }, style]}
    >
      {lit && (
        <View
          style={[
            styles.plate,
            { backgroundColor: deep(fill), borderRadius: Math.max(0, (radius ?? RADIUS.control) - 2) },
          ]}
        />
      )}
      <Animated.View
        style={[
          styles.cover,
          {
            backgroundColor: lit ? deep(disabledColor) : disabledColor,
            borderRadius: radius ?? RADIUS.control,
            opacity: off,
          },
        ]}
      />
      {busy && <Spinner size={16} color={words} style={styles.spinner} />}
      {title === undefined ? children : <Text style={[styles.title, titleStyle, { color: words }]}>{title}</Text>}
      <Animated.View
        style={[
          styles.cover,
          {
            backgroundColor: shadeColor,
            borderRadius: shadeBorderRadius ?? radius ?? 2,
            opacity: shade.interpolate({ inputRange: [0, 1], outputRange: [0, shadeOpacity] }),
          },
        ]}
      />
    </Ripple>
  );
};

/** A value that moves to 1 while the flag is on, and back to 0. */
const useFollowing = (flag: boolean, duration: number) => {
  const [value] = useState(() => new Animated.Value(flag ? 1 : 0));
  useEffect(() => {
    const moving = Animated.timing(value, {
      toValue: flag ? 1 : 0,
      duration,
      easing: Easing.out(Easing.ease),
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    moving.start();
    return () => moving.stop();
  }, [value, flag, duration]);
  return value;
};

const white = ['#fff', '#ffffff', 'white'];

/** Without a colour for the words, they are white on every fill that is not a grey. */
const carriesWhite = (fill: string, titleColor?: string) =>
  titleColor ? white.includes(titleColor.toLowerCase()) : deep(fill) !== deep(COLOR.grey300) && fill.startsWith('#');

const hitSlop = { top: 6, right: 4, bottom: 6, left: 4 };

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 36,
    minWidth: 64,
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.control,
  },
  plate: { position: 'absolute', top: 2, right: 2, bottom: 2, left: 2 },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  spinner: { marginRight: SPACE.sm },
  title: { ...TYPE.button, textAlign: 'center' },
});
