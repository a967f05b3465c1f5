import { NavigationBar } from 'expo-navigation-bar';
import { os } from './os';

/**
 * Android's own bar at the foot of the screen; there is none elsewhere. The app is rendered behind it, so it has no
 * colour of its own any more: a light one gets dark buttons.
 */
export const navigationBar: { setBarColor(color: string, light: boolean): void } | undefined =
  os === 'android' ? { setBarColor: (_color, light) => NavigationBar.setStyle(light ? 'dark' : 'light') } : undefined;
