import { getUserAgent } from '@/analytics';
import { getGaId } from '@/analytics/tracker';
import { getServer } from '@/api/environment.initialize';
import { envInfo, getNativeEnvInfo } from '@/core/environment/envInfo';
import { fetch } from '@/core/fetch';
import { createLogger } from '@/core/logger/logger';
import { timeoutHelpUrl } from '@/core/settings';
import { MILLIS_IN } from '@/core/util/time';
import { withCookie } from '@/platform/cookies';
import { deviceStorage } from '@/platform/deviceStorage';
import { os } from '@/platform/os';
import { updates } from '@/platform/updates';

export const logger = createLogger('orbel-app-adnz-native.forkline');

/** An experiment that applies to this shopper, as the experiment service describes it. */
export interface Experiment {
  readonly labels?: readonly string[] | null;
  readonly [field: string]: unknown;
}

export interface Experiments {
  readonly applicableExperiments: readonly Experiment[];
  readonly reportableExperiments: readonly Experiment[];
}

type FetchTimeout = (url: string, options?: RequestInit, milliseconds?: number) => Promise<Response>;

declare global {
  /** For whoever looks into the running app. The app never reads it back: anybody could have written it. */
  var __FORKLINE_EXPERIMENTS__: Experiments | undefined;
  var fetchTimeout: FetchTimeout | undefined;
}

/**
 * The documents that came from the experiment service itself. Only their snippets may run, and nothing that stands in a
 * document can put it here.
 */
const genuine = new WeakSet<object>();

export const isFromService = (experiments: Experiments): boolean => genuine.has(experiments);

/** Loads the experiments of this start. It never fails: when the service does, there are none. */
export const handleForkline = async (): Promise<Experiments> => {
  const { server, gaid, updateStatus } = await getForklineDetails();
  logger.log(`Requesting experiments from ${server} using Google Analytics ID: ${gaid}`);
  return getExperiments(gaid, updateStatus);
};

type Update = Awaited<ReturnType<typeof updates.getMetadata>>;

const runningUpdate = (): Promise<Update> => updates.getMetadata().catch(() => undefined);

/** What the service needs to know of this phone. What cannot be read counts as missing. */
export const getForklineDetails = async () => {
  const [server, gaid, updateStatus] = await Promise.all([getServer().catch(() => null), getGaId(), runningUpdate()]);
  return { server, gaid, updateStatus };
};

/** They follow the chosen server, so read them for each request. */
export const getForklineEndpoints = () => ({
  FORKLINE_API_BASE: `https://${envInfo.host}`,
  FORKLINE_API_GET_EXPERIMENTS: '/forkline/',
  FORKLINE_API_GET_CLIENT_EXPERIMENTS: 'clientExperiment/',
});

const noUpdate = 'none';

/** Hands the service's document to `handle`, or an empty one when there is none or `handle` cannot take it. */
export const getExperiments = async (
  userId: string | undefined,
  updateStatus: Update,
  handle: (document: Partial<Experiments>) => Promise<Experiments> = initializeFKL,
): Promise<Experiments> => {
  try {
    return await handle(await requestExperiments(userId, updateStatus));
  } catch (reason) {
    logger.error('Error Requesting Initial Experiments', reason);
    return handle({});
  }
};

const requestExperiments = async (userId: string | undefined, updateStatus: Update): Promise<Partial<Experiments>> => {
  const { FORKLINE_API_BASE, ...paths } = getForklineEndpoints();
  const path = `${paths.FORKLINE_API_GET_EXPERIMENTS}${paths.FORKLINE_API_GET_CLIENT_EXPERIMENTS}`;
  // The time keeps caches from responding.
  const url = `${FORKLINE_API_BASE}${path}?_=${Date.now()}`;
  const request = {
    method: 'POST',
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'User-Agent': getUserAgent(),
      REACT_NATIVE_VERSION: updateStatus?.label ?? noUpdate,
    },
  };
  if (userId) await saveForklineId(userId);
  const response = await fetchTimeout(
    url,
    userId && userId.length > 1 ? withCookie(request, forklineId, userId) : request,
  );
  if (!response.ok) {
    logger.log('Cannot fetch experiments, initializing with empty object', response);
    return {};
  }
  const document = await response.json();
  // A redirect may have led to another host.
  if ((response.url || url).startsWith(`${FORKLINE_API_BASE}/`)) genuine.add(document);
  return document;
};

/** Keeps the experiments that are meant for this phone's system, kind of build and update. */
export const initializeFKL = async (document: Partial<Experiments>): Promise<Experiments> => {
  const pattern = new RegExp(await getLabelToMatch());
  const fitting = (experiments?: readonly Experiment[] | null) =>
    (experiments ?? []).filter(({ labels }) => fitsLabels(pattern, labels));
  const experiments = {
    applicableExperiments: fitting(document.applicableExperiments),
    reportableExperiments: fitting(document.reportableExperiments),
  };
  if (genuine.has(document)) genuine.add(experiments);
  globalThis.__FORKLINE_EXPERIMENTS__ = experiments;
  return experiments;
};

/** An experiment without labels is meant for everybody. */
export const fitsLabels = (pattern: RegExp, labels: Experiment['labels']): boolean =>
  !labels?.length || labels.some((label) => pattern.test(label));

/** The pattern that the labels of an experiment must contain to apply to this build. */
export const getLabelToMatch = async (): Promise<string> =>
  getLabelToMatchWithAppVersion({ updateBundleVersion: (await runningUpdate())?.label });

export const getLabelToMatchWithAppVersion = ({ updateBundleVersion = noUpdate }: { updateBundleVersion?: string }) =>
  `${os}-${getNativeEnvInfo('ENV')}`.toUpperCase() + `-.*-${updateBundleVersion}`;

const forklineId = 'forklineid';

export const saveForklineId = (id: string): Promise<void> => deviceStorage.setItem(forklineId, id);
/** @public */
export const getForklineId = (): Promise<string | null> => deviceStorage.getItem(forklineId);

const timeoutText = `
Request timed out before completion, this was either due to a network error or a connection error. If you are proxied to the network this should not have happened.
If you are seeing this, double check that your phone is proxied to your machine via Settings. If that doesn't change anything, restart Charles or other proxy software and try to reconnect.
Checkout the Discourse post for more information: ${timeoutHelpUrl}
`;

/** The response with its whole body, or a failure when it takes longer. A late response is ignored. */
export const fetchTimeout: FetchTimeout = (url, options, milliseconds = 10 * MILLIS_IN.s) =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(timeoutText)), milliseconds);
    fetch(url, options)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

globalThis.fetchTimeout = fetchTimeout;
