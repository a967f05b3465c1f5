import { useEffect, useState } from 'react';
import { readServerFromStorage, saveServer } from '@/api/environment.initialize';
import { createLogger } from '@/core/logger/logger';

const logger = createLogger('orbel-app-adnz-native.server');

/** The chosen server's key, empty until it has been read, and the setter that stores and applies another one. */
export function useServerStatus(): [string, (server: string) => void] {
  const [server, setServer] = useState('');
  useEffect(() => {
    // Storage serves its calls in order, so what is saved here is what is read back below.
    if (server) {
      logger.log(`Updating Servers to ${server}...`);
      void saveServer(server);
    }
    void readServerFromStorage(server, setServer);
  }, [server]);
  return [server, setServer];
}
