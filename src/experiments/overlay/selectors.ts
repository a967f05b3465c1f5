import { createSelector } from '@/core/selectors';
import { fitsLabels, getLabelToMatchWithAppVersion } from '../forkline';
import type { ExperimentRecord } from './api';
import type { OverlayState } from './store';

export const getConfig = ({ config }: OverlayState) => config;
export const getUser = ({ user }: OverlayState) => user;
export const getUserId = (state: OverlayState) => getUser(state).id;
export const getFilters = ({ filters }: OverlayState) => filters;
export const getTextFilter = (state: OverlayState) => getFilters(state).text;
/** @public */
export const getBundleVariantFilter = (state: OverlayState) => getFilters(state).bundleVariantId;

export const isExperimentsLoading = ({ isLoading }: OverlayState) => isLoading;
export const getExperiments = ({ experiments }: OverlayState) => experiments;
/** @public */
export const getExperimentById = (state: OverlayState, id: string) => getExperiments(state)[id];
export const getVariantGroups = ({ variantGroups }: OverlayState) => variantGroups;
export const getVariantGroupById = (state: OverlayState, id: string) => getVariantGroups(state)[id];
export const getVariants = ({ variants }: OverlayState) => variants;
export const getVariantById = createSelector([getVariants], (variants) => (id: string) => variants[id]);

/** The experiments to show: those that this build can apply by itself, and those that the service applies. */
export const getFilteredExperiments = createSelector(
  [getExperiments, getTextFilter, (state: OverlayState) => getConfig(state).updateBundleVersion],
  (experiments, text, updateBundleVersion) => {
    const build = new RegExp(getLabelToMatchWithAppVersion({ updateBundleVersion }));
    const wanted = (text ?? '').toLowerCase();
    const shown = Object.values(experiments).filter(
      ({ variants }) => !wanted || variants.some((id) => id.toLowerCase().includes(wanted)),
    );
    return {
      client: byId(shown.filter(({ clientSide, labels }) => clientSide && fitsLabels(build, labels))),
      server: byId(shown.filter(({ clientSide }) => !clientSide)),
    };
  },
);

const byId = (experiments: readonly ExperimentRecord[]) =>
  Object.fromEntries(experiments.map((experiment) => [experiment.id, experiment]));
