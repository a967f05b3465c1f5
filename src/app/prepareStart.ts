import { AnalyticsTracker } from '@/analytics';
import { initialize } from '@/api/environment.initialize';
import { createLogger } from '@/core/logger/logger';
import { storageLoaded } from '@/core/store/storageLoaded';
import { getTheme } from '@/core/theme/app.theme';
import { MILLIS_IN } from '@/core/util/time';
import { timeout } from '@/core/util/timing';
import { type Experiments, handleForkline } from '@/experiments/forkline';
import { loadFonts } from '@/platform/fonts';

const logger = createLogger('orbel-app-adnz-native:AppProvider');

/** The longest that the first screen waits for anything of the phone, or for an update. */
export const LONGEST_WAIT = 10 * MILLIS_IN.s;

let requested: ReturnType<typeof request> | undefined;

/** Call it early: what the first screen waits for then arrives while React's code is still being run. */
export function requestAhead(): void {
  requested = request();
  // `prepareStart` tells of a failure.
  requested.experiments.catch(() => undefined);
}

function request() {
  const fonts = loadFonts().catch((reason: unknown) => logger.error('The fonts could not be loaded', reason));
  return { fonts, experiments: requestExperiments() };
}

/** They come from the chosen server. */
async function requestExperiments(): Promise<Experiments> {
  await timeout(initialize(), LONGEST_WAIT);
  AnalyticsTracker.createVisitor();
  // The request has its own limit, but not what is read from the phone for it.
  return (await timeout(handleForkline(), LONGEST_WAIT)) ?? { applicableExperiments: [], reportableExperiments: [] };
}

/**
 * Everything that must be known before the first screen: screens rendered before the saved state is there would show what
 * it is about to replace. Called again after a failure, it requests the experiments again.
 */
export async function prepareStart(): Promise<Experiments> {
  const { fonts, experiments } = requested ?? request();
  requested = undefined;
  const applicable = await experiments;
  // The storage responds in order: after this read the theme is in the store too, and no dark theme begins in white.
  await timeout(Promise.all([fonts, storageLoaded, getTheme()]), LONGEST_WAIT);
  return applicable;
}
