import { useEffect } from 'react';
import { useIsInFront } from '@/navigation/toolkit';
import { statusBar, type StatusBarStyle } from '@/platform/statusBar';

/**
 * Sets clock and signs to what lies under them whenever the screen comes to the front. `Header` asks for light ones; a
 * screen with a light header asks for "dark-content" after it.
 */
export const useStatusBar = (style: StatusBarStyle): void => {
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) statusBar.setStyle(style);
  }, [isInFront, style]);
};
