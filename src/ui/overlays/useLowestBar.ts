import { useEffect } from 'react';
import { useIsInFront } from '@/navigation/toolkit';
import { keepBarFree } from './lowestBar';

/**
 * For a screen with a bar at its foot, whose height includes the safe area: while the screen is in front, messages float
 * above the bar and not over its buttons.
 */
export const useLowestBar = (height: number): void => {
  const isInFront = useIsInFront();
  useEffect(() => (isInFront ? keepBarFree(height) : undefined), [isInFront, height]);
};
