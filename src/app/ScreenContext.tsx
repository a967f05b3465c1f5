import { type ReactNode, useMemo } from 'react';
import { useDispatch } from '@/core/store/hooks';
import { appTheme, type ThemeId } from '@/core/theme/app.theme';
import type { Experiments } from '@/experiments/forkline';
import { setTheme } from '@/navigation/navigation.actions';
import { AppContext } from '@/screens/AppContext';
import { ThemeProvider } from '@/ui/theme';

/** Gives every screen the theme, the way to change it, and the experiments of this start. */
export function ScreenContext({
  theme,
  experiments,
  children,
}: {
  theme: ThemeId;
  experiments?: Experiments;
  children: ReactNode;
}) {
  const dispatch = useDispatch();
  const context = useMemo(
    () => ({
      theme,
      updateTheme: (chosen: ThemeId) => void dispatch(setTheme(chosen)),
      getTheme: () => theme,
      experiments,
    }),
    [dispatch, theme, experiments],
  );
  return (
    <AppContext value={context}>
      <ThemeProvider theme={appTheme[theme]}>{children}</ThemeProvider>
    </AppContext>
  );
}
