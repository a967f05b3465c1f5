import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { RESET_DISPLAY_UNTIL_TIME, SET_DISPLAY_UNTIL_TIME } from './indicator.constants';

/** The one timer of each indicator that is on. */
const timers = new Map<string, ReturnType<typeof setTimeout>>();

/** Shows an indicator until a time (in milliseconds since 1970). */
export const setIndicatorDisplayUntilTime = createActionThunk(
  SET_DISPLAY_UNTIL_TIME,
  ({ key, timestamp }: { key: string; timestamp: number }, { dispatch }: StoreApi) => {
    if (!key) throw new TypeError(`key is required for indicator. Received: { key: ${key}, timestamp: ${timestamp}}`);
    clearTimeout(timers.get(key));
    timers.set(
      key,
      setTimeout(() => dispatch(resetIndicatorDisplayUntilTime({ key })), timestamp - Date.now()),
    );
    return { timestamp, key };
  },
);

export const resetIndicatorDisplayUntilTime = createAction(RESET_DISPLAY_UNTIL_TIME, ({ key }: { key: string }) => {
  if (!key) throw new TypeError(`key is required for indicator. Received: ${key}`);
  clearTimeout(timers.get(key));
  timers.delete(key);
  return { key };
});
