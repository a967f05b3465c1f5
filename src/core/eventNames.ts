import { createConstants } from './actionKit';

/** What the developer tools call out on the event bus. */
export const EVENT_NAMES = createConstants(
  // Opens the overlay with the experiments.
  'FORKLINE_EXPERIMENTS',
  // Shows the developer menu, or hides it.
  'TOGGLE_DEV_MENU',
);

/** Those that an entry of the developer menu stands for. @public */
export const EVENTS: readonly string[] = [EVENT_NAMES.FORKLINE_EXPERIMENTS];
