import { navigationBar } from '@/platform/navigationBar';

/** Fits Android's own bar at the foot of the screen to what lies above it. A light colour gets dark buttons. */
export const setBarColor = (color: string, light = true): void => navigationBar?.setBarColor(color, light);
