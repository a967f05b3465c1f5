import { CookieJar } from '@/core/environment/cookies';
import { getSessionId, isUserSignedUp, refreshSessionCookie, setMemberDealsCookie } from './session.cookies';

const MINUTE = 60_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a session lasts an hour from its start or its last renewal, not from its last use', () => {
  const first = getSessionId();
  expect(first).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);

  jest.advanceTimersByTime(50 * MINUTE);
  refreshSessionCookie();
  jest.advanceTimersByTime(50 * MINUTE);
  expect(getSessionId()).toBe(first);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(getSessionId()).not.toBe(first);
});

test('the member-deals mark is 1, as a number or a text', () => {
  expect(isUserSignedUp()).toBe(false);
  setMemberDealsCookie();
  expect(isUserSignedUp()).toBe(true);
  const signedUpWith = (value: unknown) => {
    new CookieJar().set('md', value);
    return isUserSignedUp();
  };
  expect(['1', '2', 'true', ''].map(signedUpWith)).toEqual([true, false, false, false]);
});
