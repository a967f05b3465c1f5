import { useCallback, useEffect, useMemo, useState } from 'react';
import { AnalyticsTracker } from '@/analytics';
import { createLogger } from '@/core/logger/logger';
import { changeTheme, setCodePushBundleVersion } from '@/core/navigation/navigation.actions';
import { useDispatch } from '@/core/store/hooks';
import { storageLoaded } from '@/core/store/storageLoaded';
import { appTheme, getTheme, type ThemeId } from '@/core/theme/app.theme';
import { type Experiments, handleForkline } from '@/experiments/forkline';
import { ExperimentProvider } from '@/experiments/snippets/ExperimentProvider';
import { AppContext } from '@/navigation/AppContext';
import { withDefaultColorTheme } from '@/navigation/hooks/defaultColorTheme';
import { withUpdateStatus } from '@/navigation/hooks/updateStatus';
import { loadFonts } from '@/platform/fonts';
import { afterInteractions } from '@/platform/interactions';
import { splash } from '@/platform/splash';
import { initialize } from '@/retail-travel/environment/environment.initialize';
import { sheetCode } from '@/ui/overlays/ModalManager';
import { ThemeProvider } from '@/ui/theme';
import { AppWithNavigationState } from './navigation/AppRouter';
import { StartFailed } from './StartFailed';

const logger = createLogger('orbel-app-adnz-native:AppProvider');

/**
 * Everything that must be known before the first screen, one after the other: the experiments are asked of the chosen
 * server, and screens drawn before the saved state is there would show what it is about to replace.
 */
async function prepareStart(): Promise<Experiments> {
  const fonts = loadFonts().catch((reason: unknown) => logger.error('The fonts could not be loaded', reason));
  await initialize();
  AnalyticsTracker.createVisitor();
  const experiments = await handleForkline();
  await storageLoaded;
  // The storage answers in order: by then `useDefaultColorTheme` has its answer too, and no dark theme begins in white.
  await getTheme();
  await fonts;
  return experiments;
}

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

  // The first sheet shall find its code.
  useEffect(() => (experiments ? afterInteractions(() => void sheetCode()) : undefined), [experiments]);

  const context = useMemo(
    () => ({ theme, updateTheme, getTheme: () => theme, experiments }),
    [theme, updateTheme, experiments],
  );

  return (
    <AppContext value={context}>
      <ThemeProvider theme={appTheme[theme]}>
        {experiments && (
          <ExperimentProvider experiments={experiments}>
            {() => <AppWithNavigationState theme={theme} />}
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
