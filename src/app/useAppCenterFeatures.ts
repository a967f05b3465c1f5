import { useEffect } from 'react';
import { crashReports } from '@/platform/crashReports';

/** Switches crash reporting on when the app is first shown. */
export function useAppCenterFeatures(): void {
  useEffect(() => {
    void crashReports.isEnabled().then((on) => (on ? undefined : crashReports.setEnabled(true)));
  }, []);
}
