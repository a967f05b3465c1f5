import { AccessibilityInfo } from 'react-native';

let reduced = false;

const remember = (on: boolean) => {
  reduced = on;
};

AccessibilityInfo.isReduceMotionEnabled()?.then(remember, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', remember);

/** Whether the phone is set to "reduce motion": then moves become short fades, and nothing loops. */
export const prefersReducedMotion = (): boolean => reduced;
