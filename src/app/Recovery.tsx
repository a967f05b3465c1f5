import { type ReactNode, useRef } from 'react';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { MILLIS_IN } from '@/core/util/time';
import { ErrorBoundary } from '@/platform/ErrorBoundary';
import { START_AFRESH } from './root.reducer';
import { StartFailed } from './StartFailed';

const logger = createLogger('orbel-app-adnz-native.recovery');

/** Within this time an error counts as the same one coming back. */
const SOON = 10 * MILLIS_IN.s;

/**
 * Stands around the screens. When one of them fails to render, the shopper can try again. When that fails too, what the
 * device has kept may be the reason, so the screens start without it. If not even that helps, it is put back.
 */
export function Recovery({ children }: { children: ReactNode }) {
  const { dispatch, getState } = useStore();
  const lastTry = useRef<{ at: number; stateBefore?: AppState }>({ at: 0 });

  const onError = (reason: unknown, retry: () => void) => {
    logger.error('A screen could not be rendered', reason);
    const { at, stateBefore } = lastTry.current;
    if (Date.now() - at > SOON) return;
    if (stateBefore) {
      dispatch({ type: STORAGE_LOAD, payload: stateBefore });
      return;
    }
    lastTry.current = { at: Date.now(), stateBefore: getState() };
    dispatch({ type: START_AFRESH });
    retry();
  };

  return (
    <ErrorBoundary
      onError={onError}
      fallback={(retry) => (
        <StartFailed
          onRetry={() => {
            lastTry.current = { at: Date.now() };
            retry();
          }}
        />
      )}
    >
      {children}
    </ErrorBoundary>
  );
}
