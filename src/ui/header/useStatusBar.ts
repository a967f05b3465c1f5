import { useEffect } from 'react';
import { useIsInFront } from '@/navigation/toolkit';
import { statusBar, type StatusBarStyle } from '@/platform/statusBar';

/**
 * Sets clock and signs to what lies under them whenever the screen comes to the front. `Header` asks for light ones; a
 * screen with a light header asks for "dark-content" after it. Without a style it leaves them as they are.
 */
export const useStatusBar = (style: StatusBarStyle | undefined): void => {
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront && style) statusBar.setStyle(style);
  }, [isInFront, style]);
};
