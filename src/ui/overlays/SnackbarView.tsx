import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { MOTION, RADIUS, SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, wordOnDark } from '@/core/theme/palette';
import { timing } from '@/platform/animation';
import { announce } from '@/platform/announce';
import { KeyboardAvoidingBox } from '@/platform/keyboard';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { useInsets } from '@/platform/safeArea';
import { removeHTMLEntities } from '../htmlText';
import { Ripple } from '../pressables/Ripple';
import { useTheme } from '../theme';
import { Text } from '../widgets/Text';
import { useLowestBarHeight } from './lowestBar';

export interface SnackbarHandle {
  hide(done: () => void): void;
}

export interface SnackbarProps {
  title: string;
  /** Shows as a lit strip at its left. */
  backgroundColor?: string;
  /** Milliseconds until `onAutoDismiss`, which count anew after a finger or a keyboard has left the message. */
  duration?: number;
  confirmText?: string;
  cancelText?: string;
  buttonColor?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
  onAutoDismiss?: () => void;
  onSwipe?: () => void;
  ref?: Ref<SnackbarHandle>;
}

/** A message that floats over the lowest bar of the screen. */
export const SnackbarView = ({
  title,
  backgroundColor = COLOR.grey500,
  duration = 4000,
  confirmText,
  cancelText,
  buttonColor = wordOnDark(COLOR.ardenza.colorArdenzaOrange),
  onConfirm,
  onCancel,
  onAutoDismiss,
  onSwipe,
  ref,
}: SnackbarProps) => {
  const { colors, elevation } = useTheme();
  const { top, bottom } = useInsets();
  const ground = Math.max(bottom, useLowestBarHeight());
  const [presence] = useState(() => new Animated.Value(0));
  const [shift] = useState(() => new Animated.Value(0));
  const [lag] = useState(() => new Animated.Value(0));
  const lastGround = useRef(ground);
  const [isHeld, setHeld] = useState(false);

  useEffect(() => {
    moveTo(presence, 1);
    announce(removeHTMLEntities(title));
  }, [presence, title]);

  // It goes up and down with the sheet or bar under it.
  useLayoutEffect(() => {
    if (ground === lastGround.current) return;
    lag.setValue(prefersReducedMotion() ? 0 : ground - lastGround.current);
    lastGround.current = ground;
    moveTo(lag, 0);
  }, [ground, lag]);

  useImperativeHandle(ref, () => ({ hide: (done) => moveTo(presence, 0, done) }), [presence]);

  useEffect(() => {
    if (isHeld) return undefined;
    const timer = setTimeout(() => onAutoDismiss?.(), duration);
    return () => clearTimeout(timer);
  }, [isHeld, duration, onAutoDismiss]);

  const [swipe] = useState(() => {
    const letGo = (speed: number, distance: number) => {
      setHeld(false);
      const isThrown = Math.abs(distance) > 100 || Math.abs(speed) > 0.5;
      moveTo(shift, isThrown ? Math.sign(distance) * 600 : 0, isThrown ? onSwipe : undefined);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
      onPanResponderGrant: () => setHeld(true),
      onPanResponderMove: (_, { dx }) => shift.setValue(dx),
      onPanResponderRelease: (_, { vx, dx }) => letGo(vx, dx),
      onPanResponderTerminate: () => letGo(0, 0),
    });
  });

  const buttons = [
    { label: cancelText, press: onCancel },
    { label: confirmText, press: onConfirm },
  ].filter(({ label }) => label);

  return (
    <KeyboardAvoidingBox behavior="padding" style={[styles.layer, { paddingTop: top }]}>
      <Animated.View
        {...swipe.panHandlers}
        role="alert"
        onFocus={() => setHeld(true)}
        onBlur={() => setHeld(false)}
        style={[
          styles.message,
          elevation.floating,
          {
            backgroundColor: colors.night,
            opacity: presence,
            transform: [
              { translateX: shift },
              { translateY: lag },
              { translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [rise(), 0] }) },
            ],
          },
        ]}
      >
        <View style={[styles.light, { backgroundColor }]} />
        <Text style={styles.title}>{title}</Text>
        {buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map(({ label, press }) => (
              <Ripple
                key={label}
                rippleColor={COLOR.white}
                focusColor={COLOR.white}
                onPress={() => press?.()}
                style={styles.button}
              >
                <Text style={[styles.label, { color: buttonColor }]}>{label}</Text>
              </Ripple>
            ))}
          </View>
        )}
      </Animated.View>
      {/* Gives way before the message would leave the screen, as over a high sheet. */}
      <View style={[styles.room, { height: SPACE.md + ground }]} />
    </KeyboardAvoidingBox>
  );
};

/** With reduced motion it only fades. */
const rise = () => (prefersReducedMotion() ? 0 : 80);

const moveTo = (value: Animated.Value, toValue: number, done?: () => void) =>
  timing(value, { ...MOTION.move, toValue }).start(() => done?.());

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    paddingHorizontal: SPACE.md,
    pointerEvents: 'box-none',
  },
  room: { flexShrink: 1, pointerEvents: 'none' },
  message: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: SIZE.column,
    minHeight: 46,
    paddingLeft: 6,
    borderRadius: RADIUS.card,
    overflow: 'hidden',
    // Else a swipe with a mouse marks the words.
    userSelect: 'none',
  },
  light: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 6 },
  title: { ...TYPE.body, flex: 1, minWidth: 160, paddingVertical: SPACE.md, paddingHorizontal: 14, color: COLOR.white },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    maxWidth: '100%',
    marginLeft: 'auto',
    paddingRight: SPACE.xs,
  },
  button: {
    minWidth: SIZE.target,
    maxWidth: '100%',
    minHeight: SIZE.target,
    paddingVertical: SPACE.xs,
    paddingHorizontal: SPACE.md,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.control,
  },
  label: { ...TYPE.button, textAlign: 'center' },
});
