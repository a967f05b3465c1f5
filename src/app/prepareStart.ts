import { AnalyticsTracker } from '@/analytics';
import { initialize } from '@/api/environment.initialize';
import { createLogger } from '@/core/logger/logger';
import { storageLoaded } from '@/core/store/storageLoaded';
import { getTheme } from '@/core/theme/app.theme';
import { type Experiments, handleForkline } from '@/experiments/forkline';
import { loadFonts } from '@/platform/fonts';

const logger = createLogger('orbel-app-adnz-native:AppProvider');

let asked: ReturnType<typeof ask> | undefined;

/** Call it early: what the first screen waits for then arrives while React's code is still being run. */
export function askAhead(): void {
  asked = ask();
  // `prepareStart` tells of a failure.
  asked.experiments.catch(() => undefined);
}

function ask() {
  const fonts = loadFonts().catch((reason: unknown) => logger.error('The fonts could not be loaded', reason));
  return { fonts, experiments: askForExperiments() };
}

/** They are asked of the chosen server. */
async function askForExperiments(): Promise<Experiments> {
  await initialize();
  AnalyticsTracker.createVisitor();
  return handleForkline();
}

/**
 * Everything that must be known before the first screen: screens rendered before the saved state is there would show what it
 * is about to replace. Called again after a failure, it asks anew.
 */
export async function prepareStart(): Promise<Experiments> {
  const { fonts, experiments } = asked ?? ask();
  asked = undefined;
  const applicable = await experiments;
  await storageLoaded;
  // The storage answers in order: by then `useDefaultColorTheme` has its response too, and no dark theme begins in white.
  await getTheme();
  await fonts;
  return applicable;
}
