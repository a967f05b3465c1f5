import { type ComponentType, useEffect, useState } from 'react';
import { createLogger } from '@/core/logger/logger';
import { storageLoaded } from '@/core/store/storageLoaded';
import { DARK_THEME, getTheme, LIGHT_THEME, type ThemeId } from '@/core/theme/app.theme';

const logger = createLogger('orbel-app-adnz-native.theme');

/** The theme to start with: "light" until the one stored on the device has been read. */
export function useDefaultColorTheme(): ThemeId {
  const [theme, setTheme] = useState<ThemeId>(LIGHT_THEME);
  useEffect(() => {
    logger.log('Setting default theme');
    void storageLoaded.then(getTheme).then((stored) => setTheme(stored === DARK_THEME ? DARK_THEME : LIGHT_THEME));
  }, []);
  return theme;
}

export const withDefaultColorTheme = <P extends object>(Component: ComponentType<P & { theme: ThemeId }>) =>
  function WithDefaultColorTheme(props: P) {
    return <Component {...props} theme={useDefaultColorTheme()} />;
  };
