import { envInfo } from '@/core/environment/envInfo';
import { removeHTMLEntities, stripTags, urlWithDomain } from './htmlText';

test.each([
  ['a path', '/media/a.jpg', 'https://test.example.com/media/a.jpg'],
  ['an address of the seller', 'HTTPS://www.example.com/a.jpg', 'HTTPS://www.example.com/a.jpg'],
  ['an address elsewhere', 'http://cdn.example.net/a.jpg', 'http://cdn.example.net/a.jpg'],
  ['inline data', 'data:image/png;base64,AA', 'data:image/png;base64,AA'],
  ['nothing', undefined, undefined],
])('the address of %s', (_, address, expected) => {
  jest.replaceProperty(envInfo, 'host', 'test.example.com');
  expect(urlWithDomain(address)).toBe(expected);
});

test.each([
  ['names of letters', 'Ros&eacute; &amp; caf&#xe9;', 'Rosé & café'],
  ['markup written in entities', '&lt;b&gt;two words&lt;/b&gt;', 'two words'],
  ['decimal references, which stay', 'Ann&#39;s', 'Ann&#39;s'],
  ['nothing', undefined, ''],
])('removes entities: %s', (_, text, expected) => {
  expect(removeHTMLEntities(text)).toBe(expected);
});

test.each([
  ['hard spaces', '<p\nclass="a">two&nbsp;words\u00c2\u00a0here</p>', 'two words here'],
  ['nothing but tags', '<br><br>', '<br><br>'],
  ['nothing', null, ''],
])('strips tags: %s', (_, text, expected) => {
  expect(stripTags(text)).toBe(expected);
});
