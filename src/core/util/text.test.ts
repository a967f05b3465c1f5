import { camelize, hash, removeHTMLFromString, trunc, uppercaseFirst } from './text';

test.each([
  ['Room Type', 'roomType'],
  ['check-in time', 'check-InTime'],
  ['ABC def', 'aBCDef'],
  ['2 adults', '2Adults'],
  [' ', ''],
])('the key for "%s" is "%s"', (text, key) => {
  expect(camelize(text)).toBe(key);
});

test.each([
  ['AIR_HOTEL', 'Air_hotel'],
  [5, ''],
])('%s in title case is "%s"', (value, text) => {
  expect(uppercaseFirst(value)).toBe(text);
});

test('only a text that is too long is cut', () => {
  expect([trunc('0123456789', 10), trunc('0123456789', 4), trunc(undefined, 4)]).toEqual([
    '0123456789',
    '0123...',
    undefined,
  ]);
});

test('markup gives its words, and a comparison is none', () => {
  expect(removeHTMLFromString('<p title="a > b">Ros&eacute; &#38; <b>caf&#xe9;</b><!-- > --></p> 1 < 2')).toBe(
    'Rosé & café 1 < 2',
  );
});

test.each([
  ['abc', 96354],
  // The fold of this text is the most negative 32-bit number, which has no positive twin there.
  ['polygenelubricants', 2147483648],
])('the hash of "%s" is %d', (text, expected) => {
  expect(hash(text)).toBe(expected);
});
