import { CONFIG_APP_ROOT } from '@/core/config/app.config';
import { isProductType } from '@/core/config/productTypes';
import { isProductionBuild } from '@/core/environment/envInfo';
import type { LinkParams } from './navigationParams';
import { hasPages, type PagedType, type RouteName, routePaths } from './routePaths';

interface LinkedRoute {
  routeName: RouteName;
  params: LinkParams;
}

/**
 * The route that a link leads to, with what its screen may know of the link: the parameters of the path, and the kind of
 * product. Anybody can write a link, so all else in it is passed over. Takes "ardenza://cart" as well as "/cart".
 */
export const matchLink = (link: string, isProduction = isProductionBuild): LinkedRoute | undefined => {
  const path = pathOf(link);
  if (path === undefined) return undefined;
  for (const { routeName, pattern, ownType } of routes) {
    const found = pattern.exec(path);
    if (!found) continue;
    // Any web page could send the shopper to a test server.
    if (routeName === 'Servers' && isProduction) return undefined;
    // A page that shows what the app hands to it. A link has nothing.
    if (routeName === 'PaymentOptions') return undefined;
    const { productType = ownType, ...params } = paramsOf(found.groups);
    if (productType === undefined) return { routeName, params };
    // The path of the general ticket selection takes any text as a type.
    const code = productType.toUpperCase();
    return isProductType(code) ? { routeName, params: { ...params, productType: code } } : undefined;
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

const typeOf = (routeName: string): string | undefined => {
  if (routeName === 'SearchResults') return 'SHOW';
  if (routeName === 'HotelSearchResults') return 'HOTEL';
  return /^([A-Z]+)_/.exec(routeName)?.[1];
};

/**
 * The page of a product, as shared links name it. It picks its own dates, so they can be missing, and a restaurant is found
 * like any other product.
 */
const pathOfPage = (type: PagedType): string =>
  `/${CONFIG_APP_ROOT[type].productDetails.baseUrl}/:productId/:productName(/dates/:startDate/:endDate)`;

const isRouteName = (name: string): name is RouteName => name in routePaths;

const routes = Object.keys(routePaths)
  .filter(isRouteName)
  .map((routeName) => {
    const ownType = typeOf(routeName);
    const isPage = routeName.endsWith('_Details') && hasPages(ownType);
    return { routeName, pattern: patternOf(isPage ? pathOfPage(ownType) : routePaths[routeName]), ownType };
  });
