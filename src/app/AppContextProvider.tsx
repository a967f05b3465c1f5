import { useCallback, useEffect, useMemo, useState } from 'react';
import { createLogger } from '@/core/logger/logger';
import { useDispatch } from '@/core/store/hooks';
import { appTheme, type ThemeId } from '@/core/theme/app.theme';
import type { Experiments } from '@/experiments/forkline';
import { ExperimentProvider } from '@/experiments/snippets/ExperimentProvider';
import { changeTheme, setCodePushBundleVersion } from '@/navigation/navigation.actions';
import { splash } from '@/platform/splash';
import { AppContext } from '@/screens/AppContext';
import { ThemeProvider } from '@/ui/theme';
import { withDefaultColorTheme } from './defaultColorTheme';
import { prepareStart } from './prepareStart';
import { Recovery } from './Recovery';
import { AppWithNavigationState } from './routes/AppRouter';
import { StartFailed } from './StartFailed';
import { withUpdateStatus } from './updateStatus';

const logger = createLogger('orbel-app-adnz-native:AppProvider');

interface Props {
  /** The theme kept on the device, "light" until it has been read. */
  theme: ThemeId;
  /** Whether the updater lets the app show itself. */
  updateStatus: boolean;
}

function StartUp({ theme: storedTheme, updateStatus }: Props) {
  const dispatch = useDispatch();
  const [chosenTheme, updateTheme] = useState<ThemeId>();
  const [experiments, setExperiments] = useState<Experiments>();
  const [hasFailed, setHasFailed] = useState(false);
  const theme = chosenTheme ?? storedTheme;

  const start = useCallback(() => {
    prepareStart().then(setExperiments, (reason: unknown) => {
      logger.error('App Initialization Failed: ', reason);
      setHasFailed(true);
    });
  }, []);

  useEffect(() => {
    dispatch(setCodePushBundleVersion());
    start();
  }, [dispatch, start]);

  // Said again when all is loaded: the saved state can bring an older theme than the one on the screen.
  useEffect(() => {
    dispatch(changeTheme(theme));
  }, [dispatch, theme, experiments]);

  useEffect(() => {
    if (hasFailed || (experiments && updateStatus)) splash.hide();
  }, [hasFailed, experiments, updateStatus]);

  const context = useMemo(
    () => ({ theme, updateTheme, getTheme: () => theme, experiments }),
    [theme, updateTheme, experiments],
  );

  return (
    <AppContext value={context}>
      <ThemeProvider theme={appTheme[theme]}>
        {experiments && (
          <ExperimentProvider experiments={experiments}>
            {() => (
              <Recovery>
                <AppWithNavigationState theme={theme} />
              </Recovery>
            )}
          </ExperimentProvider>
        )}
        {hasFailed && (
          <StartFailed
            onRetry={() => {
              setHasFailed(false);
              start();
            }}
          />
        )}
      </ThemeProvider>
    </AppContext>
  );
}

/** Brings the app up: the server, the experiments and the saved state first, then theme and screens. */
export const AppContextProvider = withUpdateStatus<object>(withDefaultColorTheme<Pick<Props, 'updateStatus'>>(StartUp));
