import type { ReactElement } from 'react';
import type { Experiments } from '../forkline';

interface Props {
  experiments: Experiments;
  children: () => ReactElement;
}

/** Renders the app under the experiments of this start. None is applied yet. */
export function ExperimentProvider({ children }: Props) {
  return children();
}
