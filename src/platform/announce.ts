import { AccessibilityInfo } from 'react-native';
import { os } from './os';

/** Android and browsers read out what appears with the role "alert" or "status"; iOS has to be told. */
export const announce = (text: string): void => {
  if (os === 'ios') AccessibilityInfo.announceForAccessibility(text);
};
