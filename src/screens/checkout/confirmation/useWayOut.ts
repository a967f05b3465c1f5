import { useEffect, useRef } from 'react';
import { useNavigator } from '@/navigation/toolkit';
import { useHasStood } from '@/platform/patience';

/** The way back from the confirmation. Who takes it at once means the page before, and would never see the order's number. */
export const useWayOut = (isConfirmation = true): (() => void) => {
  const { navigate } = useNavigator();
  const hasStood = useHasStood(isConfirmation);
  // The header keeps the function that it was given first.
  const canLeave = useRef(false);
  useEffect(() => {
    canLeave.current = hasStood;
  }, [hasStood]);
  return () => {
    if (canLeave.current) navigate('Home');
  };
};
