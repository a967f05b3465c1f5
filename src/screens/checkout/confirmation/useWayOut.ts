import { useEffect, useRef } from 'react';
import { MILLIS_IN } from '@/core/util/time';
import { useNavigator } from '@/navigation/toolkit';

/**
 * The way back from the confirmation. Who takes it in the first second, if only with the phone's button, means the page
 * before, and would never see the order's number.
 */
export const useWayOut = (isConfirmation = true): (() => void) => {
  const { navigate } = useNavigator();
  const upSince = useRef(Infinity);
  useEffect(() => {
    upSince.current = isConfirmation ? Date.now() : Infinity;
  }, [isConfirmation]);
  return () => {
    if (Date.now() >= upSince.current + MILLIS_IN.s) navigate('Home');
  };
};
