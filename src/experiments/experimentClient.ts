import { isRecord } from '@/core/util/isRecord';
import { memoizeEach } from '@/core/util/memoizeEach';
import type { Experiment, Experiments } from './forkline';

/** What an experiment changes for those who were assigned to it. */
export interface Variation {
  readonly name: string;
  /** Scripts that change the screens. */
  readonly snippet?: readonly string[];
}

export interface ForklineClient {
  /** `onReady` runs once variations can be asked for. */
  initialize(experiments: Experiments, onReady: () => void): void;
  /** Those of a route, by its path. As long as nothing changes, it is the same list. */
  getVariationsForPath(path: string): readonly Variation[];
  notifyVariationsApplied(variations: readonly Variation[]): void;
  /** The ids of the shopper's experiments in the reports. */
  getReportingIds(): readonly string[];
}

/** Reads the document of the experiment service. */
export const createForkline = (): ForklineClient => {
  let experiments: Experiments = { applicableExperiments: [], reportableExperiments: [] };
  return {
    initialize(document, onReady) {
      experiments = document;
      onReady();
    },
    getVariationsForPath: memoizeEach((path) =>
      experiments.applicableExperiments.flatMap((experiment) => variationsOf(experiment, path)),
    ),
    notifyVariationsApplied: () => undefined,
    getReportingIds: () =>
      experiments.reportableExperiments.flatMap(({ reportingId }) => (reportingId ? [String(reportingId)] : [])),
  };
};

const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** A variation without paths changes every route. */
const variationsOf = ({ variations }: Experiment, path: string): Variation[] =>
  listOf(variations)
    .filter(isRecord)
    .filter(({ paths }) => !paths || listOf(paths).includes(path))
    .map(({ name, snippet }) => ({ name: String(name), snippet: listOf(snippet).map(String) }));
