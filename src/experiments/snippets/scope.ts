import React from 'react';
import config from '@/core/config/app.config';
import type { fetch } from '@/core/fetch';
import { componentToolsFor } from './registry';

type Members = Readonly<Record<string, unknown>>;

/** What a snippet gets, by the names under which it does. */
export interface SnippetScope {
  readonly React: Members;
  readonly ReactNative: Members;
  readonly Orbel: Members;
  readonly fetch: typeof fetch;
}

// Taken before there is any modifier: what a snippet renders itself must not be changed in its turn.
const { createElement } = React;

/** Adds what belongs to one snippet: its ways to change components, and the configuration. */
export const createExperimentScope = (scope: SnippetScope, _snippet: string, snippetKey: string): SnippetScope => ({
  ...scope,
  React: { ...React, createElement },
  Orbel: { ...scope.Orbel, config, ...componentToolsFor(snippetKey) },
});
