import { type ReactNode, useEffect, useLayoutEffect } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { GestureRoot } from './gestureRoot';
import { makeShared, useShared } from './sharedValue';

interface Spot {
  readonly x: number;
  readonly y: number;
}

/** Where a finger came down last, unless its next press there is meant. */
let finger: Spot | undefined;

/** Where an invisible shade lies, if one does. */
const shaded = makeShared<Spot | undefined>(undefined);

/**
 * Call it when something comes up. A finger that presses again before the eye has seen that still means what stood there
 * before: it would buy, remove or leave what is new. So its presses lead nowhere until it has rested for a moment.
 */
export const passOverImpatience = (): void => shaded.set(finger && { ...finger });

/**
 * Does so when something comes up, and when it goes: then what it took the place of comes up. Below a sheet that changes
 * nothing under the finger.
 */
export const useImpatienceOver = (isUp: boolean, { isSheet = false } = {}): void =>
  useLayoutEffect(() => {
    if (!isUp) return undefined;
    const change = (sheets: number) => {
      sheetsUp += sheets;
      if (isSheet || sheetsUp === 0) passOverImpatience();
    };
    change(isSheet ? 1 : 0);
    return () => change(isSheet ? -1 : 0);
  }, [isUp, isSheet]);

let sheetsUp = 0;

/** Call it where each of several quick presses is meant, as on the arrow that leads back through many pages. */
export const takeNextPress = (): void => {
  finger = undefined;
};

/**
 * The root of a window: it knows the touches there, and keeps the impatient ones from what it shows. In one that slides in,
 * nobody can tell what will lie under the finger, so all of it is shaded.
 */
export const TouchRoot = ({ slides = false, children }: { slides?: boolean; children: ReactNode }) => (
  <GestureRoot
    style={styles.root}
    onStartShouldSetResponderCapture={noteFinger}
    onMoveShouldSetResponderCapture={noteSwipe}
  >
    {children}
    <Shade isWhole={slides} />
  </GestureRoot>
);

const noteFinger = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
  finger = { x: pageX, y: pageY };
  return false;
};

/** Who swipes means what is there. A swipe that the shade has swallowed would else be followed by the next ones. */
const noteSwipe = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
  if (finger && Math.hypot(pageX - finger.x, pageY - finger.y) > SWIPE) {
    finger = undefined;
    shaded.set(undefined);
  }
  return false;
};

const Shade = ({ isWhole }: { isWhole: boolean }) => {
  const spot = useShared(shaded);
  useEffect(() => {
    if (!spot) return undefined;
    // In ticks: the time that a slow phone takes to render what comes up doesn't count.
    let ticks = 0;
    const timer = setInterval(() => {
      ticks += 1;
      if (ticks === 7) shaded.set(undefined);
    }, 100);
    return () => clearInterval(timer);
  }, [spot]);
  return (
    spot && (
      <View
        {...keepsFocus}
        onStartShouldSetResponder={always}
        // A press that follows without a pause is no more meant than the last.
        onResponderGrant={passOverImpatience}
        style={[styles.shade, isWhole ? StyleSheet.absoluteFill : around(spot)]}
      />
    )
  );
};

const always = () => true;

/** A press in a browser would take the focus from the field that has just come up. */
const keepsFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/** How far from each other the quick presses of a finger land, in points. */
const REACH = 24;

/** How far a finger moves before a page follows it, in points. */
const SWIPE = 8;

const around = ({ x, y }: Spot) => ({ left: x - REACH, top: y - REACH, width: 2 * REACH, height: 2 * REACH });

const styles = StyleSheet.create({
  root: { flex: 1 },
  // On Android, gestures would go through a view without any colour.
  shade: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.004)' },
});
