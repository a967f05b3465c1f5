import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** On the content, in its own units. */
interface Place {
  x: number;
  y: number;
}

/** A touched place, and how many points of the screen a unit takes at the moment. */
export interface Spot extends Place {
  unit: number;
}

interface ZoomPaneProps {
  /** Size of the content. At first all of it is seen. */
  width: number;
  height: number;
  /** How many times two fingers, or a double tap, can enlarge it. */
  maxZoom: number;
  /** A finger has come down; without a spot, it has gone on to do something else than tap. */
  onTouch: (spot?: Spot) => void;
  onTap: (spot: Spot) => void;
  /** What matters on the content. Whenever `occasion` changes and none of it is in sight, all of the content is shown again. */
  marks: readonly Place[];
  occasion: string;
  /** Gets the number of points that a unit of the content takes in the rendered layer. */
  children: (scale: number) => ReactNode;
  /** Lies above the content while all of it is seen, and fades as that is enlarged. */
  overview?: (scale: number) => ReactNode;
}

/** Phones enlarge the finished layer, so it is rendered at twice the size at which it is first seen. */
const OVERSAMPLING = 2;

/** Content to move and to enlarge. The fingers move a finished layer, on the phone's own thread. */
export function ZoomPane({
  width,
  height,
  maxZoom,
  onTouch,
  onTap,
  marks,
  occasion,
  children,
  overview,
}: ZoomPaneProps) {
  const [pane, setPane] = useState({ width: 0, height: 0 });
  const fit = Math.min(pane.width / width, pane.height / height);
  const half = { x: pane.width / 2, y: pane.height / 2 };
  // The content's middle, as seen from that of the pane.
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const zoom = useSharedValue(1);

  /** Moves by so much, then grows by a factor around a point of the pane, and leaves no gap at the edges. */
  const moved = (by: { x: number; y: number }, factor: number, at: { x: number; y: number }) => {
    'worklet';
    const next = Math.min(maxZoom, Math.max(1, zoom.value * factor));
    const place = (held: number, from: number, size: number, middle: number) => {
      const wanted = from - middle - (from - middle - held) * (next / zoom.value);
      const room = Math.max(0, (size * fit * next) / 2 - middle);
      return Math.min(room, Math.max(-room, wanted));
    };
    return {
      zoom: next,
      x: place(x.value + by.x, at.x, width, half.x),
      y: place(y.value + by.y, at.y, height, half.y),
    };
  };

  const pan = Gesture.Pan()
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => {
      const next = moved({ x: changeX, y: changeY }, 1, half);
      x.value = next.x;
      y.value = next.y;
    });
  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => {
    const next = moved(still, scaleChange, { x: focalX, y: focalY });
    zoom.value = next.zoom;
    x.value = next.x;
    y.value = next.y;
  });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(220)
    .onEnd((event) => {
      const next = moved(still, zoom.value > 1 ? 0 : maxZoom, event);
      zoom.value = withTiming(next.zoom, glide);
      x.value = withTiming(next.x, glide);
      y.value = withTiming(next.y, glide);
    });

  const spotAt = (event: { x: number; y: number }): Spot => {
    'worklet';
    const unit = fit * zoom.value;
    return {
      x: (event.x - half.x - x.value) / unit + width / 2,
      y: (event.y - half.y - y.value) / unit + height / 2,
      unit,
    };
  };
  const tap = Gesture.Tap()
    .maxDistance(10)
    // Whoever aims holds the finger down for a while.
    .maxDuration(10_000)
    .onBegin((event) => scheduleOnRN(onTouch, spotAt(event)))
    .onEnd((event) => scheduleOnRN(onTap, spotAt(event)))
    .onFinalize((_, isTap) => {
      if (!isTap) scheduleOnRN(onTouch);
    });

  const showMarks = useEffectEvent(() => {
    const unit = fit * zoom.value;
    const isInSight = (mark: Place) =>
      Math.abs((mark.x - width / 2) * unit + x.value) < half.x &&
      Math.abs((mark.y - height / 2) * unit + y.value) < half.y;
    if (zoom.value === 1 || marks.length === 0 || marks.some(isInSight)) return;
    zoom.value = withTiming(1, glide);
    x.value = withTiming(0, glide);
    y.value = withTiming(0, glide);
  });
  useEffect(() => showMarks(), [occasion]);

  const follow = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: zoom.value / OVERSAMPLING }],
  }));
  const fade = useAnimatedStyle(() => ({ opacity: Math.max(0, 2 - zoom.value) }));
  const size = { width: width * fit * OVERSAMPLING, height: height * fit * OVERSAMPLING };

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, tap))}>
      <View collapsable={false} style={styles.pane} onLayout={({ nativeEvent }) => setPane(nativeEvent.layout)}>
        {fit > 0 && (
          <Animated.View style={[ownLayer, size, follow]}>
            {children(fit * OVERSAMPLING)}
            <Animated.View style={[ownLayer, size, fade]}>{overview?.(fit * OVERSAMPLING)}</Animated.View>
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const still = { x: 0, y: 0 };
const glide = { duration: 280, easing: Easing.bezier(0.4, 0, 0.2, 1) };

// Without the hint, a browser would render the content anew in each frame. Phones don't know it.
const ownLayer = { position: 'absolute', willChange: 'transform, opacity' } as const;

const styles = StyleSheet.create({
  pane: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
