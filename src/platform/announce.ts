import { AccessibilityInfo } from 'react-native';

/**
 * Browsers read out what appears with the role "alert" or "status"; a phone's screen reader has to be told. Android would
 * read a view with `aria-live` a second time.
 */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
