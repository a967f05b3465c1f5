import { useRef, useState } from 'react';
import { type AccessibilityActionEvent, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { LitBox } from './LitFill';
import { Text } from './Text';

interface RangeSliderProps {
  min: number;
  max: number;
  step?: number;
  low: number;
  high: number;
  /** Names the thumbs for screen readers. */
  lowLabel: string;
  highLabel: string;
  format?: (value: number) => string;
  /** The thumbs follow `low` and `high`, so a pair that is not taken over leaves them where they are. */
  onChange: (low: number, high: number) => void;
  onTouchStart?: () => void;
  onTouchEnd?: () => void;
}

/** Two thumbs on one track. Arrow keys and screen readers move them too: each such step is a whole touch. */
export const RangeSlider = ({
  min,
  max,
  step = 1,
  low,
  high,
  lowLabel,
  highLabel,
  format = String,
  onChange,
  onTouchStart,
  onTouchEnd,
}: RangeSliderProps) => {
  const [width, setWidth] = useState(0);
  const start = useRef({ x: 0, value: 0 });

  const share = (value: number) => (max > min ? ((Math.min(Math.max(value, min), max) - min) / (max - min)) * 100 : 0);

  // Thumbs can stand so close to each other that one label would lie on the other.
  const between = ((share(high) - share(low)) / 100) * width;
  const aside = Math.max(0, LABEL - between) / 2;

  const thumb = (value: number, isHigh: boolean) => {
    const move = (wanted: number) => {
      const next = Math.min(max, Math.max(min, wanted));
      if (next === value) return;
      if (isHigh) onChange(low, Math.max(next, low));
      else onChange(Math.min(next, high), high);
    };
    const stepBy = (steps: number) => {
      onTouchStart?.();
      move(value + steps * step);
      onTouchEnd?.();
    };
    return (
      <View
        role="slider"
        aria-label={isHigh ? highLabel : lowLabel}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={format(value)}
        accessible
        tabIndex={0}
        accessibilityActions={actions}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
          stepBy(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        {...{
          onKeyDown: (event: { key?: string; preventDefault: () => void }) => {
            const steps = stepsOfKey[event.key ?? ''];
            if (!steps) return;
            event.preventDefault();
            stepBy(steps);
          },
        }}
        hitSlop={SPACE.md}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={({ nativeEvent }: GestureResponderEvent) => {
          start.current = { x: nativeEvent.pageX, value };
          onTouchStart?.();
        }}
        onResponderMove={({ nativeEvent }: GestureResponderEvent) => {
          const travelled = width > 0 ? ((nativeEvent.pageX - start.current.x) / width) * (max - min) : 0;
          move(min + Math.round((start.current.value - min + travelled) / step) * step);
        }}
        onResponderRelease={onTouchEnd}
        onResponderTerminate={onTouchEnd}
        style={[styles.thumb, { left: `${share(value)}%` }]}
      >
        <LitBox
          color={orange}
          edge={1}
          style={[styles.bubble, { transform: [{ translateX: isHigh ? aside : -aside }] }]}
        >
          <Text numberOfLines={1} style={styles.label}>
            {format(value)}
          </Text>
        </LitBox>
      </View>
    );
  };

  // With both thumbs at the right end only the low one can move.
  const isLowOnTop = low >= max;
  return (
    <View style={styles.box}>
      <View style={styles.track} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={[styles.fill, { left: `${share(low)}%`, right: `${100 - share(high)}%` }]} />
        <View style={[styles.thumbs, isLowOnTop && styles.above]}>{thumb(low, false)}</View>
        <View style={styles.thumbs}>{thumb(high, true)}</View>
      </View>
    </View>
  );
};

const THUMB = 24;
/** The room that a label needs. */
const LABEL = 48;
const orange = COLOR.ardenza.colorArdenzaOrange;

const actions = [{ name: 'increment' }, { name: 'decrement' }];
const stepsOfKey: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

const styles = StyleSheet.create({
  // The labels stand above the track, so it lies below the middle.
  box: { height: 80, justifyContent: 'flex-end', paddingBottom: 20, paddingHorizontal: 20 },
  track: { height: 4, borderRadius: 2, backgroundColor: COLOR.ardenza.colorCougar },
  fill: { position: 'absolute', top: 0, bottom: 0, backgroundColor: orange },
  thumbs: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  above: { zIndex: 1 },
  thumb: {
    position: 'absolute',
    top: 2 - THUMB / 2,
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderRadius: RADIUS.round,
    borderWidth: 3.5,
    borderColor: orange,
    backgroundColor: COLOR.white,
    alignItems: 'center',
  },
  bubble: {
    position: 'absolute',
    bottom: THUMB,
    minWidth: LABEL - SPACE.sm,
    paddingVertical: 2,
    paddingHorizontal: SPACE.sm,
  },
  label: { ...TYPE.caption, fontWeight: '700', textAlign: 'center', userSelect: 'none' },
});
