import { envInfo } from '@/core/environment/envInfo';
import { orderHelpPhoneNumber } from '@/core/settings';
import { isObject } from '@/core/util/isRecord';
import { persistence } from './persistenceRules';
import { type ProductTypeConfig, productTypeConfig } from './productTypeConfig';

type App = typeof general & Readonly<Record<keyof typeof productTypeConfig, ProductTypeConfig>>;

/** Hotel amenities by the service's names for them, its spelling included. The icons are Material ones. */
const amenities: Readonly<Record<string, { icon: string; title: string }>> = {
  'In-room Internet access': { icon: 'wifi', title: 'Free Wifi' },
  'Free Parking': { icon: 'local-parking', title: 'Free Parking' },
  'Health club or fitness equipment': { icon: 'fitness-center', title: 'Gym' },
  Pool: { icon: 'pool', title: 'Pool' },
  'Pets allowed': { icon: 'pets', title: 'Pets' },
  Spa: { icon: 'spa', title: 'Spa' },
  'Business center': { icon: 'business-center', title: 'Business' },
  'Wheelchair accessible rooms': { icon: 'accessible', title: 'Accessible' },
  'Multilingual staff': { icon: 'language', title: 'Multilingual\nStaff' },
  'Compllimentary breakfast': { icon: 'free-breakfast', title: 'Free Breakfast' },
};

const general = {
  /** Prefix of the links that open the app. */
  uri: 'ardenza://',
  keychainOptions: { sharedPreferencesName: 'azdPreferences', keychainService: 'azdKeychain' },
  amenities,
  persistence,
  baseCanonical: `${envInfo.protocol}://${envInfo.hostname}`,
  supportsImageTags: false,
  supportsMetaTags: false,
};

/** Freezes all that a value holds, dates included, so that a reader who forgets to copy fails at once. */
const freezeDeep = <Value>(value: Value): Value => {
  if (isObject(value) && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(freezeDeep);
  }
  return value;
};

export const CONFIG_APP_ROOT: App = freezeDeep({ ...general, ...productTypeConfig });

/** The app's fixed configuration: made when the script loads, never changed. Experiments read it too. */
const appConfig = Object.freeze({ customerAssistancePhoneNumber: orderHelpPhoneNumber, App: CONFIG_APP_ROOT });

export default appConfig;

type Path = string | readonly (string | number)[];

/** What lies at a path. A key that is known only when the app runs could lead anywhere. */
type ValueAt<Root, At extends Path> = At extends string
  ? Member<Root, At>
  : At extends readonly [infer First extends string | number, ...infer Rest extends (string | number)[]]
    ? Rest extends []
      ? Member<Root, First>
      : ValueAt<Member<Root, First>, Rest>
    : At extends readonly []
      ? undefined
      : unknown;

type Member<Holder, Key extends string | number> = Holder extends object
  ? Key extends keyof Holder
    ? Holder[Key]
    : string extends Key
      ? unknown
      : undefined
  : undefined;

/** One value of the configuration, by its name or by the names that lead to it; undefined where the way ends early. */
export function getConfig<const At extends Path, Root = App>(path: At, root?: Root): ValueAt<Root, At>;
export function getConfig(path: Path, root: unknown = CONFIG_APP_ROOT): unknown {
  if (typeof path === 'string') return member(root, path);
  return path.length ? path.reduce(member, root) : undefined;
}

/** `getConfig` with a root of its own. */
export const getConfigFactory =
  <Root>(root: Root) =>
  <const At extends Path>(path: At) =>
    getConfig(path, root);

const member = (holder: unknown, key: string | number): unknown =>
  isObject(holder) && Object.hasOwn(holder, key) ? holder[key] : undefined;
