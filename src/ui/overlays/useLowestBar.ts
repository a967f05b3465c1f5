import { useEffect } from 'react';
import { useNavigator } from '@/navigation/toolkit';
import { keepBarFree } from './lowestBar';

/**
 * For a screen with a bar at its foot, whose height includes the safe area: while the screen is in front, messages float
 * above the bar and not over its buttons.
 */
export const useLowestBar = (height: number): void => {
  const { onWillFocus, onDidBlur } = useNavigator();
  useEffect(() => {
    let release = keepBarFree(height);
    const ends = [
      onDidBlur(() => release()),
      onWillFocus(() => {
        release();
        release = keepBarFree(height);
      }),
    ];
    return () => {
      ends.forEach((end) => end());
      release();
    };
  }, [height, onWillFocus, onDidBlur]);
};
