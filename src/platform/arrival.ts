import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Whether a page that has come to the front has slid in; a window that opens before can get lost. `onArrival` has somebody
 * told of it, until the function that it returns is called.
 */
export const useHasArrived = (isInFront: boolean, onArrival: (arrive: () => void) => () => void): boolean => {
  const [hasArrived, setArrived] = useState(false);
  const listen = useEffectEvent(onArrival);
  useEffect(() => {
    if (!isInFront) return undefined;
    const arrive = () => setArrived(true);
    const stop = listen(arrive);
    // Nobody is told when the app is left meanwhile.
    const timer = setTimeout(arrive, 1000);
    return () => {
      stop();
      clearTimeout(timer);
      setArrived(false);
    };
  }, [isInFront]);
  return isInFront && hasArrived;
};
