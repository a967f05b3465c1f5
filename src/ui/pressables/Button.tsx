import { type ReactNode, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, deep, isTransparent, isWhite } from '@/core/theme/palette';
import { isPromise } from '@/core/util/isPromise';
import { ContentColor, contentOn } from '../contentColor';
import { radiusOf } from '../radiusOf';
import { useTheme } from '../theme';
import { useElapsed } from '../useElapsed';
import { useFollowing } from '../useFollowing';
import { LitFill } from '../widgets/LitFill';
import { Spinner } from '../widgets/Spinner';
import { Text } from '../widgets/Text';
import { Ripple, type RippleProps } from './Ripple';
import { useTouch } from './useTouch';

export interface ButtonProps<Payload> extends Omit<RippleProps, 'onPress'> {
  /** Rendered in capitals. Without it, the children are rendered. */
  title?: ReactNode;
  /** By default white or dark, as the fill wants it; texts and icons among the children take it over. */
  titleColor?: string;
  disabledTitleColor?: string;
  titleStyle?: StyleProp<TextStyle>;
  color?: string;
  disabledColor?: string;
  /** The fill stays as it is given, for buttons that wear another brand's colours and words. */
  plain?: boolean;
  /** Its work is under way: presses are ignored, and a spinner shows when it takes a moment. */
  busy?: boolean;
  shadeOpacity?: number;
  shadeBorderRadius?: number;
  focusAnimationDuration?: number;
  disableAnimationDuration?: number;
  payload?: Payload;
  /** When it returns a promise, the button is busy until that settles. */
  onPress?: (payload: Payload | undefined) => unknown;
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
  disabledColor,
  plain = false,
  busy = false,
  disabled = false,
  shadeColor = 'rgb(0, 0, 0)',
  shadeOpacity = 0.12,
  shadeBorderRadius,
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
  const theme = useTheme();
  const off = useFollowing(disabled, disableAnimationDuration);
  const [shade, touchHandlers] = useTouch(focusAnimationDuration, { onPressIn, onPressOut });
  const [isRunning, run] = useRunning();
  const isBusy = busy || isRunning;
  const takesLong = useElapsed(300, isBusy);

  const given: ViewStyle = StyleSheet.flatten(style) ?? {};
  const fill = typeof given.backgroundColor === 'string' ? given.backgroundColor : color;
  const offFill = deep(disabledColor ?? (isTransparent(fill) ? COLOR.transparent : '#f0f0f0'));
  const borderRadius = radiusOf(style) ?? RADIUS.control;

  const isBright = plain && deep(fill) !== fill;
  const onWords = titleColor ?? (isBright ? COLOR.grey800 : contentOn(fill, theme));
  const offWords = disabledTitleColor ?? (isTransparent(offFill) ? theme.colors.disabled : COLOR.white);
  const words = disabled ? offWords : onWords;
  const lit = !plain && isWhite(onWords);

  return (
    <Ripple
      rippleSequential
      hitSlop={hitSlop}
      rippleColor={words}
      shadeColor={COLOR.transparent}
      {...rest}
      aria-busy={isBusy}
      disabled={disabled}
      i13nModel={isBusy ? undefined : i13nModel}
      onPress={() => !busy && run(() => onPress?.(payload))}
      {...touchHandlers}
      style={[styles.body, given.width !== undefined && styles.narrow, style, styles.clear]}
    >
      {/* Below the other one from the first moment on: two half transparent fills would let the ground through. */}
      <Animated.View
        style={[styles.cover, { backgroundColor: offFill, borderRadius, opacity: off.interpolate(atOnce) }]}
      />
      <Animated.View style={[styles.cover, { backgroundColor: fill, borderRadius, opacity: off.interpolate(fading) }]}>
        {lit && <LitFill color={fill} radius={borderRadius} />}
      </Animated.View>
      {takesLong && (
        <Spinner size={16} color={words} style={given.flexDirection === 'column' ? styles.corner : styles.spinner} />
      )}
      <ContentColor value={words}>
        {title === undefined ? children : <Text style={[styles.title, titleStyle, { color: words }]}>{title}</Text>}
      </ContentColor>
      <Animated.View
        style={[
          styles.cover,
          {
            backgroundColor: shadeColor,
            borderRadius: shadeBorderRadius ?? borderRadius,
            opacity: shade.interpolate({ inputRange: [0, 1], outputRange: [0, shadeOpacity] }),
          },
        ]}
      />
    </Ripple>
  );
};

/** Whether the promise of the last call is still pending, and a function that passes over calls meanwhile. */
const useRunning = (): [isRunning: boolean, run: (work: () => unknown) => void] => {
  const [isRunning, setRunning] = useState(false);
  // A second press can come before the first one is rendered.
  const running = useRef(false);
  const mark = (on: boolean) => {
    running.current = on;
    setRunning(on);
  };
  return [
    isRunning,
    (work) => {
      if (running.current) return;
      const outcome = work();
      if (!isPromise(outcome)) return;
      mark(true);
      // A failure goes on to whoever reports the unhandled ones.
      void Promise.resolve(outcome).finally(() => mark(false));
    },
  ];
};

const hitSlop = { top: 6, right: 4, bottom: 6, left: 4 };
const atOnce = { inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] };
const fading = { inputRange: [0, 1], outputRange: [1, 0] };

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    minWidth: 64,
    maxWidth: '100%',
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.control,
  },
  narrow: { minWidth: 0 },
  clear: { backgroundColor: COLOR.transparent },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  spinner: { marginRight: SPACE.sm },
  // Above an icon it would push that one down.
  corner: { position: 'absolute', top: SPACE.xs, right: SPACE.xs },
  title: {
    ...TYPE.button,
    flexShrink: 1,
    paddingVertical: SPACE.sm,
    textAlign: 'center',
    textAlignVertical: 'center',
  },
});
