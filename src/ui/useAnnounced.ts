import { useContext, useEffect, useEffectEvent } from 'react';
import { ScreenInFront } from '@/core/forms/screenInFront';
import { announce } from '@/platform/announce';

/**
 * Reads a text out when it comes up, and again when it changes. Screens below another one stay silent: several of them wait
 * for the same, and tickets whose time runs out there may have been paid for since.
 */
export const useAnnounced = (text?: string): void => {
  const isInFront = useContext(ScreenInFront);
  const tell = useEffectEvent(() => {
    if (text && isInFront) announce(text);
  });
  useEffect(() => tell(), [text]);
};
