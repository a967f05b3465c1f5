import { onAppState } from '@/platform/appState';
import { updates } from '@/platform/updates';

/**
 * Dates are read on the phone's clock: after a flight, those in an app that is still open name other days and hours, and
 * the night before the chosen one would be sold. What is saved keeps its days. So the app starts afresh when it comes back
 * to the front in another time zone.
 */
export const restartAbroad = (): (() => void) => {
  const zone = phoneZone();
  return onAppState((phase) => {
    if (phase === 'active' && phoneZone() !== zone) void updates.restart();
  });
};

/** The same in summer and winter. */
const phoneZone = () => {
  // The engine of phones remembers the offset of each moment. Only for one that is new to it does it look at the phone's zone.
  new Date(Math.random() * 1.5e12).getHours();
  return [0, 6].map((month) => new Date(2027, month).getTimezoneOffset()).join();
};
