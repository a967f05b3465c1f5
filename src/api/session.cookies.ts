import { CookieJar, type CookieOptions, getCookieWithDefaults } from '@/core/environment/cookies';
import { envInfo } from '@/core/environment/envInfo';
import { MILLIS_IN } from '@/core/util/time';
import { randomUUID } from '@/platform/random';

export const sessionCookieName = 'SESSION_ID';
export const memberDealsCookieName = 'md';
export const promoCodeCookieName = 'DEFAULT_PROMO';
export const contextVariantCookieName = 'context_variant';

const lasting = (milliseconds: number): Readonly<CookieOptions> =>
  Object.freeze({ maxAge: milliseconds / MILLIS_IN.s, domain: envInfo.hostname, path: '/', secure: true });

export const cookieOptions = lasting(MILLIS_IN.h);
export const longLastingCookieOptions = lasting(365 * MILLIS_IN.d);

const cookies = new CookieJar();

const readText = (name: string): string | undefined => {
  const value = cookies.get(name);
  return value === undefined ? undefined : String(value);
};

/** The id under which the services know this visit. It lasts an hour, however often it is read. */
export const getSessionId = (): string =>
  String(getCookieWithDefaults(sessionCookieName, { valueCreator: randomUUID, options: cookieOptions }));

/** Gives the visit another hour. */
export const refreshSessionCookie = (): void => cookies.set(sessionCookieName, getSessionId(), cookieOptions);

/** The variant of an experiment that the services are told of. Only experiments set it. */
export const getClientContext = (): string | undefined => readText(contextVariantCookieName);

export const getGAId = (): string | undefined => readText('_ga');

/** Whether the shopper has signed up for member deals. */
export const isUserSignedUp = (): boolean => Number(cookies.get(memberDealsCookieName)) === 1;

export const setMemberDealsCookie = (): void => cookies.set(memberDealsCookieName, 1, longLastingCookieOptions);

export const setPromoCodeCookie = (promoCode: string): void =>
  cookies.set(promoCodeCookieName, promoCode, cookieOptions);
