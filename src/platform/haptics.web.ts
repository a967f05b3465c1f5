import type { Haptic } from './haptics';

export const haptic = (_kind: Haptic): void => undefined;
