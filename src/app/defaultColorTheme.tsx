import { type ComponentType, useEffect } from 'react';
import { createLogger } from '@/core/logger/logger';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { DARK_THEME, getTheme as getStoredTheme, LIGHT_THEME, type ThemeId } from '@/core/theme/app.theme';
import { changeTheme } from '@/navigation/navigation.actions';
import { getTheme } from '@/navigation/navigation.selectors';

const logger = createLogger('orbel-app-adnz-native.theme');

const themeId = (theme: string | null | undefined): ThemeId => (theme === DARK_THEME ? DARK_THEME : LIGHT_THEME);

/** Brings the theme that the device has kept into the store, and gives the one there: "light" until then. */
export function useDefaultColorTheme(): ThemeId {
  const dispatch = useDispatch();
  useEffect(() => {
    logger.log('Setting default theme');
    void getStoredTheme().then((stored) => dispatch(changeTheme(themeId(stored))));
  }, [dispatch]);
  return themeId(useSelector(getTheme));
}

export const withDefaultColorTheme = <P extends object>(Component: ComponentType<P & { theme: ThemeId }>) =>
  function WithDefaultColorTheme(props: P) {
    return <Component {...props} theme={useDefaultColorTheme()} />;
  };
