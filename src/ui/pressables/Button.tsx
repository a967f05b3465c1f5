import type { ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';
import { useFollowing } from '../useFollowing';
import { LitFill, carriesWhite } from '../widgets/LitFill';
import { Spinner } from '../widgets/Spinner';
import { Text } from '../widgets/Text';
import { Ripple, type RippleProps } from './Ripple';
import { useTouch } from './useTouch';

export interface ButtonProps<Payload> extends Omit<RippleProps, 'onPress'> {
  /** Drawn in capitals. Without it, the children are rendered. */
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
  i13nModel,
  onPress,
  onPressIn,
  onPressOut,
  style,
  children,
  ...rest
}: ButtonProps<Payload>) => {
  const off = useFollowing(disabled, disableAnimationDuration);
  const [shade, touchHandlers] = useTouch(focusAnimationDuration, { onPressIn, onPressOut });

  const given: ViewStyle = StyleSheet.flatten(style) ?? {};
  const fill = typeof given.backgroundColor === 'string' ? given.backgroundColor : color;
  const radius = typeof given.borderRadius === 'number' ? given.borderRadius : undefined;
  const lit = !plain && carriesWhite(fill, titleColor);
  // Disabled, it turns to a grey that only white words can be read on, also where a screen hands in dimmed ones.
  const turnsToAsh = lit || (!plain && title !== undefined);
  const words = disabled
    ? (disabledTitleColor ?? (turnsToAsh ? COLOR.white : (titleColor ?? COLOR.grey800)))
    : (titleColor ?? (lit ? COLOR.white : COLOR.grey800));

  return (
    <Ripple
      rippleSequential
      hitSlop={hitSlop}
      rippleColor={lit ? COLOR.white : undefined}
      {...rest}
      aria-busy={busy}
      disabled={disabled}
      i13nModel={busy ? undefined : i13nModel}
      rippleContainerBorderRadius={rippleContainerBorderRadius ?? radius ?? 2}
      onPress={() => !busy && onPress?.(payload)}
      {...touchHandlers}
      style={[styles.body, given.width !== undefined && styles.narrow, { backgroundColor: color }, style]}
    >
      {lit && <LitFill color={fill} radius={radius} />}
      <Animated.View
        style={[
          styles.cover,
          {
            backgroundColor: turnsToAsh ? deep(disabledColor) : disabledColor,
            borderRadius: radius ?? RADIUS.control,
            opacity: off,
          },
        ]}
      />
      {busy && <Spinner size={16} color={words} style={styles.spinner} />}
      {title === undefined ? (
        children
      ) : (
        <Text numberOfLines={2} style={[styles.title, titleStyle, { color: words }]}>
          {title}
        </Text>
      )}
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
  narrow: { minWidth: 0 },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  spinner: { marginRight: SPACE.sm },
  title: { ...TYPE.button, flexShrink: 1, textAlign: 'center', textAlignVertical: 'center' },
});
