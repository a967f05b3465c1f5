import { storeHolder } from '@/core/store/storeHolder';
import { replace, type RouterLocation } from '@/core/webPage/routerActions';

/** "tom-anns-show" for "Tom & Ann's Show", as addresses of products end. */
export const encodeProductName = (name = ''): string =>
  name.toLowerCase().replace(/\s/g, '-').replace('&', '').replaceAll('--', '-').replaceAll("'", '');

/** Leaves "2 < 3" and all entities. Screens use `removeHTMLEntities` of `ui/htmlText`. */
export const removeTags = (text: string): string => text.replace(/<\/?[a-z!][^>]*>/gi, '');

export const isAbsoluteUrl = (url: string): boolean => /^([a-z]+:)?\/\//i.test(url);

/** "/a/b" of an address with a host. */
export const getRelativePath = (url: string): string => {
  const [, ...path] = url.slice(url.indexOf('//') + 2).split('/');
  return `/${path.join('/')}`;
};

/** Replaces the route by the same one without some of its query. */
export const removeQuery = (location: Exclude<RouterLocation, string>, ...names: string[]): void => {
  const kept = Object.entries(location.query ?? {}).filter(([name]) => !names.includes(name));
  storeHolder.store?.dispatch(replace({ ...location, query: Object.fromEntries(kept) }));
};
