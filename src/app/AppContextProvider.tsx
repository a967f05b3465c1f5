import { useCallback, useEffect, useState } from 'react';
import { isProductionBuild } from '@/core/environment/envInfo';
import { createLogger } from '@/core/logger/logger';
import { useDispatch } from '@/core/store/hooks';
import type { ThemeId } from '@/core/theme/app.theme';
import type { Experiments } from '@/experiments/forkline';
import { Forkline } from '@/experiments/overlay/screens';
import { ExperimentProvider } from '@/experiments/snippets/ExperimentProvider';
import { proxyEmitter } from '@/experiments/snippets/registry';
import { createExperimentScope } from '@/experiments/snippets/scope';
import { setCodePushBundleVersion } from '@/navigation/navigation.actions';
import { splash } from '@/platform/splash';
import { initDevMenu } from '@/screens/developer/DevMenu';
import { Home } from '@/screens/home/Home';
import { runAfterInteractions } from '@/ui/interactions';
import { withDefaultColorTheme } from './defaultColorTheme';
import { prepareStart } from './prepareStart';
import { Recovery } from './Recovery';
import { AppWithNavigationState } from './routes/AppRouter';
import { AppContainer } from './routes/navigators';
import { ScreenContext } from './ScreenContext';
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
    prepareStart().then(
      (loaded) => {
        setExperiments(loaded);
        if (isProductionBuild) return;
        runAfterInteractions(() => {
          initDevMenu();
          void Forkline();
        });
      },
      (reason: unknown) => {
        logger.error('App Initialization Failed: ', reason);
        setHasFailed(true);
      },
    );
  }, []);

  useEffect(() => {
    dispatch(setCodePushBundleVersion());
    start();
    // Naming them runs their modules, while what `start` waits for is on its way.
    void [AppContainer, AppWithNavigationState, Home];
  }, [dispatch, start]);

  useEffect(() => {
    if (hasFailed || (experiments && updateStatus)) splash.hide();
  }, [hasFailed, experiments, updateStatus]);

  return (
    <ScreenContext theme={theme} experiments={experiments}>
      {experiments && (
        <ExperimentProvider
          experiments={experiments}
          onVariationChange={proxyEmitter.removeAllListeners}
          scopeCreator={createExperimentScope}
        >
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
    </ScreenContext>
  );
}

/** Brings the app up: the server, the experiments and the saved state first, then theme and screens. */
export const AppContextProvider = withUpdateStatus<object>(withDefaultColorTheme<Pick<Props, 'updateStatus'>>(StartUp));
