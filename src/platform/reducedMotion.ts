import { AccessibilityInfo } from 'react-native';

let reduced = false;

const update = (on: boolean) => {
  reduced = on;
};

AccessibilityInfo.isReduceMotionEnabled()?.then(update, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', update);

/** Whether the phone is set to "reduce motion": then moves become short fades, and nothing loops. */
export const prefersReducedMotion = (): boolean => reduced;
