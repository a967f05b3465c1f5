/** An experiment that applies to this shopper, as the experiment service describes it. */
export interface Experiment {
  readonly labels?: readonly string[];
  readonly [field: string]: unknown;
}

export interface Experiments {
  readonly applicableExperiments: readonly Experiment[];
  readonly reportableExperiments: readonly Experiment[];
}

const noExperiments: Experiments = { applicableExperiments: [], reportableExperiments: [] };

/** The experiments of this start: none, as the service is not asked yet. Never fails. */
export const handleForkline = async (): Promise<Experiments> => noExperiments;
