import { CookieJar } from '@/core/environment/cookies';

/** Which qualifiers requests may carry: none, so far. */
export const QS_WHITELIST: readonly string[] = [];

const cookies = new CookieJar();

/** The pairs of a text such as "?a=1&b=2", as they are written. Of two values for one key the later one counts. */
export const parseQSQualifications = (text: string): Record<string, string> => {
  const pairs = text.split(/[?&]+/).map((piece) => piece.split('='));
  return Object.fromEntries(pairs.flatMap(([key, value]) => (key && value ? [[key, value]] : [])));
};

/** The allowed pairs of a cookie, as the query of an address: empty, or "?" and the pairs. */
export const getApiQueryStringParams = (cookieName: string, whitelist: readonly string[] | undefined): string => {
  if (!whitelist?.length) return '';
  const pairs = Object.entries(parseQSQualifications(String(cookies.get(cookieName) ?? '')));
  const allowed = pairs.filter(([key]) => whitelist.includes(key)).map(([key, value]) => `${key}=${value}`);
  return allowed.length > 0 ? `?${allowed.join('&')}` : '';
};
