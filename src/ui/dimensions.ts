import { device } from '@/platform/device';
import { os } from '@/platform/os';

const { width, height } = device.window();

/** The window held upright, as it was when the app started. What must follow a rotation uses `useWindowDimensions`. */
export const dimensions = {
  width: Math.ceil(Math.min(width, height)),
  height: Math.ceil(Math.max(width, height)),
} as const;

const isPhoneWithSide = (side: number): boolean => {
  const now = device.window();
  return os === 'ios' && !device.isPad && !device.isTV && (now.height === side || now.width === side);
};

export const isIphoneX = (): boolean => isPhoneWithSide(812);

export const isIphoneXsMax = (): boolean => isPhoneWithSide(896);

/** The first value on an iPhone with a notch, else the second. */
export const ifIphoneX = <Notched, Other>(notched: Notched, other: Other): Notched | Other =>
  isIphoneX() || isIphoneXsMax() ? notched : other;
