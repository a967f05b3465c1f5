import { useLayoutEffect, useRef } from 'react';
import { keepFocus } from './focus';

/** Takes a browser's keyboard back to where it was before something came to lie over the component. */
export const useFocusReturn = (isCovered: boolean): void => {
  const giveBack = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    if (isCovered) giveBack.current = keepFocus();
    else giveBack.current?.();
  }, [isCovered]);
};
