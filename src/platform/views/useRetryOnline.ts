import { useEffect, useEffectEvent, useState } from 'react';
import { onConnectionChange } from '../network';

/**
 * For what loads by itself and never tries again. The attempt is its key, so that after a failure it mounts anew as soon as
 * a lost network is back.
 */
export const useRetryOnline = (): {
  attempt: number;
  hasFailed: boolean;
  fail: () => void;
  /** For a button: tries again at once. */
  retry: () => void;
} => {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const retry = () => {
    setFailed(false);
    setAttempt((before) => before + 1);
  };
  const retryOnline = useEffectEvent(retry);
  useEffect(() => {
    if (!hasFailed) return undefined;
    let wasOffline = false;
    return onConnectionChange(({ type }) => {
      const isOffline = type === 'none';
      // What fails online would fail again at once.
      if (wasOffline && !isOffline) retryOnline();
      wasOffline = isOffline;
    });
  }, [hasFailed]);
  return { attempt, hasFailed, fail: () => setFailed(true), retry };
};
