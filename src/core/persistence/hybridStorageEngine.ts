import { OrbelDate } from '@/core/dates';
import { BASE_COOKIE_OPTS, CookieJar, type CookieOptions } from '@/core/environment/cookies';
import { createLogger } from '@/core/logger/logger';
import { isRecord } from '@/core/util/isRecord';
import { mergeDeep } from '@/core/util/mergeDeep';
import { objectWalker } from '@/core/util/object.walker';
import { setIfDefined } from './setIfDefined';
import { stateText } from './stateText';
import type { SavedState, StorageEngine } from './storageEngine';

const logger = createLogger('orbel-reactor.common.storage.stateStorageEngineHybrid');

/** Typed by the shopper for a sign-up at checkout. It stands in a form that is otherwise saved whole. */
const NEVER_SAVED = ['ui', 'forms', 'guestInfo', 'values', 'password'];

export interface PersistenceConfig {
  versionKey: string;
  expiresKey: string;
  /** Mirrors the state tree: where a node has `_medium`, what the state holds there is saved. */
  stateConfig: object;
}

/** The entry of the "session" partition. */
export const sessionEntry = (key: string): string => `${key}-session`;

/** Where one partition of the saved state is kept. */
export interface PartitionStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
}

/** How the value behind a cookie becomes one. */
export interface CookieMarshaller {
  marshal(value: unknown): string;
  shouldSave(path: readonly string[], value: unknown): boolean;
  shouldDelete?(path: readonly string[], value: unknown): boolean;
}

interface Rule {
  path: readonly string[];
  inSession: boolean;
  isDay: boolean;
  cookie?: string;
  cookieOptions?: CookieOptions;
}

/**
 * Saves the chosen paths of the state in two partitions, each an entry of its own: "local" under the key, "session"
 * under the key followed by "-session". Some values are also set as cookies, for the rest of the run.
 */
export const hybridStorageEngine = (
  key: string,
  { versionKey, expiresKey, stateConfig }: PersistenceConfig,
  cookieMarshallers: Readonly<Record<string, CookieMarshaller>>,
  localStorage: PartitionStorage,
  sessionStorage: PartitionStorage,
): StorageEngine => {
  const rules = readRules(stateConfig);
  const local = partition(localStorage, key);
  const session = partition(sessionStorage, sessionEntry(key));
  const cookies = new CookieJar();

  const saveCookie = ({ path, cookie, cookieOptions }: Rule, value: unknown) => {
    if (!cookie || value === undefined || value === null) return;
    const { marshal, shouldSave, shouldDelete } = cookieMarshallers[cookie] ?? plainCookie;
    const options = { ...BASE_COOKIE_OPTS, ...cookieOptions };
    if (shouldSave(path, value)) cookies.set(cookie, value, { ...options, encode: marshal });
    else if (shouldDelete?.(path, value)) cookies.remove(cookie, options);
  };

  return {
    load: async () => {
      try {
        const [savedLocally, savedForSession] = await Promise.all([local.read(), session.read()]);
        const saved = mergeDeep(savedLocally, savedForSession);
        for (const { path, isDay } of rules) if (isDay) setIfDefined(saved, path, startOfDay(valueAt(saved, path)));
        return saved;
      } catch (reason) {
        logger.error('Problem loading persitent state:', reason);
        throw reason;
      }
    },

    save: async (state) => {
      const forLocal: SavedState = {};
      const forSession: SavedState = {};
      try {
        for (const metaKey of [expiresKey, versionKey]) {
          setIfDefined(forLocal, [metaKey], valueAt(state, [metaKey]));
          setIfDefined(forSession, [metaKey], valueAt(state, [metaKey]));
        }
        for (const rule of rules) {
          const value = savedValue(state, rule.path);
          const kept = rule.isDay ? dayOf(value) : value;
          setIfDefined(rule.inSession ? forSession : forLocal, rule.path, kept);
          saveCookie(rule, value);
        }
        await Promise.all([local.write(forLocal), session.write(forSession)]);
      } catch (reason) {
        logger.error('Problem saving persitent state:', reason);
        throw reason;
      }
    },
  };
};

/** In memory a cookie keeps its value as it is. */
const plainCookie: CookieMarshaller = { marshal: String, shouldSave: () => true };

interface RuleNode {
  _medium: true | { session?: boolean; isDay?: boolean; cookie?: string; cookieOpts?: CookieOptions };
}

const isRuleNode = (node: unknown): node is RuleNode => isRecord(node) && '_medium' in node;

const readRules = (stateConfig: object): Rule[] => {
  const rules: Rule[] = [];
  objectWalker(stateConfig, {
    trackPaths: true,
    branch: (_, { path, value }) => {
      if (!isRuleNode(value)) return false;
      const { session = false, isDay = false, cookie, cookieOpts } = value._medium === true ? {} : value._medium;
      rules.push({ path, inSession: session, isDay, cookie, cookieOptions: cookieOpts });
      return true;
    },
  });
  return rules;
};

const valueAt = (state: unknown, path: readonly string[]): unknown =>
  path.reduce<unknown>((node, name) => (isRecord(node) ? node[name] : undefined), state);

/** In another time zone the same milliseconds can name the day before. */
const dayOf = (value: unknown) => (typeof value === 'number' ? new OrbelDate(value).toApi() : value);

const startOfDay = (value: unknown) => {
  if (typeof value !== 'string') return value;
  const time = OrbelDate.fromApi(value).getTime();
  return Number.isNaN(time) ? undefined : time;
};

const savedValue = (state: object, path: readonly string[]): unknown => {
  const value = valueAt(state, path);
  const holdsSecret = path.every((name, i) => name === NEVER_SAVED[i]);
  return holdsSecret ? without(value, NEVER_SAVED.slice(path.length)) : value;
};

/** A copy without the member at the path. */
const without = (value: unknown, [name, ...below]: readonly string[]): unknown => {
  if (name === undefined) return undefined;
  if (!isRecord(value) || !(name in value)) return value;
  const { [name]: member, ...others } = value;
  return below.length === 0 ? others : { ...value, [name]: without(member, below) };
};

/** One entry of the device storage, written by one save at a time. */
const partition = (storage: PartitionStorage, key: string) => {
  /** What the entry holds, as far as this run knows. Most actions change nothing that is saved. */
  let stored: string | null = null;

  return {
    /** A storage that refuses to be read makes this fail; a text that cannot be read counts as none. */
    read: async (): Promise<SavedState> => {
      stored = await storage.getItem(key);
      if (!stored) return {};
      try {
        const saved: unknown = JSON.parse(stored);
        if (isRecord(saved)) return saved;
      } catch {}
      logger.error('Saved state that cannot be read is left out:', key);
      return {};
    },

    write: async (state: SavedState): Promise<void> => {
      const text = await stateText(state);
      if (text === stored) return;
      stored = null;
      await storage.setItem(key, text);
      stored = text;
    },
  };
};
