import type { ReactElement } from 'react';
import React, * as ReactCopy from 'react';
import { jsx } from 'react/jsx-runtime';
import { elementHook } from '@/jsx/hook';
import { platformComponents } from '@/platform/components';
import { ModifierHost } from './ModifierHost';
import {
  type ContextEntry,
  contextProvidersByName,
  hasEverBeenModified,
  logger,
  nameOf,
  watchRegistry,
} from './registry';

interface Framework {
  createElement: (...args: never[]) => ReactElement;
}

/**
 * Packages import React as it is or, by `import *`, as a copy. Where all share one copy, it must be patched too; a copy
 * that only passes on what React has cannot be written to, and follows by itself.
 */
const frameworks = [React, ReactCopy].filter(
  (framework: Framework) => Object.getOwnPropertyDescriptor(framework, 'createElement')?.writable,
);

const unpatched = new Map<Framework, Framework['createElement']>();

/**
 * Lets the modifiers and contexts of snippets reach every element that the app makes, from JSX or by `createElement`.
 * Until there is a first one, elements are made as if this did not exist.
 */
export const ForklinePatcher = (): void =>
  watchRegistry((hasEntries) => {
    elementHook.current = hasEntries ? modified : undefined;
    frameworks.forEach(hasEntries ? patchElementCreation : unpatchElementCreation);
  });

const patchElementCreation = (framework: Framework): void => {
  if (unpatched.has(framework)) return;
  const { createElement } = framework;
  unpatched.set(framework, createElement);
  framework.createElement = (...args) => modified(createElement(...args));
};

export const unpatchElementCreation = <Patched extends Framework>(framework: Patched): Patched => {
  const createElement = unpatched.get(framework);
  if (createElement) Object.assign(framework, { createElement });
  unpatched.delete(framework);
  return framework;
};

/** Every component and interface of the platform, as snippets get them. */
export const processComponents = platformComponents;

const modified = (element: ReactElement): ReactElement => {
  const name = nameOf(element.type);
  const isModified = hasEverBeenModified(name) || hasEverBeenModified(element.type);
  const contexts = contextProvidersByName.get(name);
  if (!isModified && !contexts) return element;

  const providers = (contexts ?? []).flatMap((entry) => providerFor(entry, element.props));
  // The key belongs to whatever ends up outermost.
  const keyAt = (place: number) => (place === providers.length ? (element.key ?? undefined) : undefined);
  return providers.reduce(
    (inner, { provider, ...props }, i) => jsx(provider, { ...props, children: inner }, keyAt(i + 1)),
    isModified ? jsx(ModifierHost, { ...(element.props as object), __element: element }, keyAt(0)) : element,
  );
};

/** A context whose value cannot be made is left out: one faulty snippet must not cost the shopper the screen. */
const providerFor = ({ provider, mapPropsToValue, snippetKey }: ContextEntry, props: unknown) => {
  try {
    return [{ provider, snippetKey, value: mapPropsToValue(props) }];
  } catch (error) {
    logger.error('Component Context Error:', snippetKey, error);
    return [];
  }
};
