import type { Store } from '@/core/store/storeHolder';
import { memoizeEach } from '@/core/util/memoizeEach';

interface Visit {
  /** Nothing once the cart has held others, even if they are the same again by now: names have moved with them. */
  lines?: string;
  signInId?: number;
  /** What was chosen for the rooms, by names that hold wherever their lines stand. */
  roomOptions?: ReadonlyMap<string, unknown>;
  stopWatching?: () => void;
}

/**
 * For what and by whom the forms were filled in when the checkout was left. It may have been closed since. Kept apart from
 * what changes it: most changes to the code run that anew, and the forms would be emptied.
 */
export const lastVisit = memoizeEach((_: Store): Visit => ({}));
