import { CookieJar, getCookieWithDefaults } from './cookies';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a cookie is made once, seen by every jar, and made anew when it has lapsed', () => {
  let made = 0;
  const visit = () => getCookieWithDefaults('visit', { valueCreator: () => ++made, options: { maxAge: 60 } });

  expect(new CookieJar().get('visit')).toBeUndefined();
  expect(visit()).toBe(1);
  jest.advanceTimersByTime(59_999);
  expect(visit()).toBe(1);
  expect(new CookieJar().get('visit')).toBe(1);
  jest.advanceTimersByTime(1);
  expect(new CookieJar().get('visit')).toBeUndefined();
  expect(visit()).toBe(2);

  new CookieJar().remove('visit');
  expect(visit()).toBe(3);
});
