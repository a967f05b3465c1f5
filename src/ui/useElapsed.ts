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
