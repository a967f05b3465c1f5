import { useEffect, useRef } from 'react';
import { MILLIS_IN } from '@/core/util/time';
import { STEP } from '../steps';

/**
 * Tells whether a press is for this step. In its first second it was meant for what stood in the same place before, and so
 * are those that follow within a second of the last.
 */
export const usePatience = (step: number): (() => boolean) => {
  const latest = useRef<{ step: number; until: number }>({ step: STEP.REVIEW, until: 0 });
  useEffect(() => {
    if (latest.current.step !== step) latest.current = { step, until: Date.now() + MILLIS_IN.s };
  }, [step]);
  return () => {
    const now = Date.now();
    if (now >= latest.current.until) return true;
    latest.current.until = now + MILLIS_IN.s;
    return false;
  };
};
