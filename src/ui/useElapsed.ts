import { useEffect, useState } from 'react';

/** True once the flag has been on for so long without a break. */
export const useElapsed = (milliseconds: number, flag: boolean): boolean => {
  const [elapsed, setElapsed] = useState(false);
  useEffect(() => {
    if (!flag) return undefined;
    const timer = setTimeout(() => setElapsed(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setElapsed(false);
    };
  }, [milliseconds, flag]);
  return flag && elapsed;
};

/** Whether something is to be rendered: while the flag is on, and afterwards for as long as it takes to fade out. */
export const useLingering = (milliseconds: number, flag: boolean): boolean => {
  const [isRendered, setRendered] = useState(flag);
  if (flag && !isRendered) setRendered(true);
  useEffect(() => {
    if (flag) return undefined;
    const timer = setTimeout(() => setRendered(false), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, flag]);
  return isRendered;
};
