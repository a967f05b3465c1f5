import { type ReactElement, useMemo } from 'react';
import { compileScript } from '@/platform/script';
import type { Variation } from '../experimentClient';
import { type Experiments, isFromService, logger } from '../forkline';
import { ForklineProviderNative } from '../ForklineProviderNative';
import { defaultScope } from './defaultScope';
import type { SnippetScope } from './scope';

type ScopeCreator = (scope: SnippetScope, snippet: string, snippetKey: string) => SnippetScope;

interface Props {
  experiments: Experiments;
  onVariationChange?: (before: readonly Variation[] | undefined, next: readonly Variation[]) => void;
  /** Makes what one run of a snippet can reach. */
  scopeCreator?: ScopeCreator;
  children: () => ReactElement;
}

/** Renders the app under the experiments of this start, whose snippets can change every screen. */
export function ExperimentProvider({ experiments, onVariationChange, scopeCreator, children }: Props) {
  const snippetEvaluator = useMemo(() => evaluatorFor(experiments, scopeCreator), [experiments, scopeCreator]);
  return (
    <ForklineProviderNative
      experiments={experiments}
      onVariationChange={onVariationChange}
      snippetEvaluator={snippetEvaluator}
    >
      {children}
    </ForklineProviderNative>
  );
}

/** By the keys of the snippets: the first text under a key stays for the whole run. */
const compiled = new Map<string, ReturnType<typeof compileScript>>();

/** A snippet that fails is logged, and the next one runs. */
const evaluatorFor =
  (experiments: Experiments, scopeCreator: ScopeCreator = (scope) => scope) =>
  (snippet: string, snippetKey: string): void => {
    if (!snippet) return;
    try {
      if (!isFromService(experiments))
        throw new Error(`The document of snippet "${snippetKey}" did not come from the experiment service.`);
      const { React, ReactNative, Orbel, fetch } = scopeCreator(defaultScope(), snippet, snippetKey);
      const run = compiled.get(snippetKey) ?? compileScript(['React', 'ReactNative', 'Orbel', 'fetch'], snippet);
      compiled.set(snippetKey, run);
      run(React, ReactNative, Orbel, fetch);
    } catch (reason) {
      logger.error('Snippet Evaluation Error:', reason, snippetKey);
    }
  };
