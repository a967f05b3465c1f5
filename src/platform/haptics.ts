import {
  AndroidHaptics,
  impactAsync,
  ImpactFeedbackStyle,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';
import { os } from './os';

export type Haptic = 'selection' | 'impactLight' | 'impactMedium';

const onAndroid = {
  selection: AndroidHaptics.Clock_Tick,
  impactLight: AndroidHaptics.Virtual_Key,
  impactMedium: AndroidHaptics.Context_Click,
};

const onIos = {
  selection: selectionAsync,
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
};

/** A short tick under the finger, for those who have not switched it off. It never falls back to the vibration motor. */
export const haptic = (kind: Haptic): void => {
  const done = os === 'android' ? performAndroidHapticsAsync(onAndroid[kind]) : onIos[kind]();
  done.catch(() => undefined);
};
