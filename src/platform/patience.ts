import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

interface Finger {
  readonly x: number;
  readonly y: number;
  /** When it first came down there. */
  readonly since: number;
  /** It has come down there again. */
  isBack?: boolean;
  /** It has moved on since it came down last. */
  hasMoved?: boolean;
  /** The name of what it pressed last. */
  pressed?: string;
}

let finger: Finger | undefined;

/** Where it came down last. */
let touched = { x: 0, y: 0 };

const noteFinger = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): false => {
  touched = { x, y };
  // Who has swiped has pressed nothing there, so the next touch is no second press.
  if (finger && !finger.hasMoved && Math.hypot(x - finger.x, y - finger.y) < REACH) finger.isBack = true;
  else finger = { x, y, since: performance.now() };
  return false;
};

const noteSwipe = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): false => {
  if (finger && Math.hypot(pageX - touched.x, pageY - touched.y) > SWIPE) finger.hasMoved = true;
  return false;
};

/** For the root of a window. They take no touch away from anything, so swipes go on as ever. */
export const fingerWatch = {
  onStartShouldSetResponderCapture: noteFinger,
  onMoveShouldSetResponderCapture: noteSwipe,
  // All that is heard of a swipe that a list of the phone takes over.
  onTouchCancel: noteSwipe,
};

/** When something last came up, or gave free what it lay over. */
let changed = -Infinity;

const noteChange = () => {
  changed = performance.now();
};

/** For what lies over others while it is up, and for a control that does the opposite meanwhile. */
export const useChangeUnderFinger = (isUp: boolean): void =>
  useEffect(() => {
    if (!isUp) return undefined;
    noteChange();
    return noteChange;
  }, [isUp]);

/**
 * Tells whether a press is meant for this control. Whoever presses again before the eye has seen what has come up under the
 * finger still means what stood there before, and would buy, remove or leave what is new. What has the same name is the same
 * thing: the arrow back, say, may be pressed as quickly as anybody likes.
 */
export const useIsMeant = (name?: string): (() => boolean) => {
  const since = useRef(-Infinity);
  useEffect(() => {
    since.current = performance.now();
  }, []);
  return () => {
    if (!finger) return true;
    // It was no swipe: hasty fingers roll.
    finger.hasMoved = false;
    const cameUp = Math.max(since.current, changed);
    const isNew = cameUp >= finger.since && performance.now() < cameUp + PATIENCE;
    if (finger.isBack && isNew && (name === undefined || name !== finger.pressed)) return false;
    finger.pressed = name;
    return true;
  };
};

/**
 * For what can't be taken back, wherever it is pressed: whether a thing has been what it is for long enough to be read. Until
 * then its button is disabled.
 */
export const useHasStood = (what: unknown): boolean => {
  const [read, setRead] = useState<{ what: unknown }>();
  useEffect(() => {
    const timer = setTimeout(() => setRead({ what }), READING);
    return () => {
      clearTimeout(timer);
      setRead(undefined);
    };
  }, [what]);
  return read !== undefined && read.what === what;
};

/** How long the eye needs for something that has begun to come up, in milliseconds. */
const PATIENCE = 700;

/** How long anybody reads at least before they pay, or leave a confirmation, in milliseconds. */
const READING = 2000;

/** How far from each other the quick presses of a finger land, in points. */
const REACH = 24;

/** How far a finger moves before a page follows it, in points. */
const SWIPE = 7;
