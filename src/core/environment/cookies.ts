import { MILLIS_IN } from '@/core/util/time';
import { envInfo } from './envInfo';

export interface CookieOptions {
  path?: string;
  domain?: string;
  /** Seconds from the moment it is set; without it the cookie lasts as long as the run. */
  maxAge?: number;
  secure?: boolean;
  /** How the value is written out as text. In memory it stays as it is. */
  encode?: (value: unknown) => string;
}

const held = new Map<string, { value: unknown; lapses: number }>();

/** Cookies of this run, held in memory. Every jar sees the same ones. */
export class CookieJar {
  get(name: string): unknown {
    const cookie = held.get(name);
    return cookie && Date.now() < cookie.lapses ? cookie.value : undefined;
  }

  set(name: string, value: unknown, { maxAge = Infinity }: CookieOptions = {}): void {
    held.set(name, { value, lapses: Date.now() + maxAge * MILLIS_IN.s });
  }

  remove(name: string, _options?: CookieOptions): void {
    held.delete(name);
  }
}

export const BASE_COOKIE_OPTS: Readonly<CookieOptions> = Object.freeze({
  path: '/',
  domain: `.${envInfo.hostname.split('.').slice(1).join('.')}`,
  maxAge: (30 * MILLIS_IN.d) / MILLIS_IN.s,
  secure: true,
});

const jar = new CookieJar();

/** The cookie's value; a cookie that is missing is first set to what `valueCreator` gives. */
export const getCookieWithDefaults = (
  name: string,
  { valueCreator, options }: { valueCreator: () => unknown; options?: CookieOptions },
): unknown => {
  const present = jar.get(name);
  if (present !== undefined) return present;
  const value = valueCreator();
  jar.set(name, value, options);
  return value;
};
