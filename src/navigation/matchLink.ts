import { CONFIG_APP_ROOT } from '@/core/config/app.config';
import { getNativeEnvInfo } from '@/core/environment/envInfo';
import { routePaths, type RouteName } from './routePaths';

export interface LinkedRoute {
  routeName: RouteName;
  params: Readonly<Record<string, string>>;
}

/**
 * The route that a link leads to, with what its screen may know of the link: the parameters of the path, and the kind of
 * product. Anybody can write a link, so all else in it is passed over. Takes "ardenza://cart" as well as "/cart".
 */
export const matchLink = (
  link: string,
  isProduction = getNativeEnvInfo('ENV') === 'production',
): LinkedRoute | undefined => {
  const path = pathOf(link);
  if (path === undefined) return undefined;
  for (const { routeName, pattern, productType } of routes) {
    const found = pattern.exec(path);
    if (!found) continue;
    // Any web page could send the shopper to a test server.
    if (routeName === 'Servers' && isProduction) return undefined;
    return { routeName, params: { ...productType, ...paramsOf(found.groups) } };
  }
  return undefined;
};

/** The path without its query, with one "/" in front and none behind. */
const pathOf = (link: string): string | undefined => {
  const { uri } = CONFIG_APP_ROOT;
  const own = link.toLowerCase().startsWith(uri) ? link.slice(uri.length) : link;
  if (/^[a-z][a-z\d+.-]*:\/\//i.test(own)) return undefined;
  const [path = ''] = own.split(/[?#]/);
  return `/${path.replace(/^\//, '').replace(/\/$/, '')}`;
};

const paramsOf = (groups: Record<string, string | undefined> = {}): Record<string, string> => {
  const params: Record<string, string> = {};
  for (const [name, value] of Object.entries(groups)) if (value !== undefined) params[name] = decoded(value);
  return params.productName === undefined ? params : { ...params, name: params.productName };
};

const decoded = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** A parameter takes one segment that is not empty. */
const patternOf = (path: string): RegExp => {
  const source = path
    .replace(/^\/?/, '/')
    .replaceAll('(', '(?:')
    .replaceAll(')', ')?')
    .replace(/\/:(\w+)/g, '/(?<$1>[^/]+)');
  return new RegExp(`^${source}$`, 'i');
};

const typeOf = (routeName: string): { productType?: string } => {
  if (routeName === 'SearchResults') return { productType: 'SHOW' };
  if (routeName === 'HotelSearchResults') return { productType: 'HOTEL' };
  const [, productType] = /^([A-Z]+)_/.exec(routeName) ?? [];
  return productType ? { productType } : {};
};

const isRouteName = (name: string): name is RouteName => name in routePaths;

const routes = Object.keys(routePaths)
  .filter(isRouteName)
  .map((routeName) => ({ routeName, pattern: patternOf(routePaths[routeName]), productType: typeOf(routeName) }));
