import { CookieJar } from '@/core/environment/cookies';
import { getApiQueryStringParams, parseQSQualifications } from './api.queryQualifications';

test.each([
  ['?a=1&&b=2??c=&=3&d', { a: '1', b: '2' }],
  ['a=1&a=2&k=v=w', { a: '2', k: 'v' }],
  ['', {}],
])('%p holds its complete pairs', (text, expected) => {
  expect(parseQSQualifications(text)).toEqual(expected);
});

test('only allowed pairs of the cookie are passed on, in its order', () => {
  new CookieJar().set('qualifiers', 'a=1&b=2&c=3');
  const passedOn = [['b', 'a'], ['z'], [], undefined].map((allowed) => getApiQueryStringParams('qualifiers', allowed));
  expect(passedOn).toEqual(['?a=1&b=2', '', '', '']);
  expect(getApiQueryStringParams('another', ['a'])).toBe('');
});
