import { type ComponentType, type Context, createContext, type ReactElement } from 'react';
import { createLogger } from '@/core/logger/logger';
import { EMPTY_LIST } from '@/core/util/empty';

export const logger = createLogger('orbel-app-adnz-native:AppProvider');

/** A component that gets the element which it changes as its child, and renders it in another way or not at all. */
export type Modifier = ComponentType<{ children: ReactElement }> & { __snippet_key?: string };

/**
 * Functions and classes go by their name, in `memo`, too, and elements of the platform by theirs. Any other component, such
 * as a context's, stands for itself.
 */
export type ComponentName = ReactElement['type'];

export interface ContextEntry {
  provider: Context<unknown>['Provider'];
  /** Makes the value of the context from the properties of the element that it surrounds. */
  mapPropsToValue: (props: unknown) => unknown;
  snippetKey: string;
}

// What snippets have registered to change screens. It lives for the whole run.
const modifiersByName = new Map<ComponentName, readonly Modifier[]>();
/** Every component that has ever had modifiers. */
const modifiedNames = new Set<ComponentName>();
const contextsByName = new Map<ComponentName, readonly ContextEntry[]>();

let watcher: (hasEntries: boolean) => void = () => undefined;

const changed = () => watcher(modifiedNames.size + contextsByName.size > 0);

/** Tells whether there is anything to change: now, and whenever something is registered. */
export const watchRegistry = (watch: typeof watcher): void => {
  watcher = watch;
  changed();
};

/** The modifiers in force, by the name of the component that they change. */
export const proxyEmitter = {
  addListener: (name: ComponentName, modifier: Modifier): void => {
    const held = modifiersByName.get(name) ?? [];
    if (held.includes(modifier)) return;
    modifiersByName.set(name, [...held, modifier]);
    modifiedNames.add(name);
    changed();
  },

  removeListener: (name: ComponentName, modifier: Modifier): void => {
    const left = modifiersByName.get(name)?.filter((held) => held !== modifier);
    if (left?.length) modifiersByName.set(name, left);
    else modifiersByName.delete(name);
  },

  removeAllListeners: (): void => modifiersByName.clear(),

  getListeners: (name: ComponentName): readonly Modifier[] | undefined => modifiersByName.get(name),
};

type ElementType = ReactElement['type'] & { displayName?: string; type?: ElementType };

/** Release builds keep the names of functions, so that snippets find components by them. `memo` puts one into a record. */
export const nameOf = (type: ElementType): ComponentName => {
  const component = typeof type === 'function' ? type : type.type;
  return typeof component === 'function' ? component.displayName || component.name : type;
};

/** A snippet can also name a component by what it has in its hand, such as `Pressable`. */
export const modifiersOf = (type: ElementType): readonly Modifier[] =>
  proxyEmitter.getListeners(nameOf(type)) ?? proxyEmitter.getListeners(type) ?? EMPTY_LIST;

export const hasEverBeenModified = (name: ComponentName): boolean => modifiedNames.has(name);

/** The contexts of snippets around each component, the one made last outermost. None is ever taken away. */
export const contextProvidersByName: ReadonlyMap<ComponentName, readonly ContextEntry[]> = contextsByName;

/** The modifier that each snippet registered first for a component, by "SNIPPET KEY:COMPONENT". */
const firstModifiers = new Map<string, Modifier>();

/** How one snippet changes components. Run again, it brings back the very modifiers of its first run. */
export const componentToolsFor = (snippetKey: string) => ({
  modifyComponent: (name: string, modifier?: Modifier): void => {
    if (!modifier) return;
    const key = `${snippetKey}:${name}`;
    const first = firstModifiers.get(key) ?? Object.assign(modifier, { __snippet_key: snippetKey });
    firstModifiers.set(key, first);
    proxyEmitter.addListener(name, first);
    logger.log(`Modifying Component: ${name}, ${key}`);
  },

  unmodifyComponent: (name: string, modifier?: Modifier): void => {
    if (!modifier) return;
    logger.log(`Unmodifying Component: ${name}`);
    const key = `${snippetKey}:${name}`;
    const first = firstModifiers.get(key) ?? modifier;
    firstModifiers.delete(key);
    proxyEmitter.removeListener(name, first);
  },

  createContextFrom: (
    name: string,
    mapPropsToValue: ContextEntry['mapPropsToValue'],
    defaultValue?: unknown,
  ): Context<unknown> => {
    const hint = `See ostra test snippet ${snippetKey}.`;
    if (typeof name !== 'string')
      throw new TypeError(
        `createContextFrom() expects its first argument to be a string, but it got the following type: ${typeof name}. ${hint}`,
      );
    if (typeof mapPropsToValue !== 'function')
      throw new TypeError(
        `${snippetKey}: createContextFrom() expects its second argument to be a function, but it got the following type: ${typeof mapPropsToValue}. ${hint}`,
      );
    const context = createContext(defaultValue);
    context.displayName = 'OstraContext';
    const entry = { provider: context.Provider, mapPropsToValue, snippetKey };
    contextsByName.set(name, [...(contextsByName.get(name) ?? []), entry]);
    changed();
    return context;
  },
});
