import { type ComponentType, useEffect, useState } from 'react';
import { createLogger } from '@/core/logger/logger';
import { type SyncStatus, updates } from '@/platform/updates';
import { LONGEST_WAIT } from './prepareStart';

const logger = createLogger('orbel-app-adnz-native.updates');

/** While the script is being replaced, the app stays behind the splash screen. */
const IN_PROGRESS: ReadonlySet<SyncStatus> = new Set([
  'SYNC_IN_PROGRESS',
  'CHECKING_FOR_UPDATE',
  'DOWNLOADING_PACKAGE',
  'INSTALLING_UPDATE',
]);

/** Runs the one update check of a start; true once the app may show itself, whatever becomes of the check. */
export function useUpdateSync(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    let isInUse = false;
    const show = () => {
      isInUse = true;
      setReady(true);
    };
    const timer = setTimeout(show, LONGEST_WAIT);
    updates.notifyReady();
    updates
      .sync(
        { installMode: 'immediate', mayRestart: () => !isInUse },
        (status) => {
          logger.log(status);
          if (!IN_PROGRESS.has(status)) show();
        },
        ({ receivedBytes, totalBytes }) => logger.log(`${Math.round((receivedBytes / totalBytes) * 100)}%`),
      )
      .catch((error: unknown) => {
        logger.error(error);
        show();
      });
    return () => clearTimeout(timer);
  }, []);
  return ready;
}

export const withUpdateStatus = <P extends object>(Component: ComponentType<P & { updateStatus: boolean }>) =>
  function WithUpdateStatus(props: P) {
    return <Component {...props} updateStatus={useUpdateSync()} />;
  };
