import { useCallback, useEffect, useMemo, useState } from 'react';
import { createLogger } from '@/core/logger/logger';
import { useDispatch } from '@/core/store/hooks';
import { appTheme, type ThemeId } from '@/core/theme/app.theme';
import type { Experiments } from '@/experiments/forkline';
import { ExperimentProvider } from '@/experiments/snippets/ExperimentProvider';
import { setCodePushBundleVersion, setTheme } from '@/navigation/navigation.actions';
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
  theme: ThemeId;
  /** Whether the updater lets the app show itself. */
  updateStatus: boolean;
}

function StartUp({ theme, updateStatus }: Props) {
  const dispatch = useDispatch();
  const [experiments, setExperiments] = useState<Experiments>();
  const [hasFailed, setHasFailed] = useState(false);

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

  useEffect(() => {
    if (hasFailed || (experiments && updateStatus)) splash.hide();
  }, [hasFailed, experiments, updateStatus]);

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
