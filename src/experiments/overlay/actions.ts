import { createAction } from '@/core/actionKit';
import type { Tables } from './api';

export const REQUEST_EXPERIMENTS = 'experimentActions/REQUEST_EXPERIMENTS';
export const RECEIVE_EXPERIMENTS = 'experimentActions/RECEIVE_EXPERIMENTS';
export const REQUEST_UNASSIGN_EXPERIMENT = 'experimentActions/REQUEST_UNASSIGN_EXPERIMENT';
export const REQUEST_VARIANT_ACTIVATE = 'variant/REQUEST_VARIANT_ACTIVATE';
export const FILTER_EXPERIMENTS = 'experimentActions/FILTER_EXPERIMENTS';

export interface Filters {
  /** Part of the id of a variant. */
  readonly text?: string;
  /** The variant that decides which update of the script the shopper has. */
  readonly bundleVariantId?: string;
}

export const createRequestExperiments = createAction(
  REQUEST_EXPERIMENTS,
  (userId?: string, experimentIds?: readonly string[]) => ({ userId, experimentIds }),
);

export const receiveExperiments = createAction(RECEIVE_EXPERIMENTS, (tables: Tables) => tables);

export const createRequestUnassignExperiment = createAction(REQUEST_UNASSIGN_EXPERIMENT, (experimentId: string) => ({
  experimentId,
}));

export const createRequestVariantActivate = createAction(
  REQUEST_VARIANT_ACTIVATE,
  (variantId: string, shouldSetIsLoading?: boolean) => ({ variantId, shouldSetIsLoading }),
);

export const filterExperiments = createAction(FILTER_EXPERIMENTS, (filters: Filters) => filters);
/** @public */
export const setBundleExperiment = (bundleVariantId?: string) => filterExperiments({ bundleVariantId });
