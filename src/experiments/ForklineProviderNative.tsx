import { type ReactElement, useLayoutEffect, useRef, useState } from 'react';
import { AnalyticsTracker } from '@/analytics';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { useDispatch } from '@/core/store/hooks';
import { deepEqual } from '@/core/util/deepEqual';
import { NavigationService } from '@/navigation/NavigationService';
import { routePaths } from '@/navigation/routePaths';
import { variations } from '@/navigation/routeVariations';
import { createForkline, type ForklineClient, type Variation } from './experimentClient';
import type { Experiments } from './forkline';

declare global {
  /** The ids of the shopper's experiments in the reports, for whoever looks into the running app. */
  var FKL_xps: string | undefined;
}

interface Props {
  experiments: Experiments;
  /** Runs a script of a variation. */
  snippetEvaluator?: (snippet: string, key: string) => void;
  /** Runs before the scripts of the next variations. */
  onVariationChange?: (before: readonly Variation[] | undefined, next: readonly Variation[]) => void;
  /** In place of a client of its own. */
  forkline?: ForklineClient;
  children: () => ReactElement;
}

interface Applied {
  variations?: readonly Variation[];
  /** Every feature that a variation has ever switched, and whether it is on. */
  features: Readonly<Record<string, boolean>>;
}

/** Changes each route as the shopper's experiments say. There are no screens before those of the first one are in force. */
export function ForklineProviderNative({
  experiments,
  snippetEvaluator,
  onVariationChange,
  forkline,
  children,
}: Props) {
  const dispatch = useDispatch();
  const [isReady, setReady] = useState(false);
  const applied = useRef<Applied>({ features: {} });

  useLayoutEffect(() => {
    const client = forkline ?? createForkline();

    const apply = (routeName: string) => {
      const path = pathOf(routeName);
      const { variations: before, features } = applied.current;
      const next = path === undefined ? before : client.getVariationsForPath(path);
      if (!next || deepEqual(next, before)) return;

      onVariationChange?.(before, next);
      for (const { name, snippet = [] } of next)
        snippet.forEach((text, index) => snippetEvaluator?.(text, `${name}:${index}`));
      const switched = {
        ...Object.fromEntries(Object.keys(features).map((id) => [id, false])),
        ...Object.fromEntries(next.map(({ name }) => [featureOf(name), true])),
      };
      // Before the dispatch, which renders.
      applied.current = { variations: next, features: switched };
      variations.version += 1;
      if (Object.keys(switched).length > 0) dispatch(toggleFeatures(switched));

      if (next.length > 0) client.notifyVariationsApplied(next);
      globalThis.FKL_xps = client.getReportingIds().join();
      AnalyticsTracker.trackFKLExperimentsReportingIds(globalThis.FKL_xps);
    };

    client.initialize(experiments, () => {
      variations.apply = apply;
      variations.fit = (routeName) => {
        const path = pathOf(routeName);
        return path === undefined || deepEqual(client.getVariationsForPath(path), applied.current.variations);
      };
      apply(NavigationService.getCurrentRoute()?.routeName ?? 'Home');
      setReady(true);
    });
  }, [experiments, snippetEvaluator, onVariationChange, forkline, dispatch]);

  return isReady && children();
}

/** Tabs and the like have no path: what was in force stays so. */
const pathOf = (routeName: string): string | undefined =>
  Object.hasOwn(routePaths, routeName) ? routePaths[routeName as keyof typeof routePaths] : undefined;

/** A name such as "Native cart:172986793" ends in the id of the feature that it switches on; any other is the id itself. */
const featureOf = (variationName: string): string => /^.*:([1-9]\d{4,})$/.exec(variationName)?.[1] ?? variationName;
